/*
 * Checks the hooks for app state, intervals and push messages by playing the outside world by
 * hand: a captured listener stands for the system, a fake clock for time and an emitted event for
 * a push message. Each test also checks when the hook must stay silent or let go of its
 * subscription.
 */
import { act, renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

import { DeviceEvent, deviceEvents } from "@/core/DeviceEvent";

import { useAppStateChange } from "./useAppStateChange";
import { useFirebaseMessagingListener } from "./useFirebaseMessagingListener";
import { useInterval } from "./useInterval";

jest.useFakeTimers();

// Each row holds the states that the app goes through, starting from "active", and the callbacks
// expected in order. In the second row "inactive" tells nothing, "background" tells "left" and
// "active" tells "back".
test.each<[AppStateStatus[], string[]]>([
  [
    ["background", "active"],
    ["left", "back"],
  ],
  [
    ["inactive", "background", "active"],
    ["left", "back"],
  ],
  // A payment sheet of the system only interrupts the app.
  [["inactive", "active"], ["back"]],
  [["active"], []],
])("the app becomes %j", (states, expected) => {
  const told: string[] = [];
  // Does nothing until the hook subscribes; from then on it is the hook's own listener.
  let change: (state: AppStateStatus) => void = () => {};
  const remove = jest.fn();
  // The hook takes this as the state before the first change. Were it "background", the last row
  // would count as a return.
  AppState.currentState = "active";
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove };
  });
  const { unmount } = renderHook(() =>
    useAppStateChange({
      onResumeFromBackground: () => void told.push("back"),
      onAppBackground: () => void told.push("left"),
    }),
  );
  states.forEach((state) => change(state));
  expect(told).toEqual(expected);
  unmount();
  expect(remove).toHaveBeenCalled();
});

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
  // A new callback must not restart the timer. It has run for 50 ms here, so the next 150 ms bring
  // ticks at 100 and 200, both for `latest`; a restarted timer would tick only once.
  rerender({ callback: latest, enabled: true });
  act(() => jest.advanceTimersByTime(150));
  unmount();
  act(() => jest.advanceTimersByTime(500));
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(2);
});

test("push messages reach those who listen", () => {
  const onMessage = jest.fn();
  const { rerender } = renderHook(
    ({ enabled }: { enabled: boolean }) => useFirebaseMessagingListener({ onMessage, enabled }),
    { initialProps: { enabled: true } },
  );
  const message = { data: { event: "TaxiPaid" } };
  act(() => deviceEvents.emit(DeviceEvent.FCM, message));
  // The same message is sent again once listening is off, so the single recorded call proves that
  // the second one was not delivered.
  rerender({ enabled: false });
  act(() => deviceEvents.emit(DeviceEvent.FCM, message));
  expect(onMessage.mock.calls).toEqual([[message]]);
});
