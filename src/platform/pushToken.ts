import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from "expo-notifications";

/** The name by which the push service knows this device; empty where it can't be reached. */
export const getPushToken = async () => String((await getDevicePushTokenAsync()).data);

export const deletePushToken = () => unregisterForNotificationsAsync();

export function onPushTokenChange(listener: (token: string) => void) {
  const subscription = addPushTokenListener(({ data }) => listener(String(data)));
  return () => subscription.remove();
}
