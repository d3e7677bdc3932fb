import { useState } from "react";

import { openAbove } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { type Purchase, usePointPayment } from "./usePointPayment";

interface Plan<Answer> extends Purchase {
  /** Asks the server, once the person has confirmed. */
  redeem(key: string): Promise<Answer>;
  /** False while nothing is chosen: a confirmation does nothing then. */
  isReady?: boolean;
  /** Milliseconds between the answer and what follows, in which the wait goes away. */
  pause?: number;
  /** Opens what was bought. Without it the answer stays as the `result`. */
  onDone?(answer: Answer): void;
  /** Opens the list that tells of it, should its answer get lost. */
  showRecords?(): void;
}

const pauseMs = 600;

/** Spends points: question, call, result. */
export function useRedemption<Answer>({
  redeem,
  isReady = true,
  pause = pauseMs,
  onDone,
  showRecords = () => openAbove("RewardHistoryScreen"),
  ...purchase
}: Plan<Answer>) {
  const { spend, error, clearError } = usePointPayment();
  const [isAsking, setIsAsking] = useState(false);
  const [isRunning, setIsRunning] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const [result, setResult] = useState<Answer>();

  async function confirm() {
    setIsAsking(false);
    const { status } = await spend({
      ...purchase,
      async redeem(key) {
        setIsRunning(true);
        await delay(pauseMs); // The question is still closing.
        setIsSending(true);
        return redeem(key).finally(() => setIsSending(false));
      },
      pause,
      onPaid(answer) {
        setIsRunning(false);
        if (onDone) onDone(answer);
        else setResult(answer);
      },
      showRecords,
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
    clearError,
    result,
    ask: () => !isRunning && setIsAsking(true),
    cancel: () => setIsAsking(false),
    confirm: () => void (isReady && confirm()),
    clearResult: () => setResult(undefined),
  };
}

export type Redemption<Answer> = ReturnType<typeof useRedemption<Answer>>;
