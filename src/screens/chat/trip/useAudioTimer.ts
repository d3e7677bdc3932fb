import { useState } from "react";

import { useInterval } from "@/core/hooks/useInterval";

/** Counts the seconds down while it runs. Stopped, it is back at the start. */
export function useAudioTimer(seconds: number, running: boolean) {
  const [left, setLeft] = useState(seconds);
  const [wasRunning, setWasRunning] = useState(running);
  if (running !== wasRunning) {
    setWasRunning(running);
    if (!running) setLeft(seconds);
  }
  useInterval(() => setLeft((current) => Math.max(0, current - 1)), 1000, running);
  return left;
}
