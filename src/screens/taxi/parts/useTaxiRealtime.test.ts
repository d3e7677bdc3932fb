/*
 * Runs the hook against a test backend and feeds it the same ride events by push message and by
 * socket. It starts without a channel, where push alone delivers, then joins "ride" and checks
 * that repeats are dropped, and finally that unmounting leaves the channel.
 */
import { renderHook, waitFor } from "@testing-library/react-native";

import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";

import { withBackend } from "../../../../jest/withBackend";
import { useTaxiRealtime } from "./useTaxiRealtime";

const platform = withBackend();

test("each event of a ride is heard once, by socket or by push message", async () => {
  await platform.signIn();
  const { notifications } = platform.backend;
  const onEvent = jest.fn();
  const push = (message: unknown) =>
    deviceEvents.emit(DeviceEvent.FCM, { data: { message } } as never);
  const { rerender, unmount } = renderHook(
    (channel: string | undefined) => useTaxiRealtime(channel, onEvent),
    { initialProps: undefined as string | undefined },
  );
  const accepted = { event: "Accepted", notification_id: 1 };
  push(JSON.stringify(accepted)); // The channel isn't known yet.
  push("no JSON");
  push(undefined);
  expect(onEvent.mock.calls).toEqual([[accepted]]);

  rerender("ride");
  await waitFor(() => expect(notifications.members("ride").size).toBe(1));
  // None of these reaches the listener: the first three hold no event object, and the last repeats
  // notification 1, already heard by push. The declined event with id "2" is thus the second call.
  for (const frame of ["PONG", { message: "text" }, {}, { message: accepted }])
    notifications.send("ride", frame);
  const declined = { event: "TaxiDeclinedEvent", notification_id: "2" };
  notifications.send("ride", { message: declined });
  await waitFor(() => expect(onEvent).toHaveBeenCalledTimes(2));
  expect(onEvent).toHaveBeenLastCalledWith(declined);
  unmount();
  await waitFor(() => expect(notifications.members("ride").size).toBe(0));
});
