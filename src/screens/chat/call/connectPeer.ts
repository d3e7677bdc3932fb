import type { MediaStreamTrack } from "react-native-webrtc";

import { playVoice, RTCPeerConnection } from "@/platform/rtc";

/** What two phones tell each other, through the room, to find a way between them. */
export interface Signal {
  description?: { type: "offer" | "answer"; sdp: string };
  candidate?: object;
}

export type Quality = "excellent" | "good" | "poor";

interface PairReport {
  type: string;
  nominated?: boolean;
  /** Seconds. */
  currentRoundTripTime?: number;
}

function toQuality(delay: number): Quality {
  if (delay < 0.15) return "excellent";
  return delay < 0.4 ? "good" : "poor";
}

/** The direct way to another phone (peer-to-peer), for one voice in each direction. */
export function connectPeer(iceServers: object[], send: (signal: Signal) => void) {
  const peer = new RTCPeerConnection({ iceServers });
  let endVoice: (() => void) | undefined;
  let track: MediaStreamTrack | null = null;

  peer.addEventListener("icecandidate", ({ candidate }) => {
    if (candidate) send({ candidate: candidate.toJSON() });
  });
  peer.addEventListener("track", (event) => {
    endVoice?.();
    endVoice = playVoice(event.track);
  });

  const speak = async () => {
    const [line] = peer.getTransceivers();
    if (line) await line.sender.replaceTrack(track);
  };

  /** Sent before it is used, for then it arrives before the candidates that follow from it. */
  async function describe(description: Signal["description"]) {
    send({ description });
    await peer.setLocalDescription(description);
  }

  return {
    async call() {
      peer.addTransceiver("audio", { direction: "sendrecv" });
      await speak();
      await describe((await peer.createOffer()) as Signal["description"]);
    },

    async take({ description, candidate }: Signal) {
      if (candidate) await peer.addIceCandidate(candidate);
      if (!description) return;
      await peer.setRemoteDescription(description);
      if (description.type === "answer") return;
      const [line] = peer.getTransceivers();
      if (line) line.direction = "sendrecv";
      await speak();
      await describe((await peer.createAnswer()) as Signal["description"]);
    },

    /** Sends this voice from now on. */
    async setTrack(next: MediaStreamTrack) {
      track = next;
      await speak();
    },

    async getQuality() {
      const reports = [...((await peer.getStats()) as Map<string, PairReport>).values()];
      const pair = reports.find(({ type, nominated }) => type === "candidate-pair" && nominated);
      return pair?.currentRoundTripTime === undefined
        ? undefined
        : toQuality(pair.currentRoundTripTime);
    },

    close() {
      endVoice?.();
      peer.close();
    },
  };
}
