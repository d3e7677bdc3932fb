import { useEffect, useEffectEvent } from "react";

import { openPusher } from "@/core/sockets/openPusher";

/** Tells when there may be new messages: as one is sent, and as a lost connection comes back. */
export function useMessageEvents(channel: string, callback: () => void) {
  const onEvent = useEffectEvent(callback);

  useEffect(() => {
    if (!channel) return;
    let isGone = false;
    const opening = openPusher();
    opening.then(
      (client) => {
        if (isGone) return;
        client
          .subscribe(`private-channels.${channel}`)
          .bind("message.sent", () => onEvent())
          .bind("pusher:subscription_succeeded", () => onEvent());
      },
      (error) => console.warn("New messages only come when the screen asks for them", error),
    );
    return () => {
      isGone = true;
      opening.then(
        (client) => client.disconnect(),
        () => {},
      );
    };
  }, [channel]);
}
