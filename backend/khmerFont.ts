import { readFileSync } from "node:fs";
import { join } from "node:path";

let face: string | undefined;

/** For pictures and pages, which can't use the app's fonts: not every computer has Khmer letters. */
export function khmerFont() {
  const path = join(__dirname, "../public/fonts/KantumruyPro-Khmer.woff2");
  face ??= `@font-face{font-family:Khmer;src:url(data:font/woff2;base64,${readFileSync(path, "base64")})}`;
  return face;
}
