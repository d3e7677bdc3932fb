import { useEffect, useEffectEvent, useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";

import { PartnerText } from "./PartnerText";

interface Props {
  onTimeout(): void;
  /** The seconds to count from. */
  duration?: number;
}

/** The partner's app opens after this time, whatever the counter says. */
const timeout = 10_000;

/** Counts down to the moment when the partner's app opens. */
export function TrelisRedirectCountdown({ onTimeout, duration = 8 }: Props) {
  const translate = useTranslate();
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
    <PartnerText className="my-1 text-center text-muted-foreground">
      {isShown ? translate("redirecting_to_trelis_in_xx", { xx: Math.max(0, left) }) : " "}
    </PartnerText>
  );
}
