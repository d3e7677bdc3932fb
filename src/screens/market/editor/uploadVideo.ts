/*
 * Posts a video file as a form and resolves to the reference in the answer. A timer that depends
 * on the file's size aborts a request that takes too long.
 */
import { recordOf } from "@/core/api/answers";
import { getAuthorizationHeader } from "@/core/api/ApiClient";
import { timeToSend } from "@/core/api/request";
import { API_ENDPOINT } from "@/core/AppConfig";
import { formFile } from "@/platform/formFile";
import { urlToBlob } from "@/platform/urlToBlob";

/** Sends a video by itself, and gives what an ad names it by. */
export async function uploadVideo(uri: string): Promise<string> {
  const form = new FormData();
  const file = { name: `${Date.now()}.mp4`, type: "video/mp4" };
  form.append("video", await formFile(uri, file));
  const request = new AbortController();
  const { size } = await urlToBlob(uri);
  // The size has to be known before the timer can start. An abort rejects the upload like a
  // network failure.
  const timer = setTimeout(() => request.abort(), timeToSend(size));
  try {
    const answer = await fetch(`${API_ENDPOINT}/api/v1/upload/video`, {
      method: "POST",
      headers: await getAuthorizationHeader(),
      body: form,
      signal: request.signal,
    });
    const { data } = (await answer.json()) as { data: unknown };
    const { media } = recordOf<{ media?: string }>(data);
    // An answer without a reference counts as a failure, as an ad couldn't name the video.
    if (!media) throw new Error("The video has no reference");
    return media;
  } finally {
    // Also runs after a failure. The timer covers reading the answer, not just sending.
    clearTimeout(timer);
  }
}
