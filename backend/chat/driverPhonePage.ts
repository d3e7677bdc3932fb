/*
 * Serves a web page with two buttons that connects the browser to a voice room with the given
 * token, so that someone at a computer can talk with the caller.
 */
import { html, raw } from "hono/html";

import { webPage } from "../webPage";

/** The other end of the line: joins the latest call with the computer's own microphone. */
export const driverPhonePage = (orderNo: string, token: string) =>
  webPage(
    "A driver's phone",
    html`<h1>A driver's phone</h1>
      <p>Order ${orderNo}</p>
      <p><button id="answer">Answer</button> <button id="end" disabled>Hang up</button></p>
      <p id="state" role="status">Ready</p>
      <script src="/driver-phone/client.js"></script>
      <script>
        const token = ${raw(JSON.stringify(token))};
        ${raw(script)};
      </script>`,
  );

/**
 * The handlers are set before connecting, so that no early event is missed. Replacing "http" with
 * "ws" turns "https" into "wss" as well. Reloading after hanging up brings back the "Ready" page.
 */
const script = `
const show = (text) => (state.textContent = text);
const room = new LivekitClient.Room();
room
  .on("participantConnected", ({ name }) => show(name + " has joined"))
  .on("participantDisconnected", ({ name }) => show(name + " has left"))
  .on("trackSubscribed", (voice) => voice.attach())
  .on("connectionStateChanged", show);

answer.onclick = async () => {
  answer.disabled = true;
  end.disabled = false;
  await room.connect(location.origin.replace("http", "ws") + "/rooms", token);
  await room.localParticipant.setMicrophoneEnabled(true);
};
end.onclick = () => room.disconnect().then(() => location.reload());`;
