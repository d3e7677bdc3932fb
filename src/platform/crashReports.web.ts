/*
 * Appends user ids and survived errors to sentReports as "crashes" entries, keeping of an error
 * only its message.
 */
import { sentReports } from "./browser/sentReports";
import type { CrashReports } from "./crashReports";

export const crashReports: CrashReports = {
  // oxlint-disable-next-line typescript/require-await
  setUserId: async (data) => void sentReports.push({ to: "crashes", name: "user", data }),
  recordError: (error, name) => void sentReports.push({ to: "crashes", name, data: error.message }),
};
