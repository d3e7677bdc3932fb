/*
 * Keeps the queue of banners and offers the two functions that add to it and take from it, to the
 * app through the context and to `usePushRouting` directly. Each entry is drawn in a window
 * overlay, as a ringing call or as a plain message, and leaves the queue when its banner is
 * dismissed.
 */
import { type PropsWithChildren, useEffect, useEffectEvent, useState } from "react";

import { INCOMING_CALL } from "@/core/AppConstants";
import { currentPage, navigationRef } from "@/core/navigation";
import {
  InAppNotificationContext,
  type InAppNotificationEntry,
  nextNotificationId,
} from "@/core/push/InAppNotifications";
import { WindowOverlay } from "@/platform/WindowOverlay";

import { CallingNotification } from "./CallingNotification";
import { InAppNotification } from "./InAppNotification";
import { type BannerProps, DURATIONS } from "./NotificationBanner";
import { usePushRouting } from "./usePushRouting";

/** Shows push messages and the app's own over all screens, the newest on top. */
export function InAppNotificationContextProvider({ children }: PropsWithChildren) {
  // A Map keeps the order of insertion, so the last entry is the newest and is drawn over the
  // others.
  const [queue, setQueue] = useState<ReadonlyMap<string, InAppNotificationEntry>>(new Map());

  const notifications = {
    displayNotification(entry: InAppNotificationEntry) {
      // Taken outside the state update, as the caller needs it at once for `dismissMessage`.
      const id = nextNotificationId();
      // Copies the queue, because React skips a state that is the same object. The updater form
      // keeps both of two messages that come in the same moment.
      setQueue((queued) => new Map(queued).set(id, entry));
      return id;
    },
    dismissMessage: (id: string) =>
      setQueue((queued) => new Map([...queued].filter(([other]) => other !== id))),
  };
  usePushRouting(notifications);

  return (
    <InAppNotificationContext value={notifications}>
      {children}
      <WindowOverlay>
        {[...queue].map(([id, { title, body, data, onPress, onDismiss }], index) => {
          // With three entries, those at 0 and 1 are covered and the one at 2 is not.
          const banner = {
            title,
            body,
            isCovered: index < queue.size - 1,
            onPress,
            onDismiss() {
              notifications.dismissMessage(id);
              onDismiss?.();
            },
          };
          return data?.data.action === INCOMING_CALL ? (
            <IncomingCall key={id} {...banner} />
          ) : (
            <InAppNotification key={id} {...banner} duration={DURATIONS.LONG} />
          );
        })}
      </WindowOverlay>
    </InAppNotificationContext>
  );
}

/** The call may also be taken by another way than its banner. */
function IncomingCall(props: BannerProps) {
  // The listener is added once, yet this reads the props of the latest render.
  const leaveToCallScreen = useEffectEvent(() => {
    if (currentPage() === "CallScreen") props.onDismiss?.();
  });
  // `addListener` returns the function that removes the listener, which the effect passes on as
  // its cleanup.
  useEffect(() => navigationRef.addListener("state", () => leaveToCallScreen()), []);
  return <CallingNotification {...props} />;
}
