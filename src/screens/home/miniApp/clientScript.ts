/** What a page finds in `zorvik` as it loads, beside the functions. */
export interface ClientValues {
  /** The actions that the app carries out for the page. */
  supported: string[];
  locale: string;
  location: { user_addr_id?: number; latitude?: number; longitude?: number; address: string };
  insets: { top: number; bottom: number; left: number; right: number };
  platform: "android";
  params: unknown;
  token: string;
  /** Whether the phone had ended the page, and it loads anew. */
  reloaded: boolean;
  theme: string;
}

/** A value as a script spells it. Older web views end a text at these two line breaks. */
const toLiteral = (value: unknown) =>
  (JSON.stringify(value) ?? "undefined")
    .replaceAll("\u2028", "\\u2028")
    .replaceAll("\u2029", "\\u2029");

/** The page's side of the bridge. */
export const clientScript = (values: ClientValues) => `
try {
  const prefix = Math.random().toString(36).slice(2, 7).padEnd(5, "0") + "_" + Date.now();
  const waiting = new Map();
  let count = 0;
  const zorvik = Object.assign(${toLiteral(values)}, {
    request(action, params) {
      const identifier = prefix + "_" + count++;
      return new Promise((resolve) => {
        waiting.set(identifier, resolve);
        ReactNativeWebView.postMessage(JSON.stringify({ action, identifier, params }));
      });
    },
    pay: (params) => zorvik.request("payment/pay", params),
    onMessage({ data }) {
      try {
        let reply;
        try { reply = JSON.parse(data); } catch {}
        const { channel, ...answer } = reply || {};
        const resolve = answer.action && waiting.get(answer.identifier);
        if (!resolve) return;
        waiting.delete(answer.identifier);
        resolve(answer);
      } catch (error) {
        console.error(error);
      }
    },
  });
  window.platformOS = "android";
  window.zorvik = zorvik;
  addEventListener("message", zorvik.onMessage);

  // The app leaves the back key to the page. One that never listens for it must not keep people in.
  let mindsBackKey = false;
  addEventListener("app/android-back", () => mindsBackKey || zorvik.request("app/close"));
  window.addEventListener = function (type) {
    if (type === "app/android-back") {
      mindsBackKey = true;
      delete window.addEventListener;
    }
    EventTarget.prototype.addEventListener.apply(this || window, arguments);
  };
} catch (error) {
  console.error(error);
}`;

/** For pages that are trusted: what the others don't get. */
export const trustedScript = (values: Pick<ClientValues, "supported" | "token">) =>
  `if (window.zorvik) Object.assign(window.zorvik, ${toLiteral(values)});`;

/** Raises a window event in the page. Its detail is a JSON value. */
export const eventScript = (name: string, detail?: unknown) =>
  detail === undefined
    ? `dispatchEvent(new Event(${toLiteral(name)}));`
    : `try {
  dispatchEvent(new CustomEvent(${toLiteral(name)}, { detail: ${toLiteral(detail)} }));
} catch (error) {
  console.error(error);
}`;

/** Hands the page a reply, which arrives as the text that it is. */
export const replyScript = (reply: object) =>
  `if (window.zorvik) window.zorvik.onMessage({ data: ${toLiteral(JSON.stringify(reply))} });`;
