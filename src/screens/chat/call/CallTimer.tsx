/*
 * Counts seconds from zero while mounted and shows them as hours, minutes and seconds, or a
 * connecting text in their place.
 */
import { useState } from "react";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useInterval } from "@/core/hooks/useInterval";

/**
 * 3725 seconds give 1, 62 % 60 = 2 and 5, shown as "01:02:05". Hours aren't wrapped at 24.
 */
const toText = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, "0"))
    .join(":");

interface Props {
  isConnecting?: boolean;
  /** Stands still. */
  isOver?: boolean;
}

/** How long the call has lasted, from when this shows. */
export function CallTimer({ isConnecting = true, isOver = false }: Props) {
  const [seconds, setSeconds] = useState(0);
  // The count runs even while the connecting text shows. When isOver turns true the interval stops
  // and the last value stays.
  useInterval(() => setSeconds((current) => current + 1), 1000, !isOver);
  return (
    <TextProximaSoft
      role="timer"
      fontSize={48}
      color="white"
      textAlign="center"
      className="mb-12 tabular-nums"
    >
      {isConnecting ? <TextProximaSoft code="connecting" /> : toText(seconds)}
    </TextProximaSoft>
  );
}
