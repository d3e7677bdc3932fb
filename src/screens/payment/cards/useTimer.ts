/*
 * Counts down from 59 once a second while it is started; the count and the running state are
 * separate, so stopping keeps the count.
 */
import { useState } from "react";

import { useInterval } from "@/core/hooks/useInterval";

const seconds = 59;

/** Counts down until a code may be sent again. */
export function useTimer() {
  const [count, setCount] = useState(seconds);
  const [isTimerStarted, setIsStarted] = useState(false);

  useInterval(
    () => {
      // At 1 this tick still sets 0, and no further one follows.
      if (count <= 1) setIsStarted(false);
      setCount(count - 1);
    },
    1000,
    isTimerStarted,
  );

  return {
    count,
    isTimerStarted,
    startTimer() {
      setCount(seconds);
      setIsStarted(true);
    },
    stopTimer: () => setIsStarted(false),
  };
}
