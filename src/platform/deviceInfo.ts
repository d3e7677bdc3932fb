import * as Application from "expo-application";
import * as Device from "expo-device";
import { Platform } from "react-native";

export interface DeviceInfo {
  /** Tells this device from every other, also after a reinstallation where the system allows it. */
  uniqueId(): Promise<string>;
  name: string;
  /** On Android the API level. */
  osVersion: string | number;
  appVersion: string;
  buildNumber: string;
}

export const deviceInfo: DeviceInfo = {
  uniqueId: async () =>
    (Platform.OS === "ios"
      ? await Application.getIosIdForVendorAsync()
      : Application.getAndroidId()) ?? "",
  name: Device.deviceName ?? Device.modelName ?? "",
  osVersion: Platform.Version,
  appVersion: Application.nativeApplicationVersion ?? "",
  buildNumber: Application.nativeBuildVersion ?? "",
};
