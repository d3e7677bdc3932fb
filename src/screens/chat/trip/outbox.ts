import { showToast } from "@/components/overlays/feedback";
import { currentPage } from "@/core/navigation";
import { onPersonForgotten } from "@/core/user/forgetPerson";

import type { MessageExtra, TripChatMessage } from "../shared/DriverChatApi";

/** A message that the service hasn't stored yet, as far as the app knows. */
export interface PendingMessage extends TripChatMessage {
  channel: string;
  extra: MessageExtra & { tmp_id: number };
  state: "sending" | "sent" | "failed";
  /** Gives it to the service. Tried again, the service can tell by the `tmp_id` that it is one message. */
  deliver(extra: PendingMessage["extra"]): Promise<unknown>;
}

const chats = new Map<string, readonly PendingMessage[]>();
const listeners = new Set<() => void>();
const nothing: readonly PendingMessage[] = [];

function set(channel: string, messages: readonly PendingMessage[]) {
  chats.set(channel, messages);
  listeners.forEach((listener) => listener());
}

const get = (channel: string) => chats.get(channel) ?? nothing;

/** Tells whether the message is still there: it goes with its person. */
function mark({ channel, id }: PendingMessage, state: PendingMessage["state"]) {
  if (!get(channel).some((message) => message.id === id)) return false;
  const marked = get(channel).map((message) =>
    message.id === id ? { ...message, state } : message,
  );
  set(channel, marked);
  return true;
}

/** What the person has sent in each chat. It outlives the chat's screen. */
export const outbox = {
  get,

  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** For the first time, or again. */
  async send(message: PendingMessage) {
    if (!mark(message, "sending")) set(message.channel, [...get(message.channel), message]);
    try {
      await message.deliver(message.extra);
      mark(message, "sent");
    } catch (error) {
      console.warn("The message was not sent", error);
      if (mark(message, "failed") && currentPage() !== "TripChatScreen")
        showToast({ text: "message_not_sent", type: "error" });
    }
  },

  /** The chat's history has them. */
  forgetSent: (channel: string) =>
    set(
      channel,
      get(channel).filter(({ state }) => state !== "sent"),
    ),
};

onPersonForgotten(() => {
  for (const channel of chats.keys()) set(channel, nothing);
});
