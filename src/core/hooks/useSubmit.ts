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

type Find<Result> = NonNullable<Options<Result>["find"]>;

/** A no means that it wasn't done. */
const ask = <Result>(find: Find<Result>) =>
  find().catch((failure: unknown) => {
    if (!isRefusal(failure)) throw failure;
    return undefined;
  });

/** One press, one effect: while a task runs, no other starts. A failure leaves a message to show. */
export function useSubmit() {
  const isRunning = useRef(false);
  /** A task may have been done without anyone hearing of it. */
  const isDoubtful = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();

  async function doOnce<Result>(task: () => Promise<Result>, find: Find<Result>) {
    let result = isDoubtful.current ? await ask(find) : undefined;
    result ??= await task().catch(async (failure: unknown) => {
      if (!isLost(failure)) throw failure;
      isDoubtful.current = true;
      const found = await ask(find).catch(() => undefined);
      if (found === undefined) throw failure;
      return found;
    });
    isDoubtful.current = false;
    return result;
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
      return await (find ? doOnce(task, find) : task());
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
