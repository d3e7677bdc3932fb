import AsyncStorage from "@react-native-async-storage/async-storage";

import { StorageKeys } from "@/core/AppConstants";
import { openAbove } from "@/core/navigation";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { JSONParse } from "@/core/utils/CoreUtils";
import { minute } from "@/core/utils/durations";

import type { BookedRide } from "../routes";

/** After which the server has given a search up by itself. */
const lifetime = 3 * minute;

interface KeptSearch {
  ride: BookedRide;
  since: number;
}

/** Lets a search for a driver outlive the app, as its request at the server does. */
export const keepSearch = (ride: BookedRide) =>
  AsyncStorage.setItem(
    StorageKeys.TAXI_SEARCH,
    JSON.stringify({ ride, since: Date.now() } satisfies KeptSearch),
  ).catch(() => {});

export const forgetSearch = () => AsyncStorage.removeItem(StorageKeys.TAXI_SEARCH).catch(() => {});

let isLookedFor = false;

/** Goes on, once after the app's start, with the search during which it ended. */
export async function resumeSearch() {
  if (isLookedFor) return;
  isLookedFor = true;
  const userId = currentUserId();
  const stored = await AsyncStorage.getItem(StorageKeys.TAXI_SEARCH).catch(() => null);
  const kept = JSONParse(stored, null) as KeptSearch | null;
  if (!kept?.ride?.request || Date.now() - kept.since > lifetime || !isStillHere(userId)) return;
  openAbove("TaxiDispatchingScreen", kept.ride);
}
