/*
 * Reads focus as an external store, so that a component renders again whenever the screen around
 * it gains or loses it; outside a navigator the answer stays true.
 */
import { NavigationContext } from "@react-navigation/native";
import { use, useSyncExternalStore } from "react";

/** False while another screen covers the one around this. */
export function useIsOnTop() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const stopFocus = navigation?.addListener("focus", onChange);
      const stopBlur = navigation?.addListener("blur", onChange);
      return () => {
        stopFocus?.();
        stopBlur?.();
      };
    },
    () => navigation?.isFocused() ?? true,
  );
}
