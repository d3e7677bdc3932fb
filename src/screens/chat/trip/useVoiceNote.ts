import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { askPermission } from "@/components/overlays/askPermission";
import { showFailure } from "@/components/overlays/feedback";
import { useInterval } from "@/core/hooks/useInterval";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useEngaged } from "@/core/user/engaged";
import { microphonePermission } from "@/platform/microphonePermission";
import { type Recorder, useRecorder } from "@/platform/useRecorder";

import { toClock } from "./toClock";

/** Records what the person says. Leaving the screen discards it. */
export function useVoiceNote() {
  const recorder = useRecorder();
  const isGone = useIsGone();
  const isBusy = useRef(false);
  const [isRecording, setIsRecording] = useState(false);
  const [recordDuration, setRecordDuration] = useState("");
  /** A note whose end was not the person's own wish waits to be sent or deleted. */
  const [ended, setEnded] = useState<Awaited<ReturnType<Recorder["stop"]>>>();

  const isListening = isRecording && !ended;

  useEngaged("recording", isListening);
  useInterval(() => setRecordDuration(toClock(recorder.getDuration() / 1000)), 250, isListening);

  /** One press at a time: a microphone takes a moment to turn on and off. */
  async function once<Result>(task: () => Promise<Result>) {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    try {
      return await task();
    } catch (error) {
      showFailure(error);
      return undefined;
    } finally {
      isBusy.current = false;
    }
  }

  const stop = () =>
    once(async () => {
      setIsRecording(false);
      setRecordDuration("");
      setEnded(undefined);
      return ended ?? recorder.stop();
    });

  // A call may come in between, which needs the microphone itself.
  const isFocused = useIsFocused();
  const pause = useEffectEvent(() =>
    once(async () => {
      const note = await recorder.stop();
      setEnded(note);
      setRecordDuration(toClock(note.duration / 1000));
    }),
  );
  useEffect(() => {
    if (isListening && !isFocused) void pause();
  }, [isListening, isFocused]);

  return {
    isRecording,
    recordDuration,
    start: () =>
      once(async () => {
        if (!(await askPermission(microphonePermission, { text: "allow_microphone" }))) return;
        if (isGone()) return;
        await recorder.start();
        setRecordDuration(toClock(0));
        setIsRecording(true);
      }),
    /** Gives the recording, or nothing when it failed. */
    stop,
  };
}
