import { useEffect } from "react";
import { Vibration } from "react-native";

import { soundDispatch } from "./soundDispatch";

/** Rings and vibrates when a driver calls, until `isRinging` ends. */
export function useRinging(isRinging: boolean) {
  useEffect(() => {
    if (!isRinging) return;
    Vibration.vibrate(2000);
    return soundDispatch().playSoundNotification();
  }, [isRinging]);
}
