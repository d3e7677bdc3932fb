/*
 * Runs the store list and the goods list for guests as rendered hooks, with the device position
 * mocked and a test backend answering. A test changes the search or asks for more, waits until the
 * hook's state has settled, and then compares the queries which the backend received, in order.
 * That way both the number of requests and their content are checked.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { getCurrentLocation } from "@/core/utils/LocationUtils";
import { Providers } from "@/navigation/Providers";

import { withBackend } from "../../../../../jest/withBackend";
import { useExploreStoreListApi } from "./useExploreStoreListApi";
import { useStoreItemListApi } from "./useStoreItemListApi";

jest.mock("@/core/utils/LocationUtils");

const platform = withBackend();

const showStores = () =>
  renderHook(({ search }: { search: string }) => useExploreStoreListApi(1, search, 3), {
    wrapper: Providers,
    initialProps: { search: "" },
  });

/**
 * The queries in order of arrival. Values are compared as text because they have passed through a
 * URL.
 */
const asked = () => platform.backend.received.map(({ query }) => query);

test("the first stores are those in the middle of the city, later ones those nearby", async () => {
  jest.mocked(getCurrentLocation).mockResolvedValue({ latitude: 11.6, longitude: 104.8 });
  const { result, rerender } = showStores();
  await waitFor(() => expect(result.current.stores).toHaveLength(3));
  // A position that arrives doesn't load anything by itself, as it is no part of the query key.
  // The new search does, and its first page then carries 11.6 and 104.8.
  rerender({ search: "coffee & tea" });
  await waitFor(() => expect(result.current.stores).toEqual([]));
  expect(asked()).toMatchObject([
    { "filter[name]": "", per_page: "3", latitude: "11.562742461222625" },
    { "filter[name]": "coffee & tea", latitude: "11.6", longitude: "104.8" },
  ]);
});

test("reaching the end twice brings one page, and a failure keeps what is there", async () => {
  // The hook swallows this rejection and stays with the middle of the city.
  jest.mocked(getCurrentLocation).mockRejectedValue({ code: 1 });
  const { result, rerender } = showStores();
  await waitFor(() => expect(result.current.hasNext).toBe(true));
  // Both calls happen before the next render, so both still see a next page. The second joins the
  // running request: 3 + 3 stores, two requests.
  act(() => {
    result.current.loadMoreData();
    result.current.loadMoreData();
  });
  await waitFor(() => expect(result.current.stores).toHaveLength(6));
  expect(new Set(result.current.stores.map(({ store_id }) => store_id)).size).toBe(6);
  expect(asked()).toHaveLength(2);

  platform.backend.inject("GET /explore/store/1", { status: 500, body: { message: "Busy" } });
  rerender({ search: "noodle" });
  await waitFor(() => expect(result.current.errorMsg).toBe("Busy"));
  expect(result.current).toMatchObject({ loading: false, stores: { length: 6 } });
  act(() => result.current.clearErrorMsg());
  expect(result.current.errorMsg).toBeUndefined();
});

test("a store's goods come page by page, until there are no more", async () => {
  const { result } = renderHook(() => useStoreItemListApi(1, 1, 3), { wrapper: Providers });
  await waitFor(() => expect(result.current.hasNext).toBe(true));
  act(() => result.current.loadMoreData());
  await waitFor(() => expect(result.current.hasNext).toBe(false));
  // With no next page this sends nothing: 3 + 1 goods came in two requests.
  act(() => result.current.loadMoreData());
  expect(result.current.items).toHaveLength(4);
  expect(asked()).toMatchObject([{ company_id: "1" }, { company_id: "1", page: "2" }]);
});
