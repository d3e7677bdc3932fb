/*
 * Maps the app's notification calls to browser push; dismissing and channels do nothing here.
 */
import type { notifications as Native } from "./notifications";
import { push } from "./push.web";

export const notifications: typeof Native = {
  areAllowed: push.hasPermission,
  async ask() {
    await push.requestPermission();
  },
  async dismissAll() {},
  async createChannel() {},
};
