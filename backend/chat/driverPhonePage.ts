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
      <audio id="sound" autoplay></audio>
      <script>
        const token = ${raw(JSON.stringify(token))};
        ${raw(script)};
      </script>`,
  );

const script = `
const show = (text) => (state.textContent = text);
const peers = new Map();
let socket, microphone;

function meet(other) {
  const peer = new RTCPeerConnection();
  const send = (signal) => socket.send(JSON.stringify({ to: other, signal }));
  for (const track of microphone.getTracks()) peer.addTrack(track, microphone);
  peer.onicecandidate = ({ candidate }) => candidate && send({ candidate });
  peer.ontrack = ({ streams, track }) => (sound.srcObject = streams[0] ?? new MediaStream([track]));
  peer.onconnectionstatechange = () => show(peer.connectionState);
  peers.set(other, peer);
  return { peer, send };
}

const take = {
  async welcome({ participants }) {
    show(participants.length ? "Connecting" : "Waiting for the customer");
    for (const { identity } of participants) {
      const { peer, send } = meet(identity);
      const description = await peer.createOffer();
      send({ description });
      await peer.setLocalDescription(description);
    }
  },
  joined: ({ participant }) => show(participant.name + " has joined"),
  left: ({ participant }) => show(participant.name + " has left"),
  async signal({ from, signal: { description, candidate } }) {
    if (candidate) return peers.get(from)?.addIceCandidate(candidate);
    if (description.type === "answer") return peers.get(from)?.setRemoteDescription(description);
    const { peer, send } = meet(from);
    await peer.setRemoteDescription(description);
    const reply = await peer.createAnswer();
    send({ description: reply });
    await peer.setLocalDescription(reply);
  },
};

answer.onclick = async () => {
  microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  socket = new WebSocket(location.origin.replace("http", "ws") + "/rooms?token=" + token);
  let turn = Promise.resolve();
  socket.onmessage = ({ data }) => {
    const frame = JSON.parse(data);
    turn = turn.then(() => take[frame.type](frame)).catch((error) => show(String(error)));
  };
  answer.disabled = true;
  end.disabled = false;
};
end.onclick = () => location.reload();`;
