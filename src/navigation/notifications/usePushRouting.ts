import { useEffect } from "react";
import { AppState } from "react-native";

import { INCOMING_CALL, NotificationAction, PHONE_TOPUP } from "@/core/AppConstants";
import { currentPage, isOpen, openAbove } from "@/core/navigation";
import type { InAppNotificationContext } from "@/core/push/InAppNotifications";
import { idOf, fieldsOf } from "@/core/push/pushFields";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { untilFree } from "@/core/user/engaged";
import { push, type PushMessage } from "@/platform/push";
import {
  openPushedChat,
  openPushedOrder,
  openPushedRide,
  openPushedService,
  openPushedSpotlight,
} from "@/screens/home/shared/pushDestinations";

type Notifications = React.ContextType<typeof InAppNotificationContext>;

/** Callers give up after half a minute. */
const callLifetime = 31_000;

const { CHAT_BY_CHANNEL, CHAT_SUPPORT } = NotificationAction;

/** Airtime has arrived, and more can be bought. Whoever is at it already isn't disturbed. */
async function openTopUp() {
  await untilFree();
  if (!isOpen("MobileTopUpScreen")) openAbove("MobileTopUpScreen");
}

/** Does what the push messages ask for that come while the app is in front. */
export function usePushRouting({ displayNotification, dismissMessage }: Notifications) {
  function show(data: PushMessage, title: string, body: string, open: () => void) {
    let isOpened = false;
    const id = displayNotification({
      title,
      body,
      data,
      onPress() {
        if (isOpened) return;
        isOpened = true;
        dismissMessage(id);
        open();
      },
    });
  }

  function announceCall(message: PushMessage) {
    const caller = fieldsOf(message.data.caller);
    const age = Date.now() - Number(caller?.timestamp ?? Date.now());
    if (!caller || age >= callLifetime || currentPage() === "CallScreen") return;
    const callerName = String(caller.name ?? "");
    show(message, "Incoming Call", `${callerName} is calling you`, () =>
      openAbove("CallScreen", {
        order_no: idOf(message.data.order_no),
        is_incoming_call: true,
        action: INCOMING_CALL,
        callerName,
      }),
    );
  }

  function route(message: PushMessage) {
    const { data, notification } = message;
    if (data.action === INCOMING_CALL) return announceCall(message);

    const title = String(data.vTitle || notification?.title || "");
    const body = String(data.Message || notification?.body || "");
    if (!title) return;

    if (data.action === CHAT_SUPPORT) {
      show(message, title, body, () => {
        openPushedSpotlight(data);
        openAbove("ChatSupportScreen");
      });
    } else if (data.action === CHAT_BY_CHANNEL) {
      if (currentPage() && currentPage() !== "TripChatScreen")
        show(message, title, body, () => openPushedChat(data));
    } else if (data.action === PHONE_TOPUP) {
      void openTopUp();
    } else {
      show(
        message,
        title,
        body,
        // A spotlight's message names its service, too.
        () =>
          openPushedOrder(data) ||
          openPushedRide(data) ||
          openPushedSpotlight(data) ||
          openPushedService(data, data),
      );
    }
  }

  useFirebaseMessagingListener({
    onMessage(message) {
      if (AppState.currentState === "active") route(message);
    },
  });

  // A tap on what the system shows. The home screen follows the taps on all other messages.
  useEffect(
    () =>
      push.onOpened(({ data }) => {
        if (data.action === CHAT_BY_CHANNEL)
          openPushedChat({ channel: data.channel }, fieldsOf(data.message)?.extra);
      }),
    [],
  );
}
