/*
 * Runs the update checker against the simulated backend, under fake timers. It first waits for the
 * download report of the initial check, then moves the clock between the background and active
 * states and counts the requests for the latest update.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { AppState } from "react-native";

import { withBackend } from "@/../jest/withBackend";

import updateService from "../../../backend/home/updates";
import { Providers } from "../Providers";
import { useRelvoChecker } from "./useRelvoChecker";

jest.useFakeTimers();
const platform = withBackend();

const hour = 3_600_000;

test("updates are looked for at the start, and after more than three hours away", async () => {
  const listen = jest.spyOn(AppState, "addEventListener");
  const service = platform.backend.state(updateService);
  // There must be an update before the hook mounts, or its first check would find nothing to
  // download.
  platform.backend.actions.get("Publish an update")!();
  const checks = () =>
    platform.backend.received.filter(({ route }) => route.endsWith("/latest")).length;

  renderHook(useRelvoChecker, { wrapper: Providers });
  const { deploymentId } = service.latest!.metadata;
  await waitFor(() =>
    expect(service.reports).toEqual([
      { event: "downloaded", app_id: "zorvik", deployment_id: deploymentId },
    ]),
  );

  const leaveFor = (time: number) =>
    act(async () => {
      // Calls each listener registered so far, as the system would on a change of state.
      const tell = (state: "background" | "active") =>
        listen.mock.calls.forEach(([, listener]) => listener(state));
      tell("background");
      jest.setSystemTime(Date.now() + time);
      tell("active");
    });
  await leaveFor(2 * hour);
  await leaveFor(2 * hour);
  // Four hours have passed since the check, but each absence lasted two: leaving sets the mark
  // anew.
  expect(checks()).toBe(1);
  await leaveFor(4 * hour);
  await waitFor(() => expect(checks()).toBe(2));
});
