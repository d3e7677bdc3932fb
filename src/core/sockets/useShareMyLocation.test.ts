/*
 * Runs the hook against a mocked location module and a test backend, and hands it positions
 * through the callback that it registered. Fake timers move the clock between positions, so the
 * requests that arrive show which ones got through the rate limit and to which drivers they went.
 */
import { renderHook, waitFor } from "@testing-library/react-native";

import { getAccessToken } from "@/core/api/ApiClient";
import { clearWatcherIdFallback, watchPositionFallback } from "@/platform/location";

import { withBackend } from "../../../jest/withBackend";
import { useShareMyLocation } from "./useShareMyLocation";

jest.useFakeTimers();
jest.mock("@/platform/location");

const platform = withBackend();

test("drivers get the position at most every 15 seconds", async () => {
  await platform.signIn();
  const token = await getAccessToken();
  jest.mocked(watchPositionFallback).mockReturnValue(5);

  const { rerender } = renderHook(useShareMyLocation, { initialProps: { channels: ["", null] } });
  expect(watchPositionFallback).not.toHaveBeenCalled();
  // Equal channels in a new array must not start a second watch.
  rerender({ channels: ["7", "", "8"] });
  rerender({ channels: ["7", "", "8"] });
  expect(watchPositionFallback).toHaveBeenCalledTimes(1);

  const [onPosition] = jest.mocked(watchPositionFallback).mock.calls[0]!;
  const move = (latitude: number, seconds: number) => {
    jest.advanceTimersByTime(seconds * 1000);
    onPosition({ coords: { latitude, longitude: 104.9, heading: 90 }, timestamp: latitude });
  };
  // Positions come 15, 16, 31 and 32 seconds after the watch began. Exactly 15 seconds is still
  // too soon, so only the second and fourth go out, each to both drivers.
  move(1, 15);
  move(2, 1);
  move(3, 15);
  move(4, 1);
  const { received } = platform.backend;
  await waitFor(() => expect(received).toHaveLength(4));
  const sent = (driver: number, latitude: number) => ({
    route: `POST /api/v2/location/${driver}/current`,
    headers: expect.objectContaining({ authorization: token }),
    body: { time: latitude, latitude, longitude: 104.9, heading: 90 },
  });
  expect(received).toEqual(
    expect.arrayContaining(
      [sent(7, 2), sent(8, 2), sent(7, 4), sent(8, 4)].map(expect.objectContaining),
    ),
  );

  rerender({ channels: [] });
  expect(clearWatcherIdFallback).toHaveBeenCalledWith(5);
});
