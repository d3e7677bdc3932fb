import { deviceInfo } from "@/platform/deviceInfo";

/** What every sign-in and registration tells of the device. */
export const readDeviceFields = async () => ({
  device_name: deviceInfo.name,
  device_uuid: await deviceInfo.uniqueId(),
});
