import { useEffect, useEffectEvent } from "react";

import { push, type PushMessage } from "@/platform/push";

/** Asks for the permission to notify, and hands on each push message that comes while the app is open. */
export function useFirebaseMessagingDispatcher({
  onMessage = () => {},
}: {
  onMessage?(message: PushMessage): void;
}) {
  const receive = useEffectEvent(onMessage);

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isGone = false;
    const start = async () => {
      if (!(await push.hasPermission())) push.requestPermission().catch(console.warn);
      if (!isGone) stop = push.onMessage((message) => receive(message));
    };
    start().catch(console.warn);
    return () => {
      isGone = true;
      stop?.();
    };
  }, []);
}
