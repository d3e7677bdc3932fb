import { useSyncExternalStore } from "react";
import { Platform } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { navigationRef } from "@/core/navigation";

/** The navigator's own, without the phone's bar. */
export const headerHeight = Platform.select({ ios: 44, android: 56, default: 64 });

function subscribe(onChange: () => void) {
  const ends = [
    navigationRef.addListener("state", onChange),
    navigationRef.addListener("options", onChange),
  ];
  return () => ends.forEach((end) => end());
}

/** Screens without the navigator's header draw their way back in its place, except the lowest. */
const hasHeader = () =>
  navigationRef.isReady() &&
  ((navigationRef.getCurrentOptions() as { headerShown?: boolean } | undefined)?.headerShown !==
    false ||
    navigationRef.getRootState().index > 0);

/** How high the header of the screen on top is, with the phone's own bar. 0 where there is none. */
export function useHeaderRoom() {
  const { top } = useSafeAreaInsets();
  const isThere = useSyncExternalStore(subscribe, hasHeader);
  return isThere ? top + headerHeight : 0;
}
