import { getApps } from "@react-native-firebase/app";
import {
  deleteToken,
  getMessaging,
  getToken,
  onTokenRefresh,
} from "@react-native-firebase/messaging";

// The server sends through Firebase, which doesn't know a device by the token that Apple gives it.
type Android = typeof import("./pushToken");

/** A build that was given no settings for the service can't be reached. */
const isConfigured = () => getApps().length > 0;

export const getPushToken: Android["getPushToken"] = async () =>
  isConfigured() ? getToken(getMessaging()) : "";

export const deletePushToken: Android["deletePushToken"] = async () => {
  if (isConfigured()) await deleteToken(getMessaging());
};

export const onPushTokenChange: Android["onPushTokenChange"] = (listener) =>
  isConfigured() ? onTokenRefresh(getMessaging(), listener) : () => {};
