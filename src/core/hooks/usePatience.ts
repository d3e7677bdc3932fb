import { useEffect, useState } from "react";

/**
 * What comes late may move what is there, for people wait for it no longer than this.
 * @param awaited What they wait for, if anything. The next thing has the whole time again.
 * @param limit Milliseconds. Once they have passed, nothing is waited for any more.
 */
export function usePatience(awaited: string | false, limit: number) {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!awaited) return;
    const timer = setTimeout(() => setIsOver(true), limit);
    return () => clearTimeout(timer);
  }, [awaited, limit]);
  return { isWaiting: !!awaited && !isOver, isOver };
}
