import { useRef, useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useUserInfo } from "@/core/user/useUserInfo";

import type { MessageExtra, TripChatMessage } from "../shared/DriverChatApi";

/** A message that the service hasn't stored yet, as far as the app knows. */
export interface PendingMessage extends TripChatMessage {
  extra: MessageExtra & { tmp_id: number };
  isFailed?: boolean;
}

type Content = Pick<TripChatMessage, "type" | "message" | "path" | "width" | "height">;
type Send = (extra: PendingMessage["extra"]) => Promise<unknown>;

/** What the person has sent shows at once (optimistic), and in its order, until it comes back stored. */
export function usePendingMessages(channel: string, service?: string) {
  const user = useUserInfo();
  const [pending, setPending] = useState<PendingMessage[]>([]);
  const senders = useRef(new Map<number, Send>());
  const lastTime = useRef(0);
  const isGone = useIsGone();

  const mark = (id: number, isFailed: boolean) =>
    setPending((current) =>
      current.map((message) => (message.extra.tmp_id === id ? { ...message, isFailed } : message)),
    );

  async function run({ extra }: PendingMessage) {
    mark(extra.tmp_id, false);
    try {
      await senders.current.get(extra.tmp_id)?.(extra);
    } catch (error) {
      console.warn("The message was not sent", error);
      if (isGone()) showToast({ text: "message_not_sent", type: "error" });
      else mark(extra.tmp_id, true);
    }
  }

  return {
    pending,
    /** Tries again under the same `tmp_id`, so that the service can tell that it is one message. */
    retry: run,

    send(content: Content, send: Send) {
      // Two messages of the same millisecond would be taken for one.
      lastTime.current = Math.max(Date.now(), lastTime.current + 1);
      const tmp_id = lastTime.current;
      const message: PendingMessage = {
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
      };
      senders.current.set(tmp_id, send);
      setPending((current) => [...current, message]);
      return run(message);
    },
  };
}
