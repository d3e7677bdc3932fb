import {
  AudioPresets,
  type ConnectionQuality,
  ConnectionState,
  createLocalAudioTrack,
  type Participant,
  Room,
  RoomEvent,
  setLogLevel,
} from "livekit-client";

import AppConfig from "@/core/AppConfig";
import { callAudio } from "@/platform/callAudio";

setLogLevel("warn");

interface Listener {
  /** Whoever else is there. */
  onParticipants(participants: Participant[]): void;
  onLeft(participant: Participant): void;
  /** How good this phone's own connection is. */
  onQuality(quality: ConnectionQuality): void;
  /** The connection to the room has ended for good, though nobody left it. */
  onEnd(): void;
}

/**
 * Enters the room of a call. A connection that breaks comes back by itself. Aborting leaves the room,
 * also while the way in is still open.
 */
export async function joinVoiceRoom(token: string, signal: AbortSignal, listener: Listener) {
  const room = new Room({
    adaptiveStream: false,
    publishDefaults: { audioPreset: AudioPresets.telephone, simulcast: false },
  });
  let others: Participant[] = [];
  const look = () => {
    // While a broken connection is built anew, the client knows nobody.
    if (room.state !== ConnectionState.Connected) return;
    const gone = others.filter(({ identity }) => !room.remoteParticipants.has(identity));
    others = [...room.remoteParticipants.values()];
    listener.onParticipants(others);
    gone.forEach(listener.onLeft);
  };
  signal.addEventListener("abort", () => void room.disconnect());
  room
    .on(RoomEvent.ParticipantConnected, look)
    .on(RoomEvent.ParticipantDisconnected, () => queueMicrotask(look))
    .on(RoomEvent.Reconnected, look)
    .on(RoomEvent.TrackSubscribed, callAudio.play)
    .on(RoomEvent.ConnectionQualityChanged, (quality, { isLocal }) => {
      if (isLocal) listener.onQuality(quality);
    })
    .on(RoomEvent.Disconnected, () => {
      if (!signal.aborted) listener.onEnd();
    });
  await room.connect(AppConfig.VoiceCall.baseUrl, token);
  look();

  // The client would open it by itself, but keeps it open for a while if the call ends meanwhile.
  async function openMicrophone() {
    const voice = await createLocalAudioTrack();
    signal.addEventListener("abort", () => voice.stop());
    if (signal.aborted) voice.stop();
    else await room.localParticipant.publishTrack(voice);
  }
  let opening: Promise<void> | undefined;
  return {
    async setMicrophoneEnabled(isEnabled: boolean) {
      opening ??= openMicrophone();
      await opening.catch((error) => {
        opening = undefined;
        throw error;
      });
      if (!signal.aborted) await room.localParticipant.setMicrophoneEnabled(isEnabled);
    },
  };
}

export type VoiceRoom = Awaited<ReturnType<typeof joinVoiceRoom>>;
