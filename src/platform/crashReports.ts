import { getApps } from "@react-native-firebase/app";
import { getCrashlytics, recordError, setUserId } from "@react-native-firebase/crashlytics";

export interface CrashReports {
  setUserId(id: string): Promise<void>;
  /** An error that the app survived. */
  recordError(error: Error, name: string): void;
}

/** A build that was given no settings for the service has no app to report for. */
const isConfigured = () => getApps().length > 0;

export const crashReports: CrashReports = {
  async setUserId(id) {
    if (isConfigured()) await setUserId(getCrashlytics(), id);
  },
  recordError(error, name) {
    if (isConfigured()) recordError(getCrashlytics(), error, name);
  },
};
