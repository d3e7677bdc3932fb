/*
 * Counts down to the next allowed request by comparing clock times, not by counting ticks, so a
 * late tick doesn't stretch the wait.
 */
import { useState } from "react";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useInterval } from "@/core/hooks/useInterval";

const pause = 45_000;

/** Asks for another code, 45 seconds after the last one: first after the link has appeared. */
export function ResendLink({ onPress }: { onPress(): void }) {
  const [sentAt, setSentAt] = useState(Date.now);
  // Starts equal to sentAt, so the first render shows the full 45 seconds.
  const [now, setNow] = useState(sentAt);
  // Rounded up: with 4.2 seconds left it shows (0:05), and the link opens only when the whole
  // pause is over.
  const secondsLeft = Math.ceil((sentAt + pause - now) / 1000);
  const isLocked = secondsLeft > 0;
  useInterval(() => setNow(Date.now()), 1000, isLocked);

  // Both times are set together. The clock stands still while the link is open, so an old now
  // would show more than 45 seconds.
  const resend = () => {
    setSentAt(Date.now());
    setNow(Date.now());
    onPress();
  };

  return (
    <TouchableOpacity
      accessibilityRole="link"
      disabled={isLocked}
      className="min-h-11 justify-center self-end"
      onPress={resend}
    >
      <TextProximaSoft className={isLocked ? "text-muted-foreground" : "text-info"}>
        <TextI18n code="resend" textTransform="capitalize" />
        {isLocked && ` (0:${String(secondsLeft).padStart(2, "0")})`}
      </TextProximaSoft>
    </TouchableOpacity>
  );
}
