import { useRef } from "react";

import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useOnFocus } from "@/core/hooks/useOnFocus";

/** Runs each time the person comes back to the screen or the app: to refetch what has changed. */
export function useScreenRefocus(callback: () => void) {
  const wasFocused = useRef(false);
  useOnFocus(() => {
    if (wasFocused.current) callback();
    wasFocused.current = true;
  });
  useAppStateChange({
    onResumeFromBackground: () => {
      if (wasFocused.current) callback();
    },
  });
}
