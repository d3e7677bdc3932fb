import { Platform } from "react-native";

import type { useThemeVars } from "./ThemeProvider";

export const toAttribute = (text: string) =>
  text.replaceAll("&", "&amp;").replaceAll('"', "&quot;").replaceAll("<", "&lt;");

/** In a browser the app's own Khmer letters, which its computer may lack. Phones have some. */
const khmerFace =
  Platform.OS !== "web"
    ? ""
    : `@font-face {
    font-family: Khmer; src: url("${location.origin}/fonts/KantumruyPro-Khmer.woff2") format("woff2");
    font-weight: 100 700; unicode-range: U+1780-17FF, U+19E0-19FF;
    ascent-override: 95%; descent-override: 50%;
  }`;

/** A page in the app's colours around a text from the server. */
export const htmlPage = (
  content: string,
  vars: ReturnType<typeof useThemeVars>,
  { padding }: { padding: number },
) => `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<style>
  ${khmerFace}
  body {
    margin: 0; padding: ${padding}px; overflow-wrap: break-word;
    font: 16px/1.6 Khmer, system-ui, sans-serif;
    background: hsl(${vars?.["--background"]}); color: hsl(${vars?.["--foreground"]});
  }
  body > :first-child { margin-top: 0; }
  a { color: hsl(${vars?.["--info"]}); }
  img {
    display: block; margin: 0; padding: 0; width: 100%;
    max-width: 100% !important; height: auto !important;
  }
</style>
${content}`;
