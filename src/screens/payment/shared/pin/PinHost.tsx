import { lazy, Suspense, useEffect, useEffectEvent, useState } from "react";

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
  const [answers, setAnswers] = useState<Answer[]>();

  const ask = useEffectEvent(
    () => new Promise<string | undefined>((answer) => setAnswers((all = []) => [...all, answer])),
  );
  useEffect(() => answerPinRequests(() => ask()), []);

  const finish: Answer = (pin) => {
    for (const answer of answers ?? []) answer(pin);
    setAnswers(undefined);
  };

  // Whoever comes next is asked nothing in the name of the one who left.
  const userId = useTypedSelector(({ user }) => user.info?.id);
  const giveUp = useEffectEvent(() => finish(undefined));
  useEffect(() => () => giveUp(), [userId]);

  // Also while the prompt itself is still loading.
  useGivingWay(!!answers, () => finish(undefined));

  if (!answers) return null;
  return (
    <Suspense>
      <ConfirmPinModal
        visible
        readFromBiometry
        onConfirm={finish}
        onClose={() => finish(undefined)}
      />
    </Suspense>
  );
}
