import {
  AndroidAudioTypePresets,
  AudioSession,
  registerGlobals,
  setupIOSAudioManagement,
} from "@livekit/react-native";
import type { RemoteTrack } from "livekit-client";
import { Platform } from "react-native";

// What the client of the voice rooms finds in a browser by itself.
registerGlobals({ autoConfigureAudioSession: false });
// By itself it would choose an iPhone's loudspeaker as soon as somebody is heard.
const preferSpeaker = false;
setupIOSAudioManagement(preferSpeaker);

/** Where a call is heard. */
export type AudioOutput = "earpiece" | "speaker";

const speaker = Platform.OS === "ios" ? "force_speaker" : "speaker";
const earpiece = Platform.OS === "ios" ? "default" : "earpiece";

export const callAudio = {
  /** Other apps fall silent, and the call is heard at the ear. */
  async start() {
    await AudioSession.configureAudio({
      android: {
        preferredOutputList: ["bluetooth", "headset", "earpiece"],
        audioTypeOptions: AndroidAudioTypePresets.communication,
      },
      ios: { defaultOutput: "earpiece" },
    });
    await AudioSession.startAudioSession();
  },
  select: (output: AudioOutput) =>
    AudioSession.selectAudioOutput(output === "speaker" ? speaker : earpiece),
  stop: () => AudioSession.stopAudioSession(),
  /** A phone does so by itself. */
  play: (_voice: RemoteTrack) => {},
};
