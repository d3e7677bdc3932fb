/*
 * Drives useQuerySuggestLocation against a test backend whose answers can be made to fail or be
 * held back. The number of received requests shows whether a point was answered from the held area
 * or by a new question.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";

import { queryClient } from "@/core/queryClient";

import { place } from "../../../../../backend/world";
import { withBackend } from "../../../../../jest/withBackend";
import { useQuerySuggestLocation } from "./useQuerySuggestLocation";

const platform = withBackend();
const route = "GET /customer/taxi/suggest/location";
const requests = () => platform.backend.received.filter((one) => one.route === route).length;

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const show = () =>
  renderHook(() => useQuerySuggestLocation({ locationType: "pickUp" }), { wrapper }).result;
const market = place("Central Market");
const home = place("Independence Monument");

test("a point inside a service area moves to its nearest stop, with one question for the area", async () => {
  const hook = show();
  const snap = (point: object) => act(() => hook.current.onMutateInsideGeofence(point));
  // This first question fills the cache with the market's area; the southern point lies in the
  // same ring, so its stop is worked out locally and the count stays at 1.
  const north = await snap({ ...market, latitude: market.latitude + 0.0005 });
  expect(north?.nearestLocation!.latitude).toBeGreaterThan(market.latitude + 0.0005);
  const south = await snap({ ...market, latitude: String(market.latitude - 0.0005) });
  expect(south?.nearestLocation!.latitude).toBeLessThan(market.latitude);
  expect(requests()).toBe(1);
  // Such a point is turned down before any request: the next count of 2 comes from the market and
  // home alone.
  expect(await snap({ latitude: 0, longitude: 104 })).toBeUndefined();

  expect((await snap(home))?.nearestLocation).toBeUndefined();
  expect(requests()).toBe(2);
  platform.backend.inject(route, { status: 500 });
  expect(await snap(market)).toEqual({});
});

test("a late answer never replaces that for a newer point", async () => {
  let answer = () => {};
  platform.backend.inject(route, { until: new Promise<void>((done) => (answer = done)) });
  const hook = show();
  await act(async () => {
    const late = hook.current.onMutateInsideGeofence(home);
    // The first question must have reached the backend before the second is asked, or the held
    // answer could go to the market instead.
    while (!requests()) await new Promise((done) => setTimeout(done, 5));
    const latest = hook.current.onMutateInsideGeofence(market);
    expect((await latest)?.nearestLocation).toBeDefined();
    answer();
    expect(await late).toBeUndefined();
  });
  const area = () => hook.current.data?.polygonCoords?.name;
  await waitFor(() => expect(area()).toBe("Central Market"));
});
