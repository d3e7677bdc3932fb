import { feature } from "../Backend";

/**
 * Pages that include /frame.js talk to the app from a browser's frame as they do from a phone's web
 * view, and have its scripts run. `appReady` tells when those that come first have.
 */
const script = `
window.appReady = new Promise((ready) => {
  if (parent === window || window.ReactNativeWebView) return ready();
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") };
  addEventListener("message", ({ source, data }) => {
    if (source !== parent || typeof data?.run !== "string") return;
    (0, eval)(data.run);
    ready();
  });
  parent.postMessage("frame:ready", "*");
});`;

export default feature({
  start({ app }) {
    app.get("/frame.js", (c) => c.text(script, 200, { "Content-Type": "text/javascript" }));
  },
});
