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
import { delay } from "@/core/utils/CoreUtils";
import { second } from "@/core/utils/durations";
import { callAudio } from "@/platform/callAudio";

// Its lines hold people's phone numbers.
setLogLevel("silent");

const retryDelay = 3 * second;

/** For which somebody may be missing: a broken connection is built anew meanwhile. */
const patience = {
  /** Who has just left. */
  left: 3 * second,
  /** Who isn't there yet as this phone comes, for the first time or again. */
  absent: 10 * second,
};

interface Listener {
  /** Whoever else is there. */
  onMeet(other: Participant): void;
  /** Whoever has been there, or should have been, is gone. */
  onLeft(other?: Participant): void;
  /** How good this phone's own connection is. */
  onQuality(quality: ConnectionQuality): void;
  /** The connection to the room has ended for good, though nobody left it. */
  onEnd(): void;
}

interface Visit extends Listener {
  token: string;
  /** Leaves the room, also while the way in is still open. */
  signal: AbortSignal;
  /** Whether the other one has called, and so is there already. */
  isExpected: boolean;
}

async function connect({ token, signal, isExpected, ...listener }: Visit) {
  const room = new Room({
    adaptiveStream: false,
    publishDefaults: { audioPreset: AudioPresets.telephone, simulcast: false },
  });
  let other: Participant | undefined;
  let missing: ReturnType<typeof setTimeout>;
  const look = (wait: number) => {
    // While a broken connection is built anew, the client knows nobody.
    if (room.state !== ConnectionState.Connected) return;
    clearTimeout(missing);
    const [found] = room.remoteParticipants.values();
    if (found) listener.onMeet((other = found));
    else if (other || isExpected) missing = setTimeout(() => listener.onLeft(other), wait);
  };
  signal.addEventListener("abort", () => {
    clearTimeout(missing);
    void room.disconnect();
  });
  room
    .on(RoomEvent.ParticipantConnected, () => look(patience.left))
    .on(RoomEvent.ParticipantDisconnected, () => queueMicrotask(() => look(patience.left)))
    .on(RoomEvent.Reconnected, () => look(patience.absent))
    .on(RoomEvent.TrackSubscribed, callAudio.play)
    .on(RoomEvent.ConnectionQualityChanged, (quality, { isLocal }) => {
      if (isLocal) listener.onQuality(quality);
    });
  await room.connect(AppConfig.VoiceCall.baseUrl, token);
  // A way in that fails ends with this event, too.
  room.on(RoomEvent.Disconnected, () => {
    clearTimeout(missing);
    if (!signal.aborted) listener.onEnd();
  });
  look(patience.absent);

  // Left to the client, the microphone would stay on for a while if the call ends meanwhile.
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

export type VoiceRoom = Awaited<ReturnType<typeof connect>>;

/**
 * Enters the room of a call, at the second try if need be, and rejects with the first failure. A
 * connection that breaks later comes back by itself.
 */
export async function joinVoiceRoom(visit: Visit): Promise<VoiceRoom> {
  try {
    return await connect(visit);
  } catch (failure) {
    await delay(retryDelay);
    if (visit.signal.aborted) throw failure;
    return connect(visit).catch(() => Promise.reject(failure));
  }
}
