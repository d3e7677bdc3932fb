import AsyncStorage from "@react-native-async-storage/async-storage";

import { createQueue } from "@/core/utils/createQueue";
import { within } from "@/core/utils/within";
import { push } from "@/platform/push";

import { NotificationApi } from "./NotificationApi";

/** Set from a logout until the push token of whoever has left is deleted. */
const oldKey = "@pushTokenOfFormer";
/** So that nobody is given a token that is about to go. */
const inTurn = createQueue();

async function deleteOld() {
  if (!(await AsyncStorage.getItem(oldKey))) return;
  const isGone = await within(
    30_000,
    push.deleteToken().then(() => true),
    false,
  );
  if (!isGone) throw new Error("The push service doesn't answer");
  await AsyncStorage.removeItem(oldKey);
}

/** For a logout: whoever uses the device next gets none of the person's messages. */
export function leaveDeviceToken() {
  inTurn(() => AsyncStorage.setItem(oldKey, "yes").then(deleteOld)).catch(() => {
    // Without a network, it goes before the next one is read.
  });
}

/** The name by which a server reaches this device, for whoever uses it now. */
export async function getDeviceToken() {
  await inTurn(deleteOld);
  return push.getToken();
}

/**
 * For a new person after one who has never signed out: the server still sends the former's messages
 * here, and was told the same token at the new sign-in.
 */
export async function replaceDeviceToken() {
  leaveDeviceToken();
  const token = await getDeviceToken();
  if (token) await NotificationApi.updateFcmToken(token);
}
