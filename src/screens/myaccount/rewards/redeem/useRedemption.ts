import { useState } from "react";

import { useDelay } from "@/core/hooks/useDelay";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { openAbove } from "@/core/navigation";

import { tellLost } from "./tellLost";

interface Plan<Answer> {
  /** Asks the server, once the person has confirmed. */
  redeem(): Promise<Answer>;
  /** False while nothing is chosen: a confirmation does nothing then. */
  isReady?: boolean;
  /** Milliseconds between the answer and what follows, in which the wait goes away. */
  pause?: number;
  /** Opens what was bought. Without it the answer stays as the `result`. */
  onDone?(answer: Answer): void;
}

const pauseMs = 600;

/**
 * Spends points: question, call, result. From the confirmation to the result it is locked, so that
 * nothing is paid twice.
 */
export function useRedemption<Answer>({
  redeem,
  isReady = true,
  pause = pauseMs,
  onDone,
}: Plan<Answer>) {
  const screen = useOwnScreen();
  const delay = useDelay();
  const { submit, isBusy, error, clearError } = useSubmit();
  const [isAsking, setIsAsking] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const [result, setResult] = useState<Answer>();

  const confirm = () =>
    submit(async () => {
      setIsAsking(false);
      // Not `delay`, which ends with the screen: what was confirmed is sent in any case.
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      setIsSending(true);
      let answer: Answer;
      try {
        answer = await redeem();
      } catch (failure) {
        setIsSending(false);
        await delay(pause);
        return tellLost(failure, () => openAbove("RewardHistoryScreen"));
      }
      setIsSending(false);
      await delay(pause);
      if (!onDone) setResult(answer);
      else if (await screen.untilOnTop()) onDone(answer);
    });

  return {
    /** From the question to the result: the screen's button rests. */
    isOpen: isAsking || isBusy,
    isAsking,
    isSending,
    error,
    clearError,
    result,
    ask: () => !isBusy && setIsAsking(true),
    cancel: () => setIsAsking(false),
    confirm: () => void (isReady && confirm()),
    clearResult: () => setResult(undefined),
  };
}

export type Redemption<Answer> = ReturnType<typeof useRedemption<Answer>>;
