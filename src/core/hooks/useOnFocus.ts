import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

/** Runs each time the screen comes to the front, the first time included: to refetch on return. */
export function useOnFocus(callback: () => void) {
  const isFocused = useIsFocused();
  const onFocus = useEffectEvent(callback);
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);
}
