import { useEffect, useEffectEvent } from "react";

import type { PushMessage } from "@/platform/push";

import { DeviceEvent, deviceEvents } from "./DeviceEvent";

/** Hears the push messages that come while the app is open. */
export function useFirebaseMessagingListener({
  onMessage,
  enabled = true,
}: {
  onMessage: (message: PushMessage) => void;
  enabled?: boolean;
}) {
  const onEvent = useEffectEvent(onMessage);

  useEffect(() => {
    if (!enabled) return;
    return deviceEvents.on(DeviceEvent.FCM, (message) => onEvent(message));
  }, [enabled]);
}
