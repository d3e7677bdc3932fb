import { useEffect, useEffectEvent, useRef, useState } from "react";

import { askPermission } from "@/components/overlays/askPermission";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { callAudio } from "@/platform/callAudio";
import { microphonePermission } from "@/platform/microphonePermission";

/** Asks for the microphone, and lets the other one be heard: at the ear, or through the speaker. */
export function useCallSound({ onRefused }: { onRefused(): void }) {
  // On Android the question itself puts the app into the background, which ends a call.
  const [isAsked, setIsAsked] = useState(false);
  const [speakerEnabled, setSpeakerEnabled] = useState(false);
  const wentToSettings = useRef(false);

  const requestMicrophonePermission = () =>
    askPermission(microphonePermission, {
      text: "please_allow_microphone",
      action: "confirm",
      onCancel: onRefused,
      onSettings: () => (wentToSettings.current = true),
    });
  const ask = useEffectEvent(requestMicrophonePermission);
  useEffect(() => {
    let isGone = false;
    void ask()
      .then(() => {
        if (isGone) return undefined;
        setIsAsked(true);
        return callAudio.start();
      })
      .catch((error) => console.warn("The call has no sound", error));
    return () => {
      isGone = true;
      callAudio.stop().catch(() => {});
    };
  }, []);
  useAppStateChange({
    onResumeFromBackground() {
      if (!wentToSettings.current) return;
      wentToSettings.current = false;
      void requestMicrophonePermission();
    },
  });

  return {
    /** Whatever the answer was. */
    isAsked,
    speakerEnabled,
    toggleSpeaker() {
      callAudio.select(speakerEnabled ? "earpiece" : "speaker").catch(() => {});
      setSpeakerEnabled(!speakerEnabled);
    },
  };
}
