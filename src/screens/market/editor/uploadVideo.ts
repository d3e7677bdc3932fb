import { recordOf } from "@/core/api/answers";
import { getAuthorizationHeader } from "@/core/api/ApiClient";
import { API_ENDPOINT } from "@/core/AppConfig";
import { formFile } from "@/platform/formFile";

/** Milliseconds. */
const limit = 120_000;

/** Sends a video by itself, and gives what an ad names it by. */
export async function uploadVideo(uri: string): Promise<string> {
  const form = new FormData();
  const file = { name: `${Date.now()}.mp4`, type: "video/mp4" };
  form.append("video", await formFile(uri, file));
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), limit);
  try {
    const answer = await fetch(`${API_ENDPOINT}/api/v1/upload/video`, {
      method: "POST",
      headers: await getAuthorizationHeader(),
      body: form,
      signal: request.signal,
    });
    const { data } = (await answer.json()) as { data: unknown };
    const { media } = recordOf<{ media?: string }>(data);
    if (!media) throw new Error("The video has no reference");
    return media;
  } finally {
    clearTimeout(timer);
  }
}
