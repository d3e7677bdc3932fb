import { useEffect, useEffectEvent, useRef, useState } from "react";

import { inform } from "@/components/overlays/feedback";
import { NotificationAction } from "@/core/AppConstants";
import { openAbove } from "@/core/navigation";
import { fieldsOf, textOf } from "@/core/push/pushFields";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { AppStore, dispatch } from "@/core/store";
import { type PushMessageData, setNavigateToChatSupporScreen } from "@/core/store/application";
import { untilFree } from "@/core/user/engaged";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { push, type PushMessage } from "@/platform/push";
import { useLogout } from "@/screens/auth/shared/useLogout";
import { InboxApi, type InboxItem, readInboxItem } from "@/screens/chat/shared/InboxApi";
import { isRatingRefused } from "@/screens/orders/shared/isRatingRefused";

import {
  openPushedCall,
  openPushedChat,
  openPushedExpress,
  openPushedOrder,
  openPushedPickup,
  openPushedRide,
  openPushedService,
  openPushedSpotlight,
} from "./pushDestinations";

const { CHAT_BY_CHANNEL, CHAT_SUPPORT } = NotificationAction;

/** Whether the person wants to say how the order was that a message reports as delivered. */
const isRatingWanted = async ({ type, event, order_id }: PushMessageData) =>
  type === "order_status_update" &&
  event === "OrderDeliveredEvent" &&
  !!order_id &&
  !(await isRatingRefused());

/**
 * Follows the messages that the person taps, and those that came while the app was open as far as
 * they need no tap. `message` is one that leads nowhere, and is shown itself.
 */
export function useOpenedPushes() {
  const { handleLogout } = useLogout();
  const [message, setMessage] = useState<InboxItem>();
  const handled = useRef(new Set<string>());
  const rated = useRef(new Set<string>());
  const isEnding = useRef(false);
  const closeMessage = () => setMessage(undefined);

  function rate({ order_id }: PushMessageData) {
    rated.current.add(String(order_id));
    openAbove("OrderRatingModalScreen", { order_id: String(order_id) });
  }

  /** For a message that came by itself, and was not tapped. */
  async function rateLater(data: PushMessageData) {
    const userId = currentUserId();
    await untilFree();
    if (isStillHere(userId) && !rated.current.has(String(data.order_id))) rate(data);
  }

  /** Tells whether the message is done with: opened again, it then does nothing. */
  function openOnce({ data, notification }: PushMessage) {
    if (openPushedOrder(data)) {
      if (data.inbox_id) InboxApi.markAsRead({ inbox_id: String(data.inbox_id) }).catch(() => {});
      return data.event !== "CancelOrderEvent";
    }
    if (!openPushedService(data, data.params))
      setMessage(
        readInboxItem({
          ...data,
          title: textOf(data.vTitle) ?? notification?.title,
          body:
            [data.description, data.body, data.Message].map(textOf).find(Boolean) ??
            notification?.body,
        }),
      );
    return true;
  }

  async function open(opened: PushMessage) {
    const { data, notification, messageId = "" } = opened;
    if (await isRatingWanted(data)) return rate(data);
    if (openPushedCall(data, notification?.body)) return;
    if (data.action === CHAT_BY_CHANNEL) {
      const parked = AppStore.getState().application.chatMessage;
      const { extra } = fieldsOf(data.message) ?? {};
      return void openPushedChat(data, data.extra ?? extra ?? parked?.extra);
    }
    if (data.action === CHAT_SUPPORT) {
      closeMessage();
      return void dispatch(setNavigateToChatSupporScreen(true));
    }
    if (openPushedRide(data)) return;

    const isDone =
      openPushedExpress(data) ||
      openPushedPickup(data) ||
      openPushedSpotlight(data) ||
      handled.current.has(messageId) ||
      openOnce(opened);
    if (isDone) handled.current.add(messageId);
  }

  const onOpened = useEffectEvent((opened: PushMessage) => void open(opened));
  useEffect(() => {
    void push.getLaunchMessage().then((launched) => launched && onOpened(launched));
    return push.onOpened((opened) => onOpened(opened));
  }, []);

  async function receive({ data, messageId }: PushMessage) {
    if (await isRatingWanted(data)) {
      if (messageId && handled.current.has(messageId)) return;
      if (messageId) handled.current.add(messageId);
      void rateLater(data);
    }
    // Told twice, people would still read the second one as guests.
    if (data.event === "forcingLogout" && !isEnding.current) {
      isEnding.current = true;
      const userId = currentUserId();
      await inform({ title: "sessions", text: "session_has_been_terminate" });
      // The server may have refused the person meanwhile, and another have signed in.
      if (isStillHere(userId)) await handleLogout();
    }
  }
  useFirebaseMessagingListener({ onMessage: (received) => void receive(received) });

  return { message, closeMessage };
}
