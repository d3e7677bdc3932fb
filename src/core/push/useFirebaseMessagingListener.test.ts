/*
 * Checks that the hook hands over a message emitted while it is enabled and none after it is
 * disabled.
 */
import { act, renderHook } from "@testing-library/react-native";

import { DeviceEvent, deviceEvents } from "./DeviceEvent";
import { useFirebaseMessagingListener } from "./useFirebaseMessagingListener";

jest.useFakeTimers();

test("push messages reach those who listen", () => {
  const onMessage = jest.fn();
  const { rerender } = renderHook(
    ({ enabled }: { enabled: boolean }) => useFirebaseMessagingListener({ onMessage, enabled }),
    { initialProps: { enabled: true } },
  );
  const message = { data: { event: "TaxiPaid" } };
  act(() => deviceEvents.emit(DeviceEvent.FCM, message));
  rerender({ enabled: false });
  act(() => deviceEvents.emit(DeviceEvent.FCM, message));
  // The outer list holds the calls, the inner one their arguments: one call from the first emit,
  // none from the second.
  expect(onMessage.mock.calls).toEqual([[message]]);
});
