import { html } from "hono/html";

import { webPage } from "./webPage";

/** Where a bank asks whether the app may use a card or an account. */
export const linkPage = () =>
  webPage(
    "Riverside Bank",
    html`<h1>Riverside Bank</h1>
      <p>Zorvik asks to take payments from you.</p>
      <button
        id="allow"
        style="font: inherit; padding: 10px 24px; border: 0; border-radius: 99px; background: #00c2b3; color: #fff"
      >
        Allow
      </button>
      <script>
        allow.onclick = async () => {
          allow.disabled = true;
          await fetch(location.href, { method: "POST" });
          if (window.ReactNativeWebView) ReactNativeWebView.postMessage("success");
          else allow.textContent = "Done. You can go back to the app.";
        };
      </script>`,
  );
