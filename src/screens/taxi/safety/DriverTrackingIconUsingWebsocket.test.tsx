/*
 * Sends places over a fake tracking channel and checks which point reaches the marker, and how
 * often `onMove` is called.
 */
import { act, render, waitFor } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import { withBackend } from "../../../../jest/withBackend";
import { DriverTrackingIconUsingWebsocket } from "./DriverTrackingIconUsingWebsocket";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with `mock`.
 */
const mockDraw = jest.fn();
jest.mock("@/components/map/DriverMarker", () => ({
  DriverMarker({ point }: { point?: object }) {
    mockDraw(point);
    return null;
  },
}));

const platform = withBackend();

test("a driver stays at the last place that was told", async () => {
  await platform.signIn();
  const { channels } = platform.backend;
  const onMove = jest.fn();
  render(<DriverTrackingIconUsingWebsocket channel="car" onMove={onMove} />, {
    wrapper: Providers,
  });
  // A message sent before the component has joined the channel would reach nobody.
  await waitFor(() => expect(channels.members("car").size).toBe(1));

  const place = { latitude: 11.55, longitude: 104.92, bearing: 0 };
  // Bearing 0 is expected to win over heading 90, so zero counts as a real direction.
  channels.send("car", { ...place, heading: 90 });
  await waitFor(() => expect(mockDraw).toHaveBeenLastCalledWith(place));
  for (const latitude of [0, undefined])
    await act(async () => {
      channels.send("car", { ...place, latitude, bearing: 45 });
      // Nothing should change here, so there is no event to wait for; the pause gives a wrong
      // update time to show.
      await new Promise((resolve) => setTimeout(resolve, 100));
    });
  expect(mockDraw).toHaveBeenLastCalledWith(place);
  expect(onMove).toHaveBeenCalledTimes(1);
});
