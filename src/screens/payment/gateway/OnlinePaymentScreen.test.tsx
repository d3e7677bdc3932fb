/*
 * Lays one payment screen over another, sends the app to the background and back, and counts the
 * routes that are left. The web view is replaced by a plain view that carries the same props, so
 * the test can ask `onNavigate` directly.
 */
import { act, screen } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

import { navigationRef, push } from "@/core/navigation";
import type { WebViewProps } from "@/platform/WebView";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import OnlinePaymentScreen from "./OnlinePaymentScreen";

jest.mock("@/platform/WebView", () => {
  const { View } = jest.requireActual("react-native");
  return { WebView: (props: WebViewProps) => <View testID="page" {...props} /> };
});

const platform = withBackend();
const url = "https://bank.example/pay";

// The last value is the number of routes left. An empty list has to count as no payload, an object
// with an address as one.
test.each([
  ["stays open for whoever looks up a code in another app", [], 2],
  ["closes for whoever comes back from the bank's own app", { webview: url }, 1],
])("a bank's page %s", async (_, deeplinks_payload, open) => {
  // Caught here because the test itself has to play the changes of the app's state.
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.spyOn(AppState, "addEventListener").mockImplementation((event, listener) => {
    if (event === "change") listeners.push(listener);
    return { remove() {} };
  });
  await platform.signIn();
  const body = { data: { tran_id: "t1", url, deeplinks: "", deeplinks_payload } };
  // Both screens open a payment, so one answer has to serve twice.
  const answer = { status: 200, body, lasts: true } as const;
  platform.backend.inject("POST /payment-gateways/pay", answer);
  renderScreen("OnlinePaymentScreen", OnlinePaymentScreen, { orderId: 1 });
  await screen.findByTestId("page");
  // Only what lies above something can close.
  act(() => push("OnlinePaymentScreen", { orderId: 2 }));
  const page = (await screen.findByTestId("page")).props as WebViewProps;
  expect(page.onNavigate?.(`${url}/code`)).toBe(true);

  // The order matters: what closes the screen is a return from the background.
  for (const state of ["background", "active"] as const)
    act(() => listeners.forEach((listener) => listener(state)));
  expect(navigationRef.getRootState()?.routes).toHaveLength(open);
});
