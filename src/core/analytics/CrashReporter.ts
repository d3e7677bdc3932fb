import type { Id } from "@/core/utils/sameId";
import { crashReports } from "@/platform/crashReports";

export const CrashReporter = {
  /** Names the user in later reports. */
  initializeCrashlitics: ({ id }: { id: Id }) =>
    crashReports.setUserId(String(id)).catch(console.debug),

  /** Reports an error that the app survived. */
  recordError(message: string, error: unknown) {
    try {
      crashReports.recordError(error instanceof Error ? error : new Error(String(error)), message);
    } catch (failure) {
      console.debug(failure);
    }
  },
};
