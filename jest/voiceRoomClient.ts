/*
 * Speaks just enough of LiveKit's signalling protocol to enter a room over a WebSocket and follow
 * who is in it. Connecting waits for the server's join message; that message and later updates
 * feed the map of participants, and each change is emitted under the names in RoomEvent. The audio
 * parts do nothing.
 */
import { EventEmitter } from "node:events";

import {
  JoinRequest,
  type ParticipantInfo,
  ParticipantInfo_State,
  SignalRequest,
  SignalResponse,
  WrappedJoinRequest,
} from "@livekit/protocol";

export const AudioPresets = {};
export const ConnectionState = { Connected: "connected" };
export const RoomEvent = {
  ParticipantConnected: "connected",
  ParticipantDisconnected: "disconnected",
};
export const setLogLevel = () => {};
export const createLocalAudioTrack = async () => ({ stop() {} });

/** Stands in for the room client in tests: it enters the platform's rooms, but says and hears nothing. */
export class Room extends EventEmitter {
  state = "disconnected";
  remoteParticipants = new Map<string, ParticipantInfo>();
  localParticipant = { publishTrack: async () => {}, setMicrophoneEnabled: async () => {} };
  #socket?: WebSocket;

  connect(address: string, access_token: string) {
    const wishes = new WrappedJoinRequest({ joinRequest: new JoinRequest().toBinary() });
    const join_request = Buffer.from(wishes.toBinary()).toString("base64url");
    const query = new URLSearchParams({ access_token, join_request });
    const socket = new WebSocket(`${address}/rtc/v1?${query}`);
    socket.binaryType = "arraybuffer";
    this.#socket = socket;
    // The promise settles once: a close before the join message rejects it, and a later close no
    // longer matters to it.
    return new Promise<void>((resolve, reject) => {
      socket.onclose = () => reject(new Error("No way in"));
      socket.onmessage = ({ data }) => {
        const { message } = SignalResponse.fromBinary(new Uint8Array(data as ArrayBuffer));
        if (message.case === "update") message.value.participants.forEach(this.#take);
        if (message.case !== "join") return;
        message.value.otherParticipants.forEach(this.#take);
        this.state = "connected";
        resolve();
      };
    });
  }

  async disconnect() {
    this.state = "disconnected";
    // A socket that is still connecting can't send, so it is closed, which rejects a waiting
    // connect. An open one only sends its leave message.
    if (this.#socket?.readyState !== WebSocket.OPEN) return this.#socket?.close();
    const message = { case: "leave", value: {} } as const;
    this.#socket.send(new SignalRequest({ message }).toBinary());
  }

  /**
   * An arrow function, so that it keeps its room when forEach calls it. News of someone already in
   * the map replaces the entry and emits "connected" again.
   */
  #take = (participant: ParticipantInfo) => {
    const hasLeft = participant.state === ParticipantInfo_State.DISCONNECTED;
    if (hasLeft) this.remoteParticipants.delete(participant.identity);
    else this.remoteParticipants.set(participant.identity, participant);
    this.emit(hasLeft ? "disconnected" : "connected", participant);
  };
}
