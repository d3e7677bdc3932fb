/*
 * Checks that a wait resolves while its screen is there, and stays pending for good once it has
 * gone.
 */
import { act, renderHook } from "@testing-library/react-native";

import { useDelay } from "./useDelay";

jest.useFakeTimers();

test("what waits for a pause goes on after it, but not once the screen is gone", async () => {
  const { result, unmount } = renderHook(useDelay);
  const [first, second] = [jest.fn(), jest.fn()];
  void result.current(300).then(first);
  void result.current(700).then(second);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(first).toHaveBeenCalledTimes(1);
  unmount();
  // Two waits are open now, the earlier one with 400 ms left and this one with 100; the 1000 ms
  // below outlast both.
  void result.current(100).then(second);
  await jest.advanceTimersByTimeAsync(1000);
  expect(second).not.toHaveBeenCalled();
});
