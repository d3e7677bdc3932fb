import { useSyncExternalStore } from "react";
import { Platform } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { navigationRef } from "@/core/navigation";

/** The navigator's own, without the phone's bar. */
export const headerHeight = Platform.select({ ios: 44, android: 56, default: 64 });

const subscribe = (onChange: () => void) => navigationRef.addListener("state", onChange);

/** Screens above the lowest have a way back there, in the navigator's header or drawn by themselves. */
const hasWayBack = () => navigationRef.isReady() && (navigationRef.getRootState()?.index ?? 0) > 0;

/** How high the header of the screen on top is, with the phone's own bar. 0 where there is none. */
export function useHeaderRoom() {
  const { top } = useSafeAreaInsets();
  const isThere = useSyncExternalStore(subscribe, hasWayBack);
  return isThere ? top + headerHeight : 0;
}
