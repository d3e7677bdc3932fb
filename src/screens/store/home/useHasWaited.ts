import { useEffect, useState } from "react";

/** Whether this much time has passed since the caller came. */
export function useHasWaited(ms: number) {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setHasWaited, ms, true);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasWaited;
}
