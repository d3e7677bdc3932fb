import { share, shareFile, writeSharedFile } from "@/platform/share";

import { ActionError, type ActionParams, toText } from "./MiniAppAction";

export async function shareFromPage(params: ActionParams) {
  const title = toText(params.title);
  const url = await prepare(params);
  return share(
    { title: title ?? "", message: toText(params.message) ?? "", url },
    { dialogTitle: title ?? "title", subject: toText(params.subject) ?? "subj" },
  );
}

export async function shareFileFromPage(params: ActionParams) {
  const url = await prepare(params);
  if (url) await shareFile(url, { title: toText(params.title), type: toText(params.type) });
}

/** The address to share. A file's content becomes a file first. */
async function prepare(params: ActionParams) {
  const url = toText(params.url);
  const name = toText(params.filename);
  if (!url) return url;
  if (name && params.isBase64) {
    // Only letters and digits: the page's text must not change the path.
    const extension = name.split(".").at(-1)?.replace(/\W/g, "");
    return writeSharedFile(`tmpshareimg.${extension}`, url);
  }
  if (isLocal(url))
    throw new ActionError("app/share:local-address", "Files on the phone can't be shared");
  return url;
}

/** Phones take an address without a scheme for a path. */
const isLocal = (url: string) =>
  !URL.canParse(url) || ["file:", "content:"].includes(new URL(url).protocol);
