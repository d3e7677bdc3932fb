import { useRef, useState } from "react";

import { firstMessage } from "@/core/utils/ErrorUtils";

/** One press, one effect: while a task runs, no other starts. A failure leaves a message to show. */
export function useSubmit() {
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();

  /** Resolves with nothing when the task failed, or another was running. */
  const submit = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    setError(undefined);
    try {
      return await task();
    } catch (failure) {
      setError(firstMessage(failure));
      return undefined;
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  };

  return { submit, isBusy, error, clearError: () => setError(undefined) };
}
