/*
 * Turns push messages that arrive while the app is active into banners, or opens the top-up screen
 * without one. The listener passes each to `route`, which handles calls first, then drops messages
 * without a title and chat messages while a chat is in front. What remains goes to `show`, and a
 * tap on the banner hands the data to `openFromNotification`.
 */
import { AppState } from "react-native";

import { INCOMING_CALL, NotificationAction, PHONE_TOPUP } from "@/core/AppConstants";
import { currentPage, isOpen, openAbove } from "@/core/navigation";
import type { InAppNotificationContext } from "@/core/push/InAppNotifications";
import { fieldsOf } from "@/core/push/pushFields";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { untilFree } from "@/core/user/engaged";
import { openFromNotification } from "@/navigation/notifications/pushDestinations";
import type { PushMessage } from "@/platform/push";

type Notifications = React.ContextType<typeof InAppNotificationContext>;

/** Callers give up after half a minute. */
const callLifetime = 31_000;

/** Airtime has arrived, and more can be bought. Whoever is at it already isn't disturbed. */
async function openTopUp() {
  // The wait comes first, because the person may have opened the top-up screen in the meantime; a
  // check made earlier would be out of date.
  await untilFree();
  if (!isOpen("MobileTopUpScreen")) openAbove("MobileTopUpScreen");
}

/** Does what the push messages ask for that come while the app is in front. */
export function usePushRouting({ displayNotification, dismissMessage }: Notifications) {
  function show(message: PushMessage, title: string, body: string) {
    // Belongs to this one banner. It can be pressed again before it has gone, and the second press
    // must not open the screen twice.
    let isOpened = false;
    const id = displayNotification({
      title,
      body,
      data: message,
      onPress() {
        if (isOpened) return;
        isOpened = true;
        dismissMessage(id);
        openFromNotification(message.data);
      },
    });
  }

  function announceCall(message: PushMessage) {
    const caller = fieldsOf(message.data.caller);
    // A caller without a timestamp counts as calling right now, with an age of 0.
    const age = Date.now() - Number(caller?.timestamp ?? Date.now());
    if (!caller || age >= callLifetime || isOpen("CallScreen")) return;
    show(message, "Incoming Call", `${String(caller.name ?? "")} is calling you`);
  }

  function route(message: PushMessage) {
    const { data, notification } = message;
    // Must come before the title is checked, since a call is announced even if its message has
    // none.
    if (data.action === INCOMING_CALL) return announceCall(message);

    // With `||` an empty `vTitle` also falls back to the notification's title, which `??` would
    // not do.
    const title = String(data.vTitle || notification?.title || "");
    const body = String(data.Message || notification?.body || "");
    if (!title) return;

    // Whoever is chatting sees it anyway.
    if (data.action === NotificationAction.CHAT_BY_CHANNEL)
      if (!currentPage() || currentPage() === "TripChatScreen") return;
    if (data.action === PHONE_TOPUP) void openTopUp();
    else show(message, title, body);
  }

  useFirebaseMessagingListener({
    onMessage(message) {
      // Read anew for each message, as the app may have gone to the background since the last
      // render.
      if (AppState.currentState === "active") route(message);
    },
  });
}
