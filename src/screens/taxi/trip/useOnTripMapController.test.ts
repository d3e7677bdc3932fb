/*
 * Runs the hook against a fake map, with faked time, to check which camera call each taxi position
 * leads to and when a rest ends.
 */
import { renderHook } from "@testing-library/react-native";

import { useOnTripMapController } from "./useOnTripMapController";

jest.useFakeTimers();

test("the camera follows the taxi, and rests after a touch", () => {
  const map = { animateCamera: jest.fn(), fitToCoordinates: jest.fn() };
  const { result } = renderHook(() => useOnTripMapController({ current: map as never }));
  const { onDriverLocationChanged, delay } = result.current;
  const taxi = { latitude: 11.55, longitude: 104.92 };
  const far = { latitude: 11.57, longitude: 104.92 };

  onDriverLocationChanged(taxi);
  // The person's own zoom stays.
  expect(map.animateCamera).toHaveBeenLastCalledWith({ center: taxi }, expect.anything());
  // About 111 m lie between the two points, under the hook's limit of 200.
  onDriverLocationChanged(taxi, { latitude: 11.551, longitude: 104.92 });
  expect(map.animateCamera.mock.lastCall[0].center.latitude).toBeCloseTo(11.5505);
  expect(map.animateCamera.mock.lastCall[0].zoom).toBe(17.5);

  delay(7000);
  // The later call replaces the earlier rest, so it ends after 5000 ms and not after 7000.
  delay();
  jest.advanceTimersByTime(4999);
  onDriverLocationChanged(taxi, far);
  expect(map.fitToCoordinates).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  onDriverLocationChanged(taxi, far);
  expect(map.fitToCoordinates).toHaveBeenCalledWith([taxi, far], expect.anything());
});
