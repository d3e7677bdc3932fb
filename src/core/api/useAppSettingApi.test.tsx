import { renderHook, waitFor } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import settings from "../../../backend/features/settings";
import { withBackend } from "../../../jest/withBackend";
import { useAppSettingApi } from "./useAppSettingApi";

const platform = withBackend();

const show = (options: Parameters<typeof useAppSettingApi>[0]) =>
  renderHook(useAppSettingApi, { wrapper: Providers, initialProps: options }).result;

test("the stored copy answers when it may, and otherwise the server", async () => {
  const onSuccess = jest.fn();
  const first = show({ service_id: 3, cacheOnly: true, onSuccess });
  await waitFor(() => expect(first.current.data?.discontinuing_app).toBe(false));
  expect(platform.backend.received).toMatchObject([{ query: { service_id: "3" } }]);
  expect(onSuccess).toHaveBeenCalledTimes(1);

  platform.backend.state(settings).settings.discontinuing_app = true;
  const stored = show({ service_id: 4, cacheOnly: true });
  await waitFor(() => expect(stored.current.data?.discontinuing_app).toBe(false));
  const fresh = show({ service_id: 5 });
  await waitFor(() => expect(fresh.current.data?.discontinuing_app).toBe(true));
});
