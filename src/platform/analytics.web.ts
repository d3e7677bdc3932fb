/*
 * Records analytics and advertising events in one shared list instead of sending them, told apart
 * by their "to" field.
 */
import type { AdEvents, AppAnalytics } from "./analytics";
import { sentReports } from "./browser/sentReports";

export const appAnalytics: AppAnalytics = {
  logEvent: (name, data) => void sentReports.push({ to: "analytics", name, data }),
  setUserId: (data) => void sentReports.push({ to: "analytics", name: "user", data }),
};

export const adEvents: AdEvents = {
  logEvent: (name, value, params) =>
    void sentReports.push({ to: "ads", name, data: { value, ...params } }),
  // The params' names are capitalized, so spreading them last can't overwrite value or currency.
  logPurchase: (value, currency, params) =>
    void sentReports.push({ to: "ads", name: "Purchased", data: { value, currency, ...params } }),
};
