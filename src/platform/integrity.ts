import * as Device from "expo-device";

/** What the server wants to know of the device and of the app's installation. */
const signals = {
  "device-emulator": !Device.isDevice,
  "device-rooted": false,
  "app-debug": __DEV__,
};

Device.isRootedExperimentalAsync().then(
  (isRooted) => (signals["device-rooted"] = isRooted),
  () => {},
);

export const integrity = {
  headers: () =>
    Object.fromEntries(Object.entries(signals).map(([name, is]) => [name, is ? "1" : "0"])),

  /** Names the device models that the server knows to be emulators in disguise. */
  setEmulatorModels(models: string[]) {
    if (Device.modelName && models.includes(Device.modelName)) signals["device-emulator"] = true;
  },
};
