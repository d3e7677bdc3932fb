import { delay } from "@/core/utils/CoreUtils";

import { ActionError } from "./MiniAppAction";

/** Long enough to leave the mini app. */
const pause = 5000;

/**
 * Lets a page open a screen, a sheet or a dialog of the app's, but only while the page is in front:
 * over another screen, people would take it for that one's. A page that isn't trusted waits after one
 * that the person has turned down, or it could keep them inside by opening it again and again.
 */
export function createOpener(isInFront: () => boolean) {
  let pausedUntil = 0;
  return async function open<Result>(
    start: () => Result | Promise<Result>,
    isTrusted: boolean,
    isAccepted: (result: Result) => boolean = () => false,
  ) {
    if (!isTrusted && pausedUntil > Date.now()) await delay(pausedUntil - Date.now());
    if (!isInFront()) throw new ActionError("app/covered", "Another screen covers the page");
    const result = await start();
    if (!isAccepted(result)) pausedUntil = Date.now() + pause;
    return result;
  };
}
