import { useIsGone } from "./useIsGone";

/**
 * `await delay(300)` between two sheets or dialogs. The wait ends with the screen: what comes after
 * it doesn't happen once the screen is gone. What the person has confirmed, and how it ended, waits
 * with `delay` of `CoreUtils`, which nothing ends.
 */
export function useDelay() {
  const isGone = useIsGone();

  return (ms: number) =>
    new Promise<void>((resolve) => {
      setTimeout(() => !isGone() && resolve(), ms);
    });
}
