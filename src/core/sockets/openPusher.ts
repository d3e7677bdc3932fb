import Pusher, { type ChannelAuthorizationHandler } from "pusher-js";

import { getAuthorizationHeader } from "@/core/api/ApiClient";
import AppConfig from "@/core/AppConfig";

/** Asks whether the signed-in person may listen to a private channel. */
async function authorize(
  ...[{ socketId, channelName }, callback]: Parameters<ChannelAuthorizationHandler>
) {
  try {
    const answer = await fetch(AppConfig.P2PChat.authUrl, {
      method: "POST",
      headers: {
        Accept: "application/json",
        "Content-Type": "application/x-www-form-urlencoded",
        // A chat that connects again may be older than its token.
        ...(await getAuthorizationHeader()),
      },
      body: new URLSearchParams({ socket_id: socketId, channel_name: channelName }).toString(),
    });
    if (!answer.ok) throw new Error(`No way into the channel: ${answer.status}`);
    callback(null, (await answer.json()) as { auth: string });
  } catch (error) {
    callback(error as Error, null);
  }
}

/** The driver chat's realtime channels. Disconnect it after use. */
export function openPusher() {
  const { appKey, appHost, appPort, authUrl } = AppConfig.P2PChat;
  return new Pusher(appKey, {
    cluster: "ap1",
    wsHost: appHost,
    wsPort: Number(appPort),
    wssPort: Number(appPort),
    forceTLS: authUrl.startsWith("https:"),
    enabledTransports: ["ws", "wss"],
    channelAuthorization: {
      customHandler: (wanted, callback) => void authorize(wanted, callback),
    },
  });
}
