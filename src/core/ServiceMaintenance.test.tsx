import { act, renderHook, waitFor } from "@testing-library/react-native";

import { withBackend } from "../../jest/withBackend";
import ApiClient from "./api/ApiClient";
import { ServiceMaintenanceContextProvider, useAppMaintenanceMode } from "./ServiceMaintenance";

jest.useFakeTimers();
const platform = withBackend();

const probes = () => platform.backend.received.filter(({ route }) => route === "GET /contact");

/** Another request finds the server under maintenance, which it then stays until told otherwise. */
async function startMaintenance() {
  const { result } = renderHook(useAppMaintenanceMode, {
    wrapper: ServiceMaintenanceContextProvider,
  });
  act(() => result.current.retry()); // Nothing to look for yet.
  const end = platform.backend.inject("*", { status: 503, lasts: true });
  await act(() => expect(ApiClient.get("/api/v1/orders")).rejects.toMatchObject({ status: 503 }));
  expect(result.current.apiMaintenanceMode).toBe(true);
  return { result, end };
}

test("maintenance ends by itself when the server is back ten seconds later", async () => {
  const { result, end } = await startMaintenance();
  end();
  act(() => jest.advanceTimersByTime(9_999));
  expect(probes()).toHaveLength(0);
  act(() => jest.advanceTimersByTime(1));
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(false));
});

test("after a probe in vain, maintenance lasts until the person tries again", async () => {
  const { result, end } = await startMaintenance();
  act(() => jest.advanceTimersByTime(10_000));
  await waitFor(() => expect(probes()).toHaveLength(1));
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(probes()).toHaveLength(1);
  expect(result.current.apiMaintenanceMode).toBe(true);

  end();
  act(() => result.current.retry());
  await waitFor(() => expect(result.current.apiMaintenanceMode).toBe(false));
});
