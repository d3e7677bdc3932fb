import { useEffect, useRef } from "react";

/**
 * `await delay(300)` between two sheets or dialogs. The wait ends with the screen: what comes after
 * it doesn't happen once the screen is gone.
 */
export function useDelay() {
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  return (ms: number) =>
    new Promise<void>((resolve) => {
      const timer = setTimeout(() => {
        timers.current.delete(timer);
        resolve();
      }, ms);
      timers.current.add(timer);
    });
}
