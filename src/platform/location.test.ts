/*
 * Checks getCurrentLocationFallback() against a mocked expo-location, in two cases: a permission
 * that is refused twice, and a position that comes after the timeout. The mocks stand for the
 * phone, so each test sets what the permission calls and the position call answer.
 */
import * as Location from "expo-location";

import { getCurrentLocationFallback, type Position } from "./location";

jest.mock("expo-location", () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(async () => null),
  getCurrentPositionAsync: jest.fn(),
}));
const phone = jest.mocked(Location);
const granted = { granted: true } as Location.LocationPermissionResponse;
const denied = { granted: false } as Location.LocationPermissionResponse;
const fix = { coords: { latitude: 11.5, longitude: 104.9 }, timestamp: 0 } as Position;

/**
 * Both callbacks resolve the promise, so an error comes back as a value to compare and doesn't
 * reject.
 */
const locate = (timeout = 3000) =>
  new Promise((resolve) => void getCurrentLocationFallback(resolve, resolve, { timeout }));

test("the permission is asked for when it is missing, and a retry doesn't ask again", async () => {
  phone.getForegroundPermissionsAsync.mockResolvedValue(denied);
  phone.requestForegroundPermissionsAsync.mockResolvedValue(denied);
  expect(await locate()).toMatchObject({ code: 1, permission_denied: true });
  expect(await locate()).toMatchObject({ code: 1, permission_denied: true });
  expect(phone.requestForegroundPermissionsAsync).toHaveBeenCalledTimes(1);
  // Without the permission the phone's position must not even be asked for.
  expect(phone.getCurrentPositionAsync).not.toHaveBeenCalled();
});

test("a phone that finds nothing in time is given up, and its late answer ignored", async () => {
  jest.useFakeTimers();
  phone.getForegroundPermissionsAsync.mockResolvedValue(granted);
  // Holds the resolver, so that the test decides when the phone answers. The promise sets it at
  // once, before it is used below.
  let find: (found: Location.LocationObject) => void;
  phone.getCurrentPositionAsync.mockReturnValue(new Promise((resolve) => (find = resolve)));
  const onPosition = jest.fn();
  const onError = jest.fn();
  await getCurrentLocationFallback(onPosition, onError, { timeout: 3000 });
  // Exactly the timeout passes, so the error has to be there before the position is let through.
  await jest.advanceTimersByTimeAsync(3000);
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ code: 3 }));
  find!(fix as Location.LocationObject);
  // Gives the late answer time to do its work, or the check below could pass too early.
  await jest.runAllTimersAsync();
  expect(onPosition).not.toHaveBeenCalled();
});
