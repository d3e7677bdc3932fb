import { useEffect, useRef } from "react";

/** Tells late answers whether their screen has closed. */
export function useIsGone() {
  const isGone = useRef(false);

  useEffect(() => {
    isGone.current = false;
    return () => void (isGone.current = true);
  }, []);

  return () => isGone.current;
}
