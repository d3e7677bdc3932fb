/*
 * Describes the browser as a device, from its user agent, the Expo config and an id kept in
 * localStorage.
 */
import Constants from "expo-constants";

import type { DeviceInfo } from "./deviceInfo";

/**
 * Without a match the empty array lets both defaults apply. A version like "10_15_7" is given dots
 * below.
 */
const [, system = "unknown system", version = ""] =
  /(Windows|Android|iPhone OS|CPU OS|Mac OS X|CrOS|Linux(?!; A))(?: NT)? ?([\d._]*)/.exec(
    navigator.userAgent,
  ) ?? [];

const idKey = "device.id";

/** A browser profile counts as a device. */
export const deviceInfo: DeviceInfo = {
  uniqueId: async () => (localStorage[idKey] ??= crypto.randomUUID()) as string,
  name: `Browser on ${system}`,
  osVersion: version.replaceAll("_", "."),
  appVersion: Constants.expoConfig?.version ?? "",
  buildNumber: "1",
};
