/*
 * Checks when purchases reach the advertising kit: the mocked phone holds the owner's answer and
 * collects the reported amounts, while the platform switches from Android to iOS.
 */
import { NativeModules, Platform } from "react-native";

import { adEvents } from "./analytics";

const mockPhone = { answer: true, reports: [] as number[] };
jest.mock("@react-native-firebase/app", () => ({}));
jest.mock("@react-native-firebase/analytics", () => ({}));
jest.mock("expo-tracking-transparency", () => ({
  requestTrackingPermissionsAsync: async () => ({ granted: mockPhone.answer }),
}));
jest.mock("react-native-fbsdk-next", () => ({
  Settings: { setAdvertiserTrackingEnabled: async () => true },
  AppEventsLogger: {
    AppEventParams: {},
    logPurchase: (amount: number) => mockPhone.reports.push(amount),
  },
}));

test("an iPhone's purchases are only reported to advertisers when its owner agrees", async () => {
  // Without this native module the purchase would be dropped before any question is asked.
  NativeModules.FBAppEventsLogger = {};
  const buy = async (amount: number) => {
    adEvents.logPurchase(amount, "USD", {});
    // logPurchase returns no promise, so this gives its imports and the question time to finish.
    await new Promise(setImmediate);
  };
  mockPhone.answer = false;
  await buy(1); // Android has no such question.
  jest.replaceProperty(Platform, "OS", "ios");
  await buy(2);
  mockPhone.answer = true;
  await buy(3);
  // The 2 is missing: it was bought on iOS while the answer was no.
  expect(mockPhone.reports).toEqual([1, 3]);
});
