import { buttonClass, element, openDialog } from "./browser/dialog";
import { copyText } from "./clipboard";
import type * as Native from "./share";

/**
 * A page can't write files: the address holds the content itself. It belongs to the app's own site, so
 * what partners' pages share may be downloaded there, but never run. Without a type some browsers do.
 */
export const writeSharedFile: typeof Native.writeSharedFile = async (_name, base64) => {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  return URL.createObjectURL(new Blob([bytes], { type: "application/octet-stream" }));
};

/** Few browsers on computers have a share sheet, so this shows what it would hold. */
export const share: typeof Native.share = ({ title, message = "", url = "" }) =>
  new Promise((finish) => {
    const parts = message.includes(url) ? [message] : [message, url];
    const text = parts.filter((part) => part && !part.startsWith("blob:")).join(" ");
    const content = [element("p", "mt-2 break-words text-muted-foreground", text)];
    if (url.startsWith("blob:")) content.push(preview(url));

    const row = element("div", "-mx-3 mt-4 flex justify-end gap-x-1");
    const end = (action: "sharedAction" | "dismissedAction") => {
      close();
      finish({ action });
    };
    const copy = element("button", `text-primary ${buttonClass}`, "Copy");
    copy.addEventListener("click", () => {
      void copyText(text);
      end("sharedAction");
    });
    row.append(copy);
    const close = openDialog(
      "dialog",
      title || "Share",
      () => end("dismissedAction"),
      ...content,
      row,
    );
  });

export const shareFile: typeof Native.shareFile = async (url, { title }) => {
  await share({ title, url });
};

function preview(url: string) {
  const picture = element("img", "mt-3 max-h-60 w-full rounded-lg object-contain");
  picture.src = url;
  picture.alt = "";
  picture.addEventListener("error", () => {
    const link = element("a", "mt-3 block text-info underline", "Open the file");
    link.href = url;
    link.target = "_blank";
    picture.replaceWith(link);
  });
  return picture;
}
