import { useEffect, useState } from "react";

/** The value, once it has rested for so long (debounce). */
export function useDebounced<Value>(value: Value, ms: number) {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return rested;
}
