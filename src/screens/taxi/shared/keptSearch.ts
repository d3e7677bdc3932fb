import AsyncStorage from "@react-native-async-storage/async-storage";

import { StorageKeys } from "@/core/AppConstants";
import { isOpen, openAbove } from "@/core/navigation";
import { onPersonForgotten } from "@/core/user/forgetPerson";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { JSONParse } from "@/core/utils/CoreUtils";
import { minute } from "@/core/utils/durations";

import type { BookedRide } from "../routes";

/** After which the server has given a search up by itself. */
const lifetime = 3 * minute;

interface KeptSearch {
  ride?: BookedRide;
  since: number;
}

/** Nothing until it is read from the device, and null when there is none. */
let kept: KeptSearch | null | undefined;

/** Lets a search for a driver outlive its screen and the app, as its request at the server does. */
export function keepSearch(ride: BookedRide) {
  kept = { ride, since: Date.now() };
  AsyncStorage.setItem(StorageKeys.TAXI_SEARCH, JSON.stringify(kept)).catch(() => {});
}

export function forgetSearch() {
  kept = null;
  AsyncStorage.removeItem(StorageKeys.TAXI_SEARCH).catch(() => {});
}
onPersonForgotten(() => (kept = null));

/** Shows the search again that nobody has ended, such as after the app's restart. */
export async function resumeSearch() {
  const userId = currentUserId();
  if (kept === undefined) {
    const stored = await AsyncStorage.getItem(StorageKeys.TAXI_SEARCH).catch(() => null);
    // It may have ended meanwhile.
    if (kept === undefined) kept = JSONParse(stored, null) as KeptSearch | null;
  }
  if (!kept?.ride?.request || Date.now() - kept.since > lifetime) return;
  if (isStillHere(userId) && !isOpen("TaxiDispatchingScreen"))
    openAbove("TaxiDispatchingScreen", kept.ride);
}
