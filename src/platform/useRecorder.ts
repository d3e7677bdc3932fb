import { RecordingPresets, setAudioModeAsync, useAudioRecorder } from "expo-audio";
import { useEffect } from "react";

export interface Recorder {
  /** Turns the microphone on, which needs its permission. */
  start(): Promise<void>;
  /** Of the recording so far, in milliseconds. */
  getDuration(): number;
  /** Turns it off. */
  stop(): Promise<{ uri?: string; duration: number }>;
}

const setMode = (allowsRecording: boolean) =>
  setAudioModeAsync({ allowsRecording, playsInSilentMode: true });

/** Records what the person says, as an MPEG-4 file. Leaving the screen ends and discards a recording. */
export function useRecorder(): Recorder {
  const recorder = useAudioRecorder(RecordingPresets.HIGH_QUALITY);

  // The recorder itself is released by its own hook.
  useEffect(() => () => void setMode(false).catch(() => {}), []);

  return {
    async start() {
      await setMode(true);
      await recorder.prepareToRecordAsync();
      recorder.record();
    },
    getDuration: () => recorder.getStatus().durationMillis,
    async stop() {
      const duration = recorder.getStatus().durationMillis;
      await recorder.stop();
      await setMode(false);
      return { uri: recorder.uri ?? undefined, duration };
    },
  };
}
