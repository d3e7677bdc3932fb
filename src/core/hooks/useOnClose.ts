import { useEffect, useEffectEvent } from "react";

/** Runs once, as the screen or the widget goes, with what is known by then. */
export function useOnClose(callback: () => void) {
  const onClose = useEffectEvent(callback);
  useEffect(() => () => onClose(), []);
}
