import { useRef, useState } from "react";

import { isLost, isRefusal } from "@/core/api/refusals";
import { firstMessage } from "@/core/utils/ErrorUtils";

interface Options<Result> {
  /**
   * For what must not be done twice: asks the server whether the task was done although its answer
   * got lost, and gives the result then, or nothing. The next press asks it once more before it tries
   * again.
   */
  find?(): Promise<Result | undefined>;
}

/** One press, one effect: while a task runs, no other starts. A failure leaves a message to show. */
export function useSubmit() {
  const isRunning = useRef(false);
  const isDoubtful = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();

  async function attempt<Result>(
    task: () => Promise<Result>,
    find: NonNullable<Options<Result>["find"]>,
  ) {
    const ask = async () => {
      const found = await find().catch((failure: unknown) => {
        if (!isRefusal(failure)) throw failure;
      });
      if (found !== undefined) isDoubtful.current = false;
      return found;
    };
    const earlier = isDoubtful.current ? await ask() : undefined;
    if (earlier !== undefined) return earlier;
    try {
      const result = await task();
      isDoubtful.current = false;
      return result;
    } catch (failure) {
      isDoubtful.current = isLost(failure);
      const found = isDoubtful.current ? await ask().catch(() => undefined) : undefined;
      if (found === undefined) throw failure;
      return found;
    }
  }

  /** Resolves with nothing when the task failed, or another was running. */
  const submit = async <Result>(
    task: () => Promise<Result>,
    { find }: Options<Result> = {},
  ): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    setError(undefined);
    try {
      return await (find ? attempt(task, find) : task());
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
