import { lazy, Suspense, useEffect, useEffectEvent, useRef, useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import { useTypedSelector } from "@/core/store/index";

import { answerPinRequests } from "./askForPin";
import { useGivingWay } from "./useGivingWay";

// Few visits to the app end with a payment.
const ConfirmPinModal = lazy(() =>
  import("./ConfirmPinModal").then(({ ConfirmPinModal }) => ({ default: ConfirmPinModal })),
);

type Answer = (pin: string | undefined) => void;

/** Asks for the payment PIN above whatever screen shows. Several requests at once share one answer. */
export function PinHost() {
  const [isAsked, setIsAsked] = useState(false);
  const answers = useRef<Answer[]>([]);

  const ask = useEffectEvent(() => {
    setIsAsked(true);
    return new Promise<string | undefined>((answer) => void answers.current.push(answer));
  });
  useEffect(() => answerPinRequests(() => ask()), []);

  /** False when nobody waits any more. */
  function finish(pin?: string) {
    const waiting = answers.current.splice(0);
    for (const answer of waiting) answer(pin);
    setIsAsked(false);
    return waiting.length > 0;
  }

  // Whoever comes next is asked nothing in the name of the one who left.
  const userId = useTypedSelector(({ user }) => user.info?.id);
  const giveUp = useEffectEvent(() => finish());
  useEffect(() => () => void giveUp(), [userId]);

  // Also while the prompt itself is still loading. What shows then may be taken for what was bought.
  useGivingWay(isAsked, () => {
    if (finish()) showToast({ text: "msg_payment_not_made", type: "error" });
  });

  if (!isAsked) return null;
  return (
    <Suspense>
      <ConfirmPinModal visible readFromBiometry onConfirm={finish} onClose={() => void finish()} />
    </Suspense>
  );
}
