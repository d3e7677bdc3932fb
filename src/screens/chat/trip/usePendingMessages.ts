import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";

import { useUserInfo } from "@/core/user/useUserInfo";

import type { TripChatMessage } from "../shared/DriverChatApi";
import { outbox, type PendingMessage } from "./outbox";

interface Options {
  channel: string;
  service?: string;
  /** One has been sent or has failed. An answer may be lost though the message has arrived. */
  onSettled(): void;
}

type Content = Pick<TripChatMessage, "type" | "message" | "path" | "width" | "height">;

/** What the person has sent shows at once (optimistic), and in its order, until it comes back stored. */
export function usePendingMessages({ channel, service, onSettled }: Options) {
  const user = useUserInfo();
  const pending = useSyncExternalStore(outbox.subscribe, () => outbox.get(channel));
  const lastTime = useRef(0);
  useEffect(() => outbox.forgetSent(channel), [channel]);

  const settled = pending.filter(({ state }) => state !== "sending").length;
  const onSettle = useEffectEvent(onSettled);
  useEffect(() => {
    if (settled) onSettle();
  }, [settled]);

  return {
    pending,
    retry: outbox.send,

    send(content: Content, deliver: PendingMessage["deliver"]) {
      // Two messages of the same millisecond would be taken for one.
      lastTime.current = Math.max(Date.now(), lastTime.current + 1);
      const tmp_id = lastTime.current;
      void outbox.send({
        id: tmp_id,
        channel,
        created_at: "",
        created_by: String(user?.id),
        ...content,
        extra: {
          tmp_id,
          sender_image: user?.image,
          sender_name: user?.fullname,
          service,
        },
        state: "sending",
        deliver,
      });
    },
  };
}
