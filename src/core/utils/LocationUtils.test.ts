/*
 * Tests positions, route decoding, distances, address text and the handover to Google Maps, with
 * the platform's location request mocked and `Linking` spied on. The remembered fix lives in the
 * module and outlasts a single call, so the steps of the position test depend on their order:
 * failures first, while nothing is remembered, then a success, then the fix growing old.
 */
import { Linking } from "react-native";

import { getCurrentLocationFallback, type PositionError } from "@/platform/location";

import {
  decodeForDirections,
  decodeForDirectionV2,
  distanceInMeters,
  formatDisplayAddress,
  getCurrentLocation,
  startNavigateUsingGoogleMap,
} from "./LocationUtils";

jest.mock("@/platform/location", () => ({ getCurrentLocationFallback: jest.fn() }));
const request = jest.mocked(getCurrentLocationFallback);

const fix = { latitude: 11.5, longitude: 104.9 };
const refusal: PositionError = { code: 1, message: "no", permission_denied: true };
const succeed = () =>
  request.mockImplementation(async (onPosition) => onPosition({ coords: fix, timestamp: 0 }));
const fail = (error: PositionError) =>
  request.mockImplementation(async (_, onError) => onError(error));

test("a position is tried for once more, then remembered for ten minutes", async () => {
  // Fake timers hold the clock still, so the expiry can be checked to the millisecond.
  jest.useFakeTimers();
  fail({ code: 3, message: "late" });
  await expect(getCurrentLocation()).rejects.toMatchObject({ code: 3 });
  expect(request).toHaveBeenCalledTimes(2);
  await expect(getCurrentLocation({ retry: 0 })).rejects.toMatchObject({ code: 3 });
  // Two requests came from the default single retry; with `retry: 0` just one more is made.
  expect(request).toHaveBeenCalledTimes(3);

  succeed();
  await expect(getCurrentLocation({ options: { timeout: 5000 } })).resolves.toBe(fix);
  // The caller's timeout replaces the default, and the other defaults stay.
  expect(request.mock.lastCall?.[2]).toEqual({
    timeout: 5000,
    enableHighAccuracy: true,
    maximumAge: 120_000,
  });

  fail(refusal);
  // At exactly 600,000 ms the fix still stands in for the refusal; one millisecond later the error
  // comes through.
  jest.setSystemTime(Date.now() + 600_000);
  await expect(getCurrentLocation()).resolves.toBe(fix);
  jest.setSystemTime(Date.now() + 1);
  await expect(getCurrentLocation()).rejects.toBe(refusal);
});

test("encoded routes are read at both precisions", () => {
  const published = [
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ];
  expect(decodeForDirections("_p~iF~ps|U_ulLnnqC_mqNvxq`@")).toEqual(published);
  expect(decodeForDirections("")).toEqual([]);

  const shape = "_izlhA~rlgdF_{geC~ywl@";
  const points = [
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
  ];
  expect(decodeForDirectionV2(shape)).toEqual(points);
  // Several shapes are joined one after the other, and a point that occurs in both is kept twice.
  expect(decodeForDirectionV2([shape, shape])).toEqual([...points, ...points]);
  expect(decodeForDirectionV2()).toEqual([]);
});

test("distance and display text", () => {
  // A thousandth of a degree of latitude is about 111.2 metres.
  expect(distanceInMeters(fix, { latitude: 11.501, longitude: 104.9 })).toBeCloseTo(111.2, 0);
  expect(formatDisplayAddress({ building_no: ".", landmark: "Gate 2", address: "St. 51" })).toBe(
    "Gate 2, St. 51",
  );
  expect(formatDisplayAddress({ building_no: "", landmark: null })).toBe("");
});

test("navigation opens Google Maps, or says what failed", async () => {
  // A plain `false` doesn't stop the navigation; only a rejected check does, as the last step
  // shows.
  jest.spyOn(Linking, "canOpenURL").mockResolvedValue(false);
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  await startNavigateUsingGoogleMap({ lat: 11.5, lng: 104.9 }, []);
  expect(open.mock.lastCall?.[0]).toMatch(/&destination=11.5,104.9$/);
  await startNavigateUsingGoogleMap("1,2", [fix, fix]);
  expect(open.mock.lastCall?.[0]).toMatch(/&destination=1,2&waypoints=11.5,104.9\|11.5,104.9$/);

  open.mockRejectedValue(new Error("no app"));
  await expect(startNavigateUsingGoogleMap("1,2")).rejects.toMatch("Failed to use");
  jest.spyOn(Linking, "canOpenURL").mockRejectedValue(new Error());
  await expect(startNavigateUsingGoogleMap("1,2")).rejects.toMatch("not available");
});
