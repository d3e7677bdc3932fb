import type { integrity as Native } from "./integrity";

/** A browser tells nothing of the device that would be worth believing. */
export const integrity: typeof Native = {
  headers: () => ({
    "device-emulator": "0",
    "device-rooted": "0",
    "app-debug": __DEV__ ? "1" : "0",
  }),
  setEmulatorModels() {},
};
