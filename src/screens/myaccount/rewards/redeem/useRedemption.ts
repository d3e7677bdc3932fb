import { useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";
import { openAbove } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";
import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";
import { usePayment } from "@/screens/payment/shared/usePayment";

interface Plan<Answer> {
  /** What kind of thing the points buy. */
  kind: string;
  id?: Id;
  name?: string | null;
  point?: number | string | null;
  /** Asks the server, once the person has confirmed. */
  redeem(key: string): Promise<Answer>;
  /** False while nothing is chosen: a confirmation does nothing then. */
  isReady?: boolean;
  /** Milliseconds between the answer and what follows, in which the wait goes away. */
  pause?: number;
  /** Opens what was bought. Without it the answer stays as the `result`. */
  onDone?(answer: Answer): void;
}

const pauseMs = 600;

/** Spends points: question, call, result. They are paid like money, so nothing is spent twice. */
export function useRedemption<Answer>({
  kind,
  id,
  name,
  point,
  redeem,
  isReady = true,
  pause = pauseMs,
  onDone,
}: Plan<Answer>) {
  const translate = useTranslate();
  const { pay } = usePayment();
  const [isAsking, setIsAsking] = useState(false);
  const [isRunning, setIsRunning] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const [error, setError] = useState<string>();
  const [result, setResult] = useState<Answer>();

  async function confirm() {
    setIsAsking(false);
    const { status } = await pay({
      form: `points-${kind}`,
      name: name || "points",
      price: `${point} ${translate("points")}`,
      draft: id,
      method: { type: "direct" },
      async create({ key }) {
        setError(undefined);
        setIsRunning(true);
        await delay(pauseMs); // The question is still closing.
        setIsSending(true);
        return redeem(key).finally(() => setIsSending(false));
      },
      idOf: () => undefined,
      isPaid: null,
      async onPaid(answer) {
        await delay(pause);
        setIsRunning(false);
        if (onDone) onDone(answer);
        else setResult(answer);
      },
      onRefused: (failure) => setError(firstMessage(failure)),
      showRecords: () => openAbove("RewardHistoryScreen"),
    });
    // A second press is cancelled, and the first goes on.
    if (status !== "paid" && status !== "cancelled") setIsRunning(false);
  }

  return {
    /** From the question to the result: the screen's button rests. */
    isOpen: isAsking || isRunning,
    isAsking,
    isSending,
    error,
    clearError: () => setError(undefined),
    result,
    ask: () => !isRunning && setIsAsking(true),
    cancel: () => setIsAsking(false),
    confirm: () => void (isReady && confirm()),
    clearResult: () => setResult(undefined),
  };
}

export type Redemption<Answer> = ReturnType<typeof useRedemption<Answer>>;
