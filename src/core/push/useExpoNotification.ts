/*
 * Prepares notifications once, when the component that uses the hook mounts. The channels are made
 * one after the other, once the question of permission is settled, whatever the answer.
 */
import { useEffect } from "react";

import { notifications } from "@/platform/notifications";

async function prepare() {
  try {
    if (!(await notifications.areAllowed())) await notifications.ask();
  } catch (error) {
    // Caught here so that the channels are still made.
    console.warn("The permission to notify could not be asked for", error);
  }
  await notifications.createChannel({
    id: "incoming_call",
    name: "Incoming Call",
    sound: "incoming_call.mp3",
  });
  await notifications.createChannel({ id: "arrive", name: "Arrived", sound: "arrive.mp3" });
}

/** Asks to show notifications, and gives calls and arrivals sounds of their own. */
export function useExpoNotification() {
  useEffect(() => {
    prepare().catch((error) => console.warn("A notification channel is missing", error));
  }, []);
}
