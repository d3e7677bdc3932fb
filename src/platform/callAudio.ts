import { setAudioModeAsync } from "expo-audio";

/** Where a call is heard. */
export type AudioOutput = "earpiece" | "speaker";

export const callAudio = {
  /** Other apps fall silent. */
  select: (output: AudioOutput) =>
    setAudioModeAsync({
      allowsRecording: true,
      playsInSilentMode: true,
      interruptionMode: "doNotMix",
      shouldRouteThroughEarpiece: output === "earpiece",
    }),
  stop: () =>
    setAudioModeAsync({
      allowsRecording: false,
      interruptionMode: "mixWithOthers",
      shouldRouteThroughEarpiece: false,
    }),
};
