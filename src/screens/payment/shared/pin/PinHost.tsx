import { lazy, Suspense, useEffect, useEffectEvent, useState } from "react";

import { navigationRef } from "@/core/navigation";
import { useTypedSelector } from "@/core/store/index";
import { useEngaged } from "@/core/user/engaged";

import { answerPinRequests } from "./askForPin";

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

  const isAsked = !!answers;
  useEngaged("pin", isAsked);
  // A call or a message that opens above the form would lie below the prompt.
  useEffect(() => {
    if (!isAsked) return;
    const form = navigationRef.getCurrentRoute()?.key;
    return navigationRef.addListener("state", () => {
      if (navigationRef.getCurrentRoute()?.key !== form) giveUp();
    });
  }, [isAsked]);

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
