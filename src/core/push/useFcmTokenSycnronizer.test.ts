/*
 * Runs the hook against a test backend on fake timers, and reads from the received requests which
 * token was uploaded by whom. Time moves through `pass`, and a return to the app is played by
 * `comeBack`, which exists only once a mounted hook has begun to listen to the app's state.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { createElement, type PropsWithChildren } from "react";
import { AppState, type AppStateStatus } from "react-native";

import { StorageKeys } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import { push } from "@/platform/push";

import { withBackend } from "../../../jest/withBackend";
import { useFcmTokenSycnronizer } from "./useFcmTokenSycnronizer";

jest.useFakeTimers();
const platform = withBackend();
const minute = 60_000;
const day = 24 * 60 * minute;

const wrapper = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client: queryClient }, children);
const mount = () => renderHook(useFcmTokenSycnronizer, { wrapper });

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** The tokens that were uploaded, and by whom. */
const uploads = () =>
  platform.backend.received
    .filter(({ route }) => route === "POST /auth/token/renew")
    .map(({ token, body }) => [platform.backend.accounts.find(token)?.id, body]);

/**
 * Waits for the stored record as well as the request, since later mounts depend on it. While there
 * is none, parsing the empty text throws and `waitFor` tries again.
 */
const uploaded = (count: number) =>
  waitFor(async () => {
    expect(uploads()).toHaveLength(count);
    const record = await AsyncStorage.getItem(StorageKeys.FCM_TOKEN_SYNC);
    expect(JSON.parse(record ?? "")).toMatchObject({ user: uploads().at(-1)?.[0] });
  });

let comeBack: () => Promise<void>;

beforeEach(async () => {
  await AsyncStorage.removeItem(StorageKeys.FCM_TOKEN_SYNC);
  Object.assign(Notification, { permission: "granted" });
  AppState.currentState = "active";
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    const change = listener as (state: AppStateStatus) => void;
    comeBack = () => {
      // The app must leave before it can return, so both changes are told, and `pass(0)` lets the
      // work they start go on.
      change("background");
      change("active");
      return pass(0);
    };
    return { remove() {} };
  });
});

test("the push token is uploaded once in two days, and at once for another person", async () => {
  const device_token = await push.getToken();
  const [sophea, dara] = platform.backend.accounts.all;
  await platform.signIn(sophea);
  const first = mount();
  await pass(4_999);
  expect(uploads()).toEqual([]);
  // The upload waits five seconds after mounting: nothing at 4,999 ms, one request at 5,000.
  await pass(1);
  await uploaded(1);
  first.unmount();

  // The same person mounts again within two days. The list at the end has only one upload of
  // theirs, so this adds none.
  const second = mount();
  await pass(5_000);
  second.unmount();

  await platform.signIn(dara);
  mount();
  await pass(5_000);
  await uploaded(2);
  // Stops a minute short of two days after the last upload.
  await pass(2 * day - minute);
  await comeBack();
  await pass(minute);
  await comeBack(); // Too soon after the last time.
  await pass(10 * minute);
  await comeBack();
  await uploaded(3);
  expect(uploads()).toEqual([
    [sophea?.id, { device_token }],
    [dara?.id, { device_token }],
    [dara?.id, { device_token }],
  ]);
});

test("a new push token is uploaded whatever the permission, with three more tries", async () => {
  Object.assign(Notification, { permission: "denied" });
  const follow = jest.spyOn(push, "onTokenChange");
  await platform.signIn();
  mount();
  await pass(5_000);
  // Every upload fails with a 500 until `end` is called.
  const end = platform.backend.inject("POST /auth/token/renew", { status: 500, lasts: true });
  // Calls the listener that the hook gave to `onTokenChange`, as if the push service had issued a
  // new token.
  follow.mock.lastCall?.[0]("new-token");
  for (const attempt of [1, 2, 3]) {
    await waitFor(() => expect(uploads()).toHaveLength(attempt));
    // The backend recovers after the third failure, so the try that follows 30 seconds later, the
    // fourth in all, succeeds.
    if (attempt === 3) end();
    await pass(30_000);
  }
  await uploaded(4);
  // The new token comes first in the list, so the five seconds after mounting uploaded nothing
  // without permission.
  expect(uploads()[0]?.[1]).toEqual({ device_token: "new-token" });
});
