import { useEffect, useRef } from "react";

/**
 * `await delay(300)` between two sheets or dialogs. The wait ends with the screen: what comes after
 * it doesn't happen once the screen is gone.
 */
export function useDelay() {
  const isGone = useRef(false);

  useEffect(() => {
    isGone.current = false;
    return () => void (isGone.current = true);
  }, []);

  return (ms: number) =>
    new Promise<void>((resolve) => {
      setTimeout(() => !isGone.current && resolve(), ms);
    });
}
