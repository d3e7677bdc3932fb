import type { MediaStreamTrack } from "react-native-webrtc";

import { query } from "@/core/api/encode";
import AppConfig from "@/core/AppConfig";
import { JSONParse } from "@/core/utils/CoreUtils";
import { mediaDevices } from "@/platform/rtc";

import { connectPeer, type Signal } from "./connectPeer";

export interface Participant {
  /** A customer's phone number as the call service was told. */
  identity: string;
  name?: string;
}

type Frame =
  | { type: "welcome"; participants: Participant[]; ice_servers?: object[] }
  | { type: "joined" | "left"; participant: Participant }
  | { type: "signal"; from: string; signal: Signal };

interface Listener {
  /** Whoever else is there. */
  onParticipants(participants: Participant[]): void;
  onLeft(participant: Participant): void;
  /** The connection to the room has ended, though nobody left it. */
  onEnd(): void;
}

/** For the way into the room. */
const patience = 15_000;

/**
 * Enters the room of a call, where the phones find each other. The newcomer calls those who are
 * there. Aborting leaves the room, also while the way in is still open.
 */
export function joinVoiceRoom(token: string, signal: AbortSignal, listener: Listener) {
  const socket = new WebSocket(`${AppConfig.VoiceCall.baseUrl}${query({ token })}`);
  const peers = new Map<string, ReturnType<typeof connectPeer>>();
  let participants: Participant[] = [];
  let iceServers: object[] = [];
  let track: MediaStreamTrack | undefined;
  let opening: Promise<void> | undefined;
  let turn = Promise.resolve();

  const open = async (identity: string) => {
    const peer = connectPeer(iceServers, (message) => {
      if (socket.readyState === WebSocket.OPEN)
        socket.send(JSON.stringify({ to: identity, signal: message }));
    });
    peers.set(identity, peer);
    if (track) await peer.setTrack(track);
    return peer;
  };
  const drop = (identity: string) => {
    peers.get(identity)?.close();
    peers.delete(identity);
  };
  const setParticipants = (next: Participant[]) => {
    participants = next;
    listener.onParticipants(next);
  };

  async function take(frame: Frame) {
    if (frame.type === "welcome") {
      iceServers = frame.ice_servers ?? [];
      setParticipants(frame.participants);
      for (const { identity } of frame.participants) {
        // oxlint-disable-next-line no-await-in-loop -- There is rarely more than one.
        await (await open(identity)).call();
      }
    } else if (frame.type === "signal") {
      await (peers.get(frame.from) ?? (await open(frame.from))).take(frame.signal);
    } else {
      const { participant } = frame;
      const others = participants.filter(({ identity }) => identity !== participant.identity);
      drop(participant.identity);
      setParticipants(frame.type === "joined" ? [...others, participant] : others);
      if (frame.type === "left") listener.onLeft(participant);
    }
  }

  function leave() {
    socket.close();
    track?.stop();
    peers.forEach((peer) => peer.close());
    peers.clear();
  }

  async function openMicrophone() {
    const stream = await mediaDevices.getUserMedia({ audio: true });
    [track] = stream.getAudioTracks();
    if (signal.aborted) track?.stop();
    else if (track) await Promise.all([...peers.values()].map((peer) => peer.setTrack(track!)));
  }

  const entry = new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => socket.close(), patience);
    socket.onmessage = ({ data }) => {
      const frame = JSONParse(String(data), null) as Frame | null;
      if (!frame || signal.aborted) return;
      clearTimeout(timer);
      resolve();
      // One after the other: a description may still be at work when the next signal comes.
      turn = turn
        .then(() => (signal.aborted ? undefined : take(frame)))
        .catch((error) => console.warn("The call can't be heard", error));
    };
    // The room's address holds the token, so the event isn't passed on.
    socket.onerror = () => reject(new Error(""));
    socket.onclose = () => {
      clearTimeout(timer);
      reject(new Error(""));
      if (signal.aborted) return;
      leave();
      listener.onEnd();
    };
    signal.addEventListener("abort", () => {
      leave();
      reject(new Error(""));
    });
  });

  return {
    /** Rejects when there is no way in. */
    entry,

    /** Several presses open the microphone once: a second one would stay on after the call. */
    async setMicrophoneEnabled(isEnabled: boolean) {
      if (!track && isEnabled)
        await (opening ??= openMicrophone().finally(() => (opening = undefined)));
      if (track) track.enabled = isEnabled;
    },

    getQuality: async () => [...peers.values()][0]?.getQuality(),
  };
}

export type VoiceRoom = ReturnType<typeof joinVoiceRoom>;
