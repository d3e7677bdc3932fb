/*
 * Drives the consent screen inside the real navigator and providers, against a fake backend. A
 * test opens the screen with an agreement, reports its page as loaded by hand, since the WebView
 * is a stub, and presses buttons by their names. What counts is then read from outside: the bodies
 * that reached `POST /agreement`, the links handed to `Linking`, and whether the screen is still
 * the current page.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Linking } from "react-native";

import { withBackend } from "@/../jest/withBackend";
import type { Agreement } from "@/core/api/SettingsApi";
import { currentPage, openAbove } from "@/core/navigation";
import { InAppNotificationContext } from "@/core/push/InAppNotifications";
import { dispatch } from "@/core/store";
import { APP_LOCALE_CHANGED, setLoadingState } from "@/core/store/application";
import { quickState } from "@/core/store/quickState";
import type { WebView } from "@/platform/WebView";

import { AppNavigator } from "../AppNavigator";
import { Providers } from "../Providers";

// A bare element stands in for the browser. It loads nothing by itself, so the tests read its
// props and call `onLoad`, `onError` and `onNavigate` themselves.
jest.mock("@/platform/WebView", () => ({ WebView: "WebView" }));
// Screens other than the tested one render nothing. The `require` stays inside the factory because
// jest lifts this call above the imports.
jest.mock("../toComponent", () => ({
  toComponent: (name: string) =>
    name === "ConsentTermsScreen" ? require("./ConsentTermsScreen").default : () => null,
}));

const platform = withBackend();

const displayNotification = jest.fn();
const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
const request: Agreement = {
  consent: false,
  consent_type: "data_sharing",
  page_id: 60,
  redirect_url: "trelis://welcome",
};

/**
 * Lays `data` over the base request, so a test names just what differs: `{ redirect_url: null }`
 * takes the link away and keeps page 60.
 */
const ask = (data: Agreement, utm_source?: string) =>
  act(async () => openAbove("ConsentTermsScreen", { data: { ...request, ...data }, utm_source }));

const webView = () => screen.UNSAFE_getByType("WebView" as never);
const page = async () => {
  await waitFor(webView);
  return webView().props as ComponentProps<typeof WebView>;
};
/**
 * The buttons come with the first load, so a test that wants to press one calls this before.
 */
const load = async () => {
  const { onLoad } = await page();
  act(() => onLoad!());
};
const hasButton = (name: string) => !!screen.queryByRole("button", { name });
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole("button", { name })));
const answers = () =>
  platform.backend.received
    .filter(({ route }) => route === "POST /agreement")
    .map(({ body }) => body);
const isOpen = () => currentPage() === "ConsentTermsScreen";

beforeEach(async () => {
  openURL.mockClear();
  dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  dispatch(setLoadingState(false));
  render(
    <Providers>
      <InAppNotificationContext value={{ displayNotification, dismissMessage() {} }}>
        <AppNavigator />
      </InAppNotificationContext>
    </Providers>,
  );
  await act(async () => {}); // The stored theme is read first.
});

// An accepted request closes the screen only if it has a `redirect_url`; with `null` the answer is
// sent and the screen stays. Where consent was given before, the button just opens the link: no
// action is expected, hence no request at all, and the screen stays open.
test.each<[Agreement, button: string, action: string | undefined, opens: boolean, stays: boolean]>([
  [{}, "Yes, I Accept", "accept", true, false],
  [{ redirect_url: null }, "Yes, I Accept", "accept", false, true],
  [{}, "No, Decline", "decline", false, false],
  [{ step: "step_2" }, "Accept Offers", "accept", true, false],
  [{ step: "step_2" }, "Decline Offers", "decline", false, false],
  [{ step: "step_3" }, "ACCEPT NOW", "accept", true, false],
  [{ consent: true }, "Open Trelis App", undefined, true, true],
  [{ consent: true }, "Close", "dismiss", false, false],
])("%j: %s", async (data, button, action, opens, stays) => {
  await ask(data);
  await load();
  await press(button);
  const { consent_type } = request;
  // The controller passes no `device_uuid`; it is added on the way to the backend.
  const answer = { action, consent_type, device_uuid: "test-phone" };
  await waitFor(() => expect(answers()).toEqual(action ? [answer] : []));
  await waitFor(() => expect(isOpen()).toBe(stays));
  expect(openURL.mock.calls).toEqual(opens ? [["trelis://welcome"]] : []);
  expect(quickState.getState().back_from_consent).toBe(true);
});

test("a page that fails can be tried again, and the answers wait for it to load", async () => {
  platform.backend.inject("GET /pages/detail/60", { status: 500 });
  await ask({});
  await waitFor(() => expect(hasButton("Retry")).toBe(true));
  await press("Retry");
  const { onError, onNavigate } = await page();
  // The first failure was the request for the page, this one is the browser's own. Both have to
  // lead to a Retry button.
  act(() => onError!({ status: 502 }));
  await press("Retry");

  expect(onNavigate!("https://zorvik.example/redirected")).toBe(true);
  expect(hasButton("Yes, I Accept")).toBe(false);
  await load();
  expect(hasButton("Yes, I Accept")).toBe(true);
  // The props are read anew here, as the `onNavigate` from before the load still holds
  // `isPageLoaded` as false and would go on answering true.
  expect((await page()).onNavigate!("https://zorvik.example/privacy")).toBe(false);
  expect(openURL.mock.calls).toEqual([["https://zorvik.example/privacy"]]);
});

test("who wants to close the account is asked once more", async () => {
  await ask({ step: "step_3" });
  await load();
  expect(hasButton("Decline and terminate Zorvik account")).toBe(false);
  await press("Close");
  await ask({ step: "step_3", allow_terminate: true }, "inbox");
  await load();
  await press("Decline and terminate Zorvik account");
  // Going back must send nothing: the list at the end has exactly two entries, the dismissal of
  // the first screen and one decline.
  await press("No, go back");
  await press("Decline and terminate Zorvik account");
  await press("Yes, I'm sure");
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(answers()).toMatchObject([
    { action: "dismiss" },
    { action: "decline", utm_source: "inbox" },
  ]);
});

test("a failed answer is told, and the open screen takes over a new request", async () => {
  await ask({ redirect_url: null, deeplink: "first" });
  await load();
  platform.backend.inject("POST /agreement", { status: 422, body: { message: "Try later" } });
  await press("Yes, I Accept");
  await waitFor(() =>
    expect(displayNotification).toHaveBeenCalledWith({ title: "", body: "Try later" }),
  );

  // The deeplink is still "first", so the screen keeps its old request and the buttons of step 2
  // don't appear.
  await ask({ step: "step_2", deeplink: "first" });
  expect(hasButton("Accept Offers")).toBe(false);
  const firstPage = webView();
  // A changed deeplink makes the screen take the request over. The buttons are there without
  // another load, while navigation is allowed again until the new page has loaded, and the new key
  // has mounted another WebView.
  await ask({ step: "step_2", deeplink: "second" });
  expect(hasButton("Accept Offers")).toBe(true);
  expect((await page()).onNavigate!("https://zorvik.example/next")).toBe(true);
  expect(webView() === firstPage).toBe(false);
});
