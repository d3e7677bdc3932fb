/*
 * Runs `getServiceList`, `useServiceList` and `useServiceListApi` against a simulated backend. The
 * tests sign in, shape what the backend offers or make it fail, and then compare the resulting
 * menus, in places also the requests that arrived. Together they fix which entries are kept and in
 * what order, what a failure yields, and that a failed refresh leaves the earlier menu in place.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import services from "../../../backend/home/services";
import { withBackend } from "../../../jest/withBackend";
import { getServiceList } from "./getServiceList";
import { useServiceList } from "./useServiceList";
import { useServiceListApi } from "./useServiceListApi";

const platform = withBackend();
const place = { latitude: 11.55, longitude: 104.92 };

const entry = (ordering: number, fields: object) => ({
  ...platform.backend.state(services).services[0]!,
  ordering,
  ...fields,
});

/** Makes the platform offer these, and nothing else. */
function offer(modules: ReturnType<typeof entry>[], data: ReturnType<typeof entry>[] = []) {
  // Empties and refills the backend's own arrays in place, so that it serves the new entries
  // without being handed new lists.
  const state = platform.backend.state(services);
  state.modules.splice(0, Infinity, ...modules);
  state.services.splice(0, Infinity, ...data);
}

const asks = () =>
  platform.backend.received.filter(({ route }) => route === "GET /customer/service/list");

test("the menu holds the modules that lead somewhere and every active service, in order", async () => {
  await platform.signIn();
  offer(
    [
      entry(9, { id: 1, slug: "rides", base_url: undefined }),
      entry(1, { id: 2, slug: "quiz", base_url: "https://quiz" }),
      entry(2, { id: 3, slug: "unknown" }),
      entry(3, { id: 4, slug: "deals", spotlight: { id: 7 } }),
      entry(4, { id: 5, slug: "deals", spotlight: { id: 7, service_id: 1 } }),
    ],
    [
      entry(5, { id: 6, slug: "anything", is_active: undefined }),
      entry(6, { id: 7, is_active: false }),
      entry(7, { id: 8, is_active: null }),
      entry(8, { id: 9, is_active: "0" }),
    ],
  );
  const idsOf = (list: { id: unknown }[] = []) => list.map(({ id }) => id);
  // Module 3 has neither a known slug, a page nor a spotlight, and the spotlight of 4 lacks its
  // `service_id`, so both go. `buildMenu` drops only a strict `false`, so the null of 8 and the
  // "0" of 9 must have become `false` before it runs, while the absent flag of 6 passes. By
  // `ordering` 1, 4, 5 and 9 that leaves 2, 5, 6, 1.
  expect(idsOf((await getServiceList()).serviceMenuList)).toEqual([2, 5, 6, 1]);
  const all = await getServiceList(place, undefined, { includeInactive: true });
  expect(idsOf(all.serviceMenuList)).toEqual([2, 5, 6, 7, 8, 9, 1]);
  // The list must match in length too: two calls, two requests. The numbers of the place arrive as
  // strings.
  expect(asks()).toMatchObject([
    { query: {}, headers: { "app-version": "1.0.0", "x-switchable-layout": "true" } },
    { query: { latitude: "11.55", longitude: "104.92" }, headers: { device: "android" } },
  ]);

  const { result } = renderHook(useServiceList, { wrapper: Providers });
  // Module 2 was kept above only for its `base_url`, which this hook doesn't accept as a reason.
  await waitFor(() => expect(idsOf(result.current.data)).toEqual([5, 6, 1]));
});

test("a failed list is empty, and whoever wants to know is told", async () => {
  await platform.signIn();
  platform.backend.inject("GET /customer/service/list", { status: 500, lasts: true });
  const onError = jest.fn();
  expect(await getServiceList(place, onError)).toEqual({ serviceMenuList: [], layoutService: 1 });
  expect(onError).toHaveBeenCalledTimes(1);
});

test("screens wait for a place, and pulling to refresh ends even while the platform is away", async () => {
  await platform.signIn();
  const { result, rerender } = renderHook(useServiceListApi, {
    wrapper: Providers,
    initialProps: undefined as typeof place | undefined,
  });
  // Without coordinates the query is disabled, so these are the hook's own defaults and not an
  // answer.
  await waitFor(() =>
    expect(result.current).toMatchObject({ serviceMenuList: [], layoutService: 1 }),
  );
  platform.backend.state(services).layout = 2;
  rerender(place);
  await waitFor(() => expect(result.current.cloudService?.slug).toBe("cloud"));
  expect(result.current.layoutService).toBe(2);
  // Just one request, sent once the place was known: the first render asked nothing.
  expect(asks()).toHaveLength(1);

  const lift = platform.backend.inject("GET /customer/service/list", { status: 500, lasts: true });
  // The query retries for as long as the failure lasts, so this ends only because the reload stops
  // waiting after 4000 ms. The menu loaded before must still be there.
  await act(() => result.current.reloadServiceMenuList());
  expect(result.current.cloudService).toBeDefined();
  lift();
  offer([entry(1, { slug: "cloud", name: "New" })]);
  await act(() => result.current.reloadServiceMenuList());
  await waitFor(() => expect(result.current.serviceMenuList).toMatchObject([{ name: "New" }]));
});
