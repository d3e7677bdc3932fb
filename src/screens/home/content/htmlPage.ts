/*
 * Builds the HTML page shown in web views: a themed style sheet followed by the content as it
 * stands, with a helper for values that go into attributes.
 */
import type { useThemeVars } from "@/components/theme/ThemeProvider";

/**
 * The ampersand goes first; later it would escape those of the other two replacements again.
 */
export const toAttribute = (text: string) =>
  text.replaceAll("&", "&amp;").replaceAll('"', "&quot;").replaceAll("<", "&lt;");

/** A page in the app's colours around a text from the server. */
export const htmlPage = (
  content: string,
  vars: ReturnType<typeof useThemeVars>,
  { padding }: { padding: number },
) => `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<style>
  body {
    margin: 0; padding: ${padding}px; overflow-wrap: break-word;
    font: 16px/1.6 system-ui, sans-serif;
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
