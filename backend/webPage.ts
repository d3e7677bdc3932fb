import { html, raw } from "hono/html";

import { khmerFont } from "./khmerFont";

/** A plain page in the app's colours. */
export const webPage = (title: string, body: ReturnType<typeof html>) =>
  html`${raw("<!doctype html>")}
    <html>
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <script src="/frame.js"></script>
      <style>
        ${raw(khmerFont())} :root {
          color-scheme: light dark;
          font:
            15px/1.7 Khmer,
            system-ui;
        }
        body {
          margin: 0 auto;
          padding: 4px 16px 24px;
          max-width: 40rem;
        }
        h1 {
          font-size: 20px;
          margin: 20px 0 8px;
        }
      </style>
      ${body}
    </html>`;
