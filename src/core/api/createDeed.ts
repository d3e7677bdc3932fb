import { isLost, isRefusal } from "./refusals";

/** Asks the server whether something was done, and gives its result then, or nothing. */
export type Find<Result> = () => Promise<Result | undefined>;

/** A no means that it wasn't done. */
const ask = <Result>(find: Find<Result>) =>
  find().catch((failure: unknown) => {
    if (!isRefusal(failure)) throw failure;
    return undefined;
  });

/**
 * For what must neither be done twice nor be told as failed although it was done. Where the answer
 * got lost, `find` is asked, and once more before the next try.
 */
export function createDeed() {
  /** The task may have been done without anyone hearing of it. */
  let isDoubtful = false;
  return async <Result>(task: () => Promise<Result>, find: Find<Result>) => {
    let result = isDoubtful ? await ask(find) : undefined;
    result ??= await task().catch(async (failure: unknown) => {
      if (!isLost(failure)) throw failure;
      isDoubtful = true;
      const found = await ask(find).catch(() => undefined);
      if (found === undefined) throw failure;
      return found;
    });
    isDoubtful = false;
    return result;
  };
}
