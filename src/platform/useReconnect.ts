/*
 * Follows the device's network state and calls back when it goes from disconnected to connected.
 */
import NetInfo from "@react-native-community/netinfo";
import { useEffect, useEffectEvent } from "react";

/** Tells when the device has a network again. */
export function useReconnect(onReconnect: () => void) {
  const reconnect = useEffectEvent(onReconnect);

  useEffect(() => {
    let wasConnected: boolean | null = null;
    return NetInfo.addEventListener(({ isConnected }) => {
      if (wasConnected === false && isConnected) reconnect();
      // An unknown state keeps the last known one: false, null, true still calls back, once.
      wasConnected = isConnected ?? wasConnected;
    });
  }, []);
}
