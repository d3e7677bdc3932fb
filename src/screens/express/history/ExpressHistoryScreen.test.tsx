/*
 * Checks that the history shows a delivery's new status after coming back from the tracking
 * screen.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";

import parcels from "../../../../backend/express/express";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import ExpressHistoryScreen from "./ExpressHistoryScreen";

const platform = withBackend();

test("a delivery that has arrived while it was followed says so on the way back", async () => {
  await platform.signIn();
  renderScreen("ExpressHistoryScreen", ExpressHistoryScreen, undefined);
  fireEvent.press(await screen.findByText("Delivering"));
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe("ExpressOrderTrackingScreen"),
  );
  // The status is changed directly in the backend's state while the tracking screen is in front.
  // The old badge can therefore only disappear if the history is read again on return.
  const { deliveries } = platform.backend.state(parcels);
  for (const one of deliveries) if (one.status === "delivering") one.status = "Finished";
  act(() => navigationRef.goBack());
  await waitFor(() => expect(screen.queryByText("Delivering")).toBeNull());
});
