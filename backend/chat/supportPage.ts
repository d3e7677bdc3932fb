/*
 * Builds the support chat page around one of two scripts, which differ in how they learn about the
 * customer. The widget listens for prefixed messages from its app, and reports "loaded" with the
 * conversation's token once the first refresh is done. The user has to arrive before the
 * attributes, since the greeting uses the name. The hosted variant looks every 100 ms for an
 * object on the window with an onLoad, and adds its own methods before calling that, so that
 * onLoad can already use them. The shared script is placed first, because both variants call its
 * functions.
 */
import { html, raw } from "hono/html";

import { webPage } from "../webPage";

/** A chat with support, which says what it knows of the customer. */
export const supportPage = (script: string) =>
  webPage(
    "Support",
    html`<style>
        :root {
          color-scheme: light;
        }
        body {
          display: flex;
          flex-direction: column;
          height: 100vh;
          padding: 0;
          color: #222;
        }
        header {
          display: flex;
          align-items: center;
          padding: 10px 16px;
          background: #00a99d;
          color: white;
        }
        header h1 {
          flex: 1;
          margin: 0;
          font-size: 18px;
        }
        #about {
          margin: 0;
          padding: 8px 16px;
          background: #eef7f6;
          font-size: 13px;
        }
        #messages {
          flex: 1;
          overflow: auto;
          margin: 0;
          padding: 12px 16px;
          list-style: none;
        }
        #messages li {
          width: fit-content;
          max-width: 75%;
          margin: 0 0 8px;
          padding: 8px 12px;
          border-radius: 14px;
          background: #eee;
        }
        #messages .mine {
          margin-left: auto;
          background: #00a99d;
          color: white;
        }
        form {
          display: flex;
          gap: 8px;
          padding: 8px 16px 16px;
        }
        input {
          flex: 1;
          min-width: 0;
        }
        input,
        button {
          font: inherit;
          padding: 8px 12px;
          border: 1px solid #ccc;
          border-radius: 20px;
          background: white;
        }
      </style>
      <header>
        <h1>Zorvik Support</h1>
        <button id="end" hidden>Close chat</button>
      </header>
      <p id="about">Hello! How can we help? <a href="/page/detail/33">Privacy</a></p>
      <ul id="messages"></ul>
      <form>
        <input name="text" aria-label="Your message" placeholder="Your message" required />
        <button>Send</button>
      </form>
      <script>
        const query = new URLSearchParams(location.search);
        ${raw(common)};
        ${raw(script)};
      </script>`,
  );

/**
 * Runs in both variants. A token from the address continues an earlier conversation, and without
 * one a random id begins a new one. The list is fetched every 1.5 seconds but redrawn only when
 * its length has changed, which is enough as long as lines are only added; a changed text in a
 * list of the same length wouldn't show. Texts are set as textContent, so markup in a message
 * appears as typed. On sending, the body is built before the field is cleared, or it would be
 * empty, and the refresh afterwards shows the line without waiting for the timer.
 */
const common = `
let conversation = query.get("cw_conversation");
const about = document.getElementById("about");
const learn = (name, facts) => {
  const texts = Object.entries(facts).map(([key, value]) => key + ": " + value);
  about.textContent = "Hello " + name + "! " + texts.join(" · ");
};
async function refresh() {
  const messages = await (await fetch("/support-chat/messages/" + conversation)).json();
  if (document.querySelectorAll("#messages li").length === messages.length) return;
  document.getElementById("messages").replaceChildren(
    ...messages.map(({ text, isMine }) =>
      Object.assign(document.createElement("li"), { textContent: text, className: isMine ? "mine" : "" }),
    ),
  );
}
document.forms[0].onsubmit = async (event) => {
  event.preventDefault();
  const { text } = event.target.elements;
  const body = JSON.stringify({ text: text.value });
  text.value = "";
  await fetch("/support-chat/messages/" + conversation, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body,
  });
  await refresh();
};
const start = async () => {
  conversation ||= crypto.randomUUID();
  await refresh();
  setInterval(refresh, 1500);
};`;

/** The widget, which talks with its app by messages. */
export const widgetScript = `
const prefix = "chatwoot-widget:";
const tell = (message) => ReactNativeWebView.postMessage(prefix + JSON.stringify(message));
let user = {};
addEventListener("message", ({ data }) => {
  if (!String(data).startsWith(prefix)) return;
  const message = JSON.parse(data.slice(prefix.length));
  if (message.event === "set-user") user = message.user;
  if (message.event === "set-custom-attributes") learn(user.name, message.customAttributes);
});
const end = document.getElementById("end");
end.hidden = false;
end.onclick = () => tell({ type: "close-widget" });
start().then(() => tell({ event: "loaded", config: { authToken: conversation } }));`;

/** The hosted chat, which asks the object that its site has left for it. */
export const hostedScript = `
start().then(() => {
  const wait = setInterval(() => {
    const api = window.Tawk_API;
    if (!api?.onLoad) return;
    clearInterval(wait);
    api.setAttributes = (facts) => learn(api.visitor.name, facts);
    api.addTags = (tags) => (about.textContent += " " + tags.join(", "));
    api.onLoad();
  }, 100);
});`;
