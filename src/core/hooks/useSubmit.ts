import { useRef, useState } from "react";

import { createDeed, type Find } from "@/core/api/createDeed";
import { firstMessage } from "@/core/utils/ErrorUtils";

interface Options<Result> {
  /**
   * Where the answer may get lost: asks the server whether the task was done all the same, and gives
   * the result then, or nothing. The next press asks it once more before it tries again.
   */
  find?: Find<Result>;
  /** Tells a failure in place of `error`, also where the screen has gone. */
  onFailure?(failure: unknown): void;
}

/** One press, one effect: while a task runs, no other starts. A failure leaves a message to show. */
export function useSubmit() {
  const isRunning = useRef(false);
  const [doOnce] = useState(createDeed);
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();

  /** Resolves with nothing when the task failed, or another was running. */
  const submit = async <Result>(
    task: () => Promise<Result>,
    { find, onFailure }: Options<Result> = {},
  ): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    setError(undefined);
    try {
      return await (find ? doOnce(task, find) : task());
    } catch (failure) {
      if (onFailure) onFailure(failure);
      else setError(firstMessage(failure));
      return undefined;
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  };

  return { submit, isBusy, error, clearError: () => setError(undefined) };
}
