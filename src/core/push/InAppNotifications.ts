import { createContext, use } from "react";

import type { PushMessage } from "@/platform/push";

export interface InAppNotificationEntry {
  title: string;
  body: string;
  /** The push message that it came from. */
  data?: PushMessage;
  /** Milliseconds. Whatever it says, a banner stays for ten seconds. */
  duration?: number;
  onPress?(): void;
  /** The time is over, or the person has flung the banner away. */
  onDismiss?(): void;
}

interface InAppNotifications {
  /** Shows a banner over all screens, and returns its id. */
  displayNotification(entry: InAppNotificationEntry): string;
  dismissMessage(id: string): void;
}

let lastId = 0;

export const nextNotificationId = () => String(lastId++);

export const InAppNotificationContext = createContext<InAppNotifications>({
  displayNotification: () => String(lastId),
  dismissMessage() {},
});

export const useNotificationContext = () => use(InAppNotificationContext);
