import { getAnalytics, logEvent, setUserId } from "@react-native-firebase/analytics";
import { getApps } from "@react-native-firebase/app";
import { NativeModules, Platform } from "react-native";

export interface AppAnalytics {
  logEvent(name: string, params?: object): void;
  setUserId(id: string): void;
}

export type AdParams = Partial<
  Record<"ContentType" | "Currency" | "Content" | "ContentID", string>
>;

export interface AdEvents {
  logEvent(name: "AddedToCart" | "ViewedContent", value: number, params: AdParams): void;
  logPurchase(amount: number, currency: string, params: AdParams): void;
}

/** A build that was given no settings for the service has no app to report for. */
const isConfigured = () => getApps().length > 0;

export const appAnalytics: AppAnalytics = {
  logEvent(name, params) {
    if (isConfigured()) logEvent(getAnalytics(), name, params);
  },
  setUserId(id) {
    if (isConfigured()) void setUserId(getAnalytics(), id);
  },
};

type Kit = typeof import("react-native-fbsdk-next");

/** Apple counts these reports as tracking: an iPhone asks its owner, once, and remembers the answer. */
async function mayTrack({ Settings }: Kit) {
  if (Platform.OS !== "ios") return true;
  const { requestTrackingPermissionsAsync } = await import("expo-tracking-transparency");
  const { granted } = await requestTrackingPermissionsAsync();
  if (granted) await Settings.setAdvertiserTrackingEnabled(true);
  return granted;
}

/** The advertising network's kit, which a build without its app id leaves out. */
async function withNetwork(report: (network: Kit["AppEventsLogger"]) => void) {
  if (!NativeModules.FBAppEventsLogger) return;
  const kit = await import("react-native-fbsdk-next");
  if (await mayTrack(kit)) report(kit.AppEventsLogger);
}

export const adEvents: AdEvents = {
  logEvent: (name, value, params) =>
    void withNetwork((network) =>
      network.logEvent(network.AppEvents[name], value, translate(params, network.AppEventParams)),
    ),
  logPurchase: (amount, currency, params) =>
    void withNetwork((network) =>
      network.logPurchase(amount, currency, translate(params, network.AppEventParams)),
    ),
};

const translate = (params: AdParams, names: Record<keyof AdParams, string>) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [names[name as keyof AdParams], value]),
  );
