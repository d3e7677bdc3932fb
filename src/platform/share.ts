import { File, Paths } from "expo-file-system";
import { shareAsync } from "expo-sharing";
import { Platform, Share, type ShareAction } from "react-native";

export interface SharedContent {
  title?: string;
  message?: string;
  /** A web address, or a file that `writeSharedFile` has written. */
  url?: string;
}

/** Puts what is to be shared into the app's cache, where the next file of that name replaces it. */
export async function writeSharedFile(name: string, base64: string) {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: "base64" });
  return file.uri;
}

/** Opens the system's share sheet, and tells what came of it. */
export async function share(
  { title, message = "", url }: SharedContent,
  { dialogTitle, subject }: { dialogTitle?: string; subject?: string } = {},
): Promise<ShareAction> {
  const options = { dialogTitle, subject };
  if (Platform.OS !== "android" || !url) return Share.share({ title, message, url }, options);
  // Android's sheet takes either a text or a file.
  if (url.startsWith("file:")) {
    await shareFile(url, { title: dialogTitle });
    return { action: Share.sharedAction };
  }
  const text = message.includes(url) ? message : `${message} ${url}`.trim();
  return Share.share({ title, message: text }, options);
}

/** Offers a file to other apps, and fetches it first if it is on the web. */
export async function shareFile(url: string, { title, type }: { title?: string; type?: string }) {
  const isLocal = url.startsWith("file:");
  const file = isLocal ? url : (await fetchFile(url)).uri;
  await shareAsync(file, { dialogTitle: title, mimeType: type });
}

const fetchFile = (url: string) => File.downloadFileAsync(url, Paths.cache, { idempotent: true });
