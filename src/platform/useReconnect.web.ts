/*
 * Passes the browser's online event to the newest callback, through one listener that goes when
 * the component does.
 */
import { useEffect, useEffectEvent } from "react";

import type { useReconnect as Native } from "./useReconnect";

export const useReconnect: typeof Native = (onReconnect) => {
  const reconnect = useEffectEvent(onReconnect);

  useEffect(() => {
    const onEvent = () => reconnect();
    window.addEventListener("online", onEvent);
    return () => window.removeEventListener("online", onEvent);
  }, []);
};
