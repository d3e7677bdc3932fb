/*
 * Runs the maintenance provider against a simulated backend and a fake clock. A query that meets a
 * 503 switches the mode on; the tests then move time, end the fault or act as the person, and
 * watch the mode and the requests the backend received. Requests to `/contact` are the provider's
 * own probes, which tells them apart from what screens ask.
 */
import { useQuery } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { AppState } from "react-native";

import { withBackend } from "../../jest/withBackend";
import { getCountryCode } from "./api/PhonePrefixApi";
import { queryClient } from "./queryClient";
import { ServiceMaintenanceContextProvider, useAppMaintenanceMode } from "./ServiceMaintenance";

jest.useFakeTimers();
const platform = withBackend();

const probes = () => platform.backend.received.filter(({ route }) => route === "GET /contact");

/** What a screen shows finds the server, or only that part of it, away until told otherwise. */
async function startMaintenance(route = "*") {
  const { result } = renderHook(useAppMaintenanceMode, {
    wrapper: ServiceMaintenanceContextProvider,
  });
  // Outside maintenance `retry` must send nothing; a request here would show up in the probe
  // counts below.
  act(() => result.current.retry()); // Nothing to look for yet.
  const end = platform.backend.inject(route, { status: 503, lasts: true });
  // Without retries the first 503 settles the query as failed, and the request counts stay exact.
  const query = { queryKey: [route], queryFn: () => getCountryCode(), retry: false };
  const { result: shown } = renderHook(() => useQuery(query, queryClient));
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(true));
  return { result, shown, end };
}

test("maintenance ends by itself when the server is back ten seconds later, and screens fill", async () => {
  const { result, shown, end } = await startMaintenance();
  end();
  // One millisecond short of the probe's delay; the next step completes the ten seconds.
  act(() => jest.advanceTimersByTime(9_999));
  expect(probes()).toHaveLength(0);
  act(() => jest.advanceTimersByTime(1));
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(false));
  // The failed query gets its data without a new render asking for it: the successful probe has
  // unanswered queries asked again.
  await waitFor(() => expect(shown.current.data).toBeDefined());
});

test("a part of the server that stays away doesn't keep the rest of the app closed", async () => {
  const { result } = await startMaintenance("GET /phone/prefix");
  const asked = () =>
    platform.backend.received.filter(({ route }) => route === "GET /phone/prefix").length;
  act(() => jest.advanceTimersByTime(10_000));
  // The first request began the maintenance; the second follows the successful probe, and its 503
  // brings the mode back.
  await waitFor(() => expect(asked()).toBe(2));
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(true));

  // This probe succeeds too, but only ten seconds after the last refill. Refills are at least a
  // minute apart, so no third request can switch the mode on again.
  act(() => jest.advanceTimersByTime(10_000));
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(false));
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect([asked(), result.current.apiMaintenanceMode]).toEqual([2, false]);
});

test.each(["tries again", "comes back"])(
  "after a probe in vain, it lasts until the person %s",
  async (how) => {
    // Has to be in place before the provider is rendered, to catch the listeners it registers.
    const listen = jest.spyOn(AppState, "addEventListener");
    const { result, end } = await startMaintenance();
    act(() => jest.advanceTimersByTime(10_000));
    await waitFor(() => expect(probes()).toHaveLength(1));
    // The failed probe leaves the mode as it was, so the effect that sets the timer doesn't run
    // again.
    await act(async () => jest.advanceTimersByTime(60_000));
    expect(probes()).toHaveLength(1);
    expect(result.current.apiMaintenanceMode).toBe(true);

    end();
    act(() => {
      if (how === "tries again") return result.current.retry();
      // A return is the app going to the background and then becoming active, told to every
      // listener caught.
      for (const state of ["background", "active"] as const)
        listen.mock.calls.forEach(([, listener]) => listener(state));
    });
    await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(false));
  },
);
