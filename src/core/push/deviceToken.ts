import AsyncStorage from "@react-native-async-storage/async-storage";

import { within } from "@/core/utils/within";
import { push } from "@/platform/push";

/** Lies on the device while a server may still send to somebody who has left. */
const oldKey = "@pushTokenOfFormer";
let last: Promise<unknown> = Promise.resolve();

/** One after the other, so that nobody is given a token that is about to go. */
const inTurn = (job: () => Promise<void>) => {
  const turn = last.then(job);
  last = turn.catch(() => {});
  return turn;
};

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
