import Constants from "expo-constants";
import * as Device from "expo-device";

import type { DeviceInfo } from "./deviceInfo";

const idKey = "device.id";

/** A browser profile counts as a device. */
export const deviceInfo: DeviceInfo = {
  uniqueId: async () => (localStorage[idKey] ??= crypto.randomUUID()) as string,
  name: `Browser on ${Device.osName || "unknown system"}`,
  osVersion: Device.osVersion ?? "",
  appVersion: Constants.expoConfig?.version ?? "",
  buildNumber: "1",
};
