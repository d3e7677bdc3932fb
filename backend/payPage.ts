/*
 * Renders a small payment page whose button posts to the page's own address and then reports
 * success to the app around it, or shows the paid note in a plain browser.
 */
import { html, raw } from "hono/html";

interface Options {
  order: string;
  amount?: number;
  language?: string;
}

const texts = {
  en: { number: "No.", pay: "Pay now", paid: "Paid. You can go back to the app." },
  km: { number: "លេខ", pay: "បង់ឥឡូវនេះ", paid: "បានបង់ហើយ។ អ្នកអាចត្រឡប់ទៅកម្មវិធីវិញ។" },
};

/** A bank's page, which opens inside the app or, as its own app would, outside. */
export function payPage({ order, amount, language }: Options) {
  // Any language but km gets the English texts.
  const say = texts[language === "km" ? "km" : "en"];
  // The html tag escapes what is put in, so the doctype has to go through raw. The script finds
  // pay and paid by their element ids; renaming those breaks it. An amount of 1.5 shows as 1.50,
  // and 0 or none is left out.
  return html`${raw("<!doctype html>")}
    <html lang="${language ?? "en"}">
      <meta name="viewport" content="width=device-width" />
      <title>Mekong Pay</title>
      <link rel="stylesheet" href="/mini-apps/style.css" />
      <script src="/frame.js"></script>
      <main class="centre">
        <div class="picture"><img class="icon" src="/images/emoji/1f4f1.webp" alt="" /></div>
        <h1>Mekong Pay</h1>
        <p>${say.number} ${order}${amount ? ` · $ ${amount.toFixed(2)}` : ""}</p>
        <button class="main" id="pay">${say.pay}</button>
        <p id="paid" hidden>${say.paid}</p>
      </main>
      <script>
        pay.onclick = async () => {
          pay.disabled = true;
          await fetch(location.href, { method: "POST" });
          if (window.ReactNativeWebView) ReactNativeWebView.postMessage("success");
          else paid.hidden = false;
        };
      </script>
    </html>`;
}
