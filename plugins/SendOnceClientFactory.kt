package com.zorvik.customer

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import com.facebook.react.modules.network.ReactCookieJarContainer
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okio.BufferedSink

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}

/**
 * When a connection breaks, the client repeats the request on another, though the server may have
 * acted: an order would be placed twice. What has a body is sent only once.
 */
class SendOnceClientFactory(context: Context) : OkHttpClientFactory {
  private val client by lazy {
    OkHttpClientProvider.createClientBuilder(context)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body ?: return@addInterceptor chain.proceed(request)
          chain.proceed(request.newBuilder().method(request.method, SentOnce(body)).build())
        }
        .build()
  }

  /** All share one cache on the disk, which takes no second client, and each has its own cookies. */
  override fun createNewNetworkModuleClient(): OkHttpClient =
      client.newBuilder().cookieJar(ReactCookieJarContainer()).build()
}
