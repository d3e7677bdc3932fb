/*
 * Checks the two lists that guests see, by rendering the hooks within the app's providers and
 * reading which queries reached the test backend. The first test changes the search after the
 * device's position is known; the second signs in and then pages through a store's goods. Both
 * compare the requests in order.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { getCurrentLocation } from "@/core/utils/LocationUtils";
import { Providers } from "@/navigation/Providers";

import { withBackend } from "../../../../jest/withBackend";
import { useExploreStoreListApi } from "./useExploreStoreListApi";
import { useStoreItemListApi } from "./useStoreItemListApi";

jest.mock("@/core/utils/LocationUtils");

const platform = withBackend();
/**
 * A function, so that each call reads what has been received up to then.
 */
const asked = () => platform.backend.received.map(({ query }) => query);

test("the first stores are those in the middle of the city, later ones those nearby", async () => {
  jest.mocked(getCurrentLocation).mockResolvedValue({ latitude: 11.6, longitude: 104.8 });
  const { result, rerender } = renderHook(
    ({ search }: { search: string }) => useExploreStoreListApi(1, search, 3),
    { wrapper: Providers, initialProps: { search: "" } },
  );
  await waitFor(() => expect(result.current.entries).toHaveLength(3));
  // A new search is a new query key, so this loads a list of its own, now with the device's
  // position.
  rerender({ search: "coffee & tea" });
  await waitFor(() => expect(result.current.entries).toEqual([]));
  // Arrays must agree in length here, so a third request, such as one for the changed position
  // alone, would fail the test.
  expect(asked()).toMatchObject([
    { "filter[name]": "", per_page: "3", latitude: "11.562742461222625" },
    { "filter[name]": "coffee & tea", latitude: "11.6", longitude: "104.8" },
  ]);
});

test("a store's goods come page by page, without the person's token", async () => {
  // With somebody signed in, the missing tokens below come from asking as a guest.
  await platform.signIn();
  const { result } = renderHook(() => useStoreItemListApi(1, 1, 3), { wrapper: Providers });
  await waitFor(() => expect(result.current.hasMore).toBe(true));
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.entries).toHaveLength(6));
  expect(asked()).toMatchObject([{ company_id: "1" }, { company_id: "1", page: "2" }]);
  expect(platform.backend.received.map(({ token }) => token || "")).toEqual(["", ""]);
});
