import { useEffect, useEffectEvent } from "react";

import { openPusher } from "@/core/sockets/openPusher";

/** Tells when there may be new messages: as one is sent, and as a lost connection comes back. */
export function useMessageEvents(channel: string, callback: () => void) {
  const onEvent = useEffectEvent(callback);

  useEffect(() => {
    if (!channel) return;
    const client = openPusher();
    client
      .subscribe(`private-channels.${channel}`)
      .bind("message.sent", () => onEvent())
      .bind("pusher:subscription_succeeded", () => onEvent());
    return () => client.disconnect();
  }, [channel]);
}
