/*
 * Passes the user to crash reporting, without waiting for it, and the id as a string to analytics.
 */
import { Analytics } from "@/core/analytics/Analytics";
import { CrashReporter } from "@/core/analytics/CrashReporter";
import type { UserInfo } from "@/core/store/user";

/** Names the user in later reports. */
export function reportUser(user: UserInfo) {
  void CrashReporter.initializeCrashlitics(user);
  Analytics.setUserId(String(user.id));
}
