import { useEffect, useEffectEvent, useState } from "react";

import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Fonts } from "@/components/theme/Fonts";

interface Props {
  onTimeout(): void;
  /** The seconds to count from. */
  duration?: number;
}

/** The partner's app opens after this time, whatever the counter says. */
const timeout = 10_000;

/** Counts down to the moment when the partner's app opens. */
export function TrelisRedirectCountdown({ onTimeout, duration = 8 }: Props) {
  const [left, setLeft] = useState(duration);
  const [isShown, setIsShown] = useState(true);
  const end = useEffectEvent(() => {
    setIsShown(false);
    onTimeout();
  });

  useEffect(() => {
    const counting = setInterval(() => setLeft((seconds) => seconds - 1), 1000);
    const ending = setTimeout(() => {
      clearInterval(counting);
      end();
    }, timeout);
    return () => {
      clearInterval(counting);
      clearTimeout(ending);
    };
  }, []);

  return (
    <TextProximaSoft
      className="my-1 text-center text-muted-foreground"
      style={{ fontFamily: Fonts.Treliss.Regular }}
    >
      {isShown ? (
        <TextI18n code="redirecting_to_trelis_in_xx" params={{ xx: Math.max(0, left) }} />
      ) : (
        " "
      )}
    </TextProximaSoft>
  );
}
