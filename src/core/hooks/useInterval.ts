/*
 * Calls the latest callback at a steady pace while enabled.
 */
import { useEffect, useEffectEvent } from "react";

/**
 * A new callback leaves the running timer alone, while a new `delay` or `enabled` starts the count
 * afresh.
 */
export function useInterval(callback: () => void, delay = 1500, enabled = false) {
  const onTick = useEffectEvent(callback);

  useEffect(() => {
    if (!enabled) return;
    const timer = setInterval(() => onTick(), delay);
    return () => clearInterval(timer);
  }, [delay, enabled]);
}
