/*
 * Runs the settings hook under the app's providers against a pretend backend, to show which source
 * it hands over: the server's answer for one service and person, or the single copy on the device.
 * The cases change, break or silence the server through `platform.backend`, then wait for the
 * hook's data and loading flags. Timers are fake, so growing stale or asking again takes no real
 * time.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import settings from "../../../backend/home/settings";
import { withBackend } from "../../../jest/withBackend";
import { useAppSettingApi } from "./useAppSettingApi";

jest.useFakeTimers();
const platform = withBackend();

// A copy left by one test would answer a `cacheOnly` hook in the next.
beforeEach(() => AsyncStorage.clear());

const show = (options: Parameters<typeof useAppSettingApi>[0]) =>
  renderHook(useAppSettingApi, { wrapper: Providers, initialProps: options }).result;

test("the stored copy answers when it may, and otherwise the server", async () => {
  const onSuccess = jest.fn();
  // Storage is empty, so the stored query yields null, and that enables the request in spite of
  // `cacheOnly`.
  const first = show({ service_id: 3, cacheOnly: true, onSuccess });
  await waitFor(() => expect(first.current.data?.discontinuing_app).toBe(false));
  expect(platform.backend.received).toMatchObject([{ query: { service_id: "3" } }]);
  expect(onSuccess).toHaveBeenCalledTimes(1);

  platform.backend.state(settings).settings.discontinuing_app = true;
  // Service 4 gets the copy that service 3's answer left, since the server would say true by now.
  const stored = show({ service_id: 4, cacheOnly: true });
  await waitFor(() => expect(stored.current.data?.discontinuing_app).toBe(false));
  const fresh = show({ service_id: 5 });
  await waitFor(() => expect(fresh.current.data?.discontinuing_app).toBe(true));
});

test("the copy of another service's settings doesn't take the place of the app's own", async () => {
  const own = show({});
  await waitFor(() => expect(own.current.data?.delivery_method).toEqual({ pickup: true }));
  const shops = show({ service_id: 4 });
  await waitFor(() => expect(shops.current.data?.delivery_method).toEqual({ pickup: false }));

  await act(() => jest.advanceTimersByTimeAsync(15_000));
  // The copy now holds service 4's settings, but this hook shares its key with `own`, and a cached
  // answer goes before the copy even while the query is disabled.
  const search = show({ cacheOnly: true });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([own, search].map(({ current }) => current.data?.delivery_method)).toEqual([
    { pickup: true },
    { pickup: true },
  ]);
});

test("after a failure the server is asked again, for which no screen waits", async () => {
  const lift = platform.backend.inject("GET /settings/app", { status: 500, lasts: true });
  const shown = show({ service_id: 6 });
  await waitFor(() => expect(shown.current?.isLoading).toBe(true));
  await waitFor(() => expect(shown.current.isLoading).toBe(false));
  expect(shown.current.data).toBeUndefined();

  // `isFetched` stays true after the failure, which keeps `isLoading` false during this new
  // attempt.
  await waitFor(() => expect(shown.current.isFetching).toBe(true));
  expect(shown.current.isLoading).toBe(false);
  lift();
  await waitFor(() => expect(shown.current.data).toBeDefined());
});

test("while the server is silent, the app is as it was the last time", async () => {
  await AsyncStorage.setItem("@appSettings", '{"discontinuing_app":false}');
  platform.backend.inject("GET /settings/app", { until: new Promise(() => {}) });
  const shown = show({ service_id: 7 });
  await waitFor(() => expect(shown.current?.data).toEqual({ discontinuing_app: false }));
  // The request is still under way; the stored copy alone ends the loading.
  expect(shown.current).toMatchObject({ isLoading: false, answer: undefined });
});

test("a switch counts as off in whichever way the server writes that", async () => {
  // The string "0" is truthy in JavaScript, so handing it on unchanged would turn a switch on.
  const data = {
    discontinuing_app: "0",
    delivery_method: { pickup: 1 },
    wallet: { topup: "1", transfer: "0" },
    agreement: { consent: 0 },
  };
  platform.backend.inject("GET /settings/app", { status: 200, body: { data } });
  const shown = show({ service_id: 8 });
  await waitFor(() =>
    expect(shown.current?.answer).toMatchObject({
      discontinuing_app: false,
      delivery_method: { pickup: true },
      wallet: { topup: true, transfer: false },
      agreement: { consent: false },
    }),
  );
});
