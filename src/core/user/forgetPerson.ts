import AsyncStorage from "@react-native-async-storage/async-storage";

import { queryClient } from "@/core/queryClient";
import { dispatch } from "@/core/store";
import { resetChatFromNotification, setNavigateToChatSupporScreen } from "@/core/store/application";
import { notifications } from "@/platform/notifications";
import { secureStorage } from "@/platform/secureStorage";

import { belongings } from "./belongings";

const listeners: (() => void)[] = [];

/** For what a feature keeps of the person in memory, beside the store and the query cache. */
export const onPersonForgotten = (forget: () => void) => void listeners.push(forget);

/** Takes the person's belongings off the device. Rejects when it refuses. */
export async function forgetStored() {
  await Promise.all([
    AsyncStorage.multiRemove([...belongings.stored]),
    ...belongings.secret.map((key) => secureStorage.remove(key)),
  ]);
}

/**
 * Forgets what the server told the person, the answers still to come, and the push messages that
 * wait for a screen or a tap. Call it together with the change of the store, so that nobody asks in
 * between.
 */
export function forgetLoaded() {
  queryClient.clear();
  notifications.dismissAll().catch(() => {});
  dispatch(resetChatFromNotification());
  dispatch(setNavigateToChatSupporScreen(false));
  for (const forget of listeners) forget();
}
