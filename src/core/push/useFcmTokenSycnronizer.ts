/*
 * Uploads this device's push token a few seconds after mount, on resume and whenever the token
 * changes. The timed and the resume check both go through `checkAndSyncFcmToken`, which reads the
 * stored record and passes a token to the mutation only when one is due; a changed token goes
 * there directly. The record is written after the upload succeeds, so a failed upload leaves the
 * old record to judge by.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useMutation } from "@tanstack/react-query";
import { useEffect, useRef } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { StorageKeys } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { day, minute } from "@/core/utils/durations";
import { type Id, sameId } from "@/core/utils/sameId";
import { push } from "@/platform/push";

import { getDeviceToken } from "./deviceToken";
import { NotificationApi } from "./NotificationApi";

/** The last upload that succeeded. */
interface SyncRecord {
  token?: string;
  /** Epoch milliseconds. */
  timestamp?: number;
  /** Whose token the server took it for. */
  user?: Id;
}

const firstCheckDelay = 5000;
const leastGap = 10 * minute;
const maximumAge = 2 * day;

async function readRecord() {
  const text = await AsyncStorage.getItem(StorageKeys.FCM_TOKEN_SYNC);
  return JSON.parse(text ?? "{}") as SyncRecord;
}

/**
 * A missing timestamp counts as 0 and so as expired. With the limit of 2 days, a record 49 hours
 * old is due; one 47 hours old is due only without a token or for another user.
 */
const isDue = ({ token, timestamp = 0, user }: SyncRecord) =>
  !token || timestamp + maximumAge < Date.now() || !sameId(user, currentUserId());

async function upload(token: string) {
  if (!token) return;
  // Noted before the request, since the user may change while it runs. The record then stays as it
  // was, so it never credits the upload to the wrong person.
  const user = currentUserId();
  await NotificationApi.updateFcmToken(token);
  if (!isStillHere(user)) return;
  const record: SyncRecord = { token, user, timestamp: Date.now() };
  void AsyncStorage.setItem(StorageKeys.FCM_TOKEN_SYNC, JSON.stringify(record));
  Analytics.logFcmTokenUpdated();
}

async function checkAndSyncFcmToken(updateToken: (token: string) => void) {
  try {
    const isWanted = isDue(await readRecord()) && (await push.hasPermission());
    if (isWanted) updateToken(await getDeviceToken());
  } catch {
    // The next check tries again.
  }
}

/** Keeps the server informed of how push messages reach this device. */
export function useFcmTokenSycnronizer() {
  const { mutate: updateToken } = useMutation({
    mutationFn: upload,
    retry: 3,
    retryDelay: 30_000,
  });
  const lastCheck = useRef(0);

  useEffect(() => {
    // Counts the mount as a check, so a resume in the next ten minutes doesn't start a second one.
    lastCheck.current = Date.now();
    const firstCheck = setTimeout(() => void checkAndSyncFcmToken(updateToken), firstCheckDelay);
    const unfollow = push.onTokenChange((token) => {
      updateToken(token);
      Analytics.logFcmTokenRefreshed();
    });
    return () => {
      clearTimeout(firstCheck);
      unfollow();
    };
  }, [updateToken]);

  useAppStateChange({
    onResumeFromBackground() {
      if (Date.now() - lastCheck.current <= leastGap) return;
      lastCheck.current = Date.now();
      void checkAndSyncFcmToken(updateToken);
    },
  });
}
