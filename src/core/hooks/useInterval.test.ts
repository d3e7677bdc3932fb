/*
 * Swaps the callback and the enabled flag of an interval under a fake clock, and counts which
 * callback is called.
 */
import { act, renderHook } from "@testing-library/react-native";

import { useInterval } from "./useInterval";

jest.useFakeTimers();

test("an interval calls the latest callback, while it is enabled", () => {
  const [first, latest] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = renderHook(
    ({ callback, enabled }: { callback: () => void; enabled: boolean }) =>
      useInterval(callback, 100, enabled),
    { initialProps: { callback: first, enabled: false } },
  );
  act(() => jest.advanceTimersByTime(500));
  rerender({ callback: first, enabled: true });
  act(() => jest.advanceTimersByTime(50));
  rerender({ callback: latest, enabled: true });
  // The clock started with `enabled`, so 50 + 150 ms make two ticks of 100 ms, both after the swap
  // to `latest`.
  act(() => jest.advanceTimersByTime(150));
  unmount();
  act(() => jest.advanceTimersByTime(500));
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(2);
});
