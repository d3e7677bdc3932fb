/** Long enough to leave the page. */
const pause = 5000;

const delay = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

type Refuse = (code: string, message: string) => Error;

/**
 * Lets a page open a screen, a sheet, a dialog or another app, but only while the page is in front:
 * over another screen, people would take it for that one's. A page that isn't trusted opens one thing
 * at a time, and waits after one that the person has turned down, or it could keep them inside by
 * opening it again and again.
 */
export function createOpener(
  isInFront: () => boolean,
  refuse: Refuse = (_code, message) => new Error(message),
) {
  let pausedUntil = 0;
  let isBusy = false;

  async function openNow<Result>(
    start: () => Result | Promise<Result>,
    isAccepted: (result: Result) => boolean,
  ) {
    if (!isInFront()) throw refuse("app/covered", "Another screen covers the page");
    let mayGoOn = false;
    try {
      const result = await start();
      mayGoOn = isAccepted(result);
      return result;
    } finally {
      if (!mayGoOn) pausedUntil = Date.now() + pause;
    }
  }

  return async function open<Result>(
    start: () => Result | Promise<Result>,
    isTrusted: boolean,
    isAccepted: (result: Result) => boolean = () => false,
  ) {
    if (isTrusted) return openNow(start, isAccepted);
    if (isBusy) throw refuse("app/busy", "The page has asked for something else before");
    isBusy = true;
    try {
      if (pausedUntil > Date.now()) await delay(pausedUntil - Date.now());
      return await openNow(start, isAccepted);
    } finally {
      isBusy = false;
    }
  };
}

export type Opener = ReturnType<typeof createOpener>;
