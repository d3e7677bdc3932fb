/*
 * Checks both directions of the store API: which addresses and parameters it sends, and how it
 * turns answers into records. The query builders are called directly; the other tests go through a
 * backend that records the requests and can be given prepared answers. Those that expect a token
 * or work with the person's favourites sign in first.
 */
import { BannerApi } from "@/components/banners/BannerApi";

import { withBackend } from "../../../../jest/withBackend";
import { StoreApi as Api } from "./StoreApi";
import { buildItemQueryParams, buildStoreQueryParams } from "./storeQueries";

const platform = withBackend();

test("stores are asked for by what is set, in the server's order", () => {
  // Covers the special cases at once: a longitude of 0 and a free delivery of 0 are left out, 5 is
  // sent as 1, and pickup becomes a second `filter[delivery_method]` beside the first.
  const stores = buildStoreQueryParams({
    deliveryMethod: "delivery",
    latitude: 11.5,
    longitude: 0,
    page: 2,
    perPage: 10,
    sort: "-rating",
    filter: {
      name: "Café & ភីហ្សា",
      cuisineIds: [3, 12],
      isFreeDelivery: 0,
      isFriendly: 5,
      isAcceptPickup: 1,
    },
  });
  expect(stores).toEqual([
    "filter[delivery_method]=delivery",
    "latitude=11.5",
    "page=2",
    "per_page=10",
    "sort=-rating",
    `filter[name]=${encodeURIComponent("Café & ភីហ្សា")}`,
    "filter[cuisine_id]=3,12",
    "filter[is_friendly]=1",
    "filter[delivery_method]=pickup",
  ]);
  // No cuisines means no pair at all, not one with an empty value.
  expect(buildStoreQueryParams({ filter: { cuisineIds: [] } })).toEqual([]);
  // A location with a latitude alone adds nothing to the query of items.
  const items = { perPage: 10, page: 1, location: { latitude: 11.5 }, deliveryMethod: "pickup" };
  expect(buildItemQueryParams(items)).toEqual([
    "per_page=10",
    "page=1",
    "filter[delivery_method]=pickup",
  ]);
});

// Each row holds a name, a call, the route it must reach and its complete query. The last one
// shows that a slash within an id is encoded, so the id stays one segment of the path.
test.each<[string, () => Promise<unknown>, string, object]>([
  ["all items", () => Api.globalSearchItems({}), "GET /store/item", {}],
  [
    "banners",
    () => BannerApi.banners({}),
    "GET /customer/banner/list",
    { "filter[delivery_method]": "delivery" },
  ],
  ["all spotlights", () => Api.getSpotlightStore(undefined), "GET /customer/spotlight", {}],
  [
    "a service's spotlights",
    () => Api.getSpotlightStore(5, { perPage: 4, isFeatured: true }),
    "GET /customer/spotlight/5",
    { per_pages: "4", is_feature: "1" },
  ],
  [
    "a store without a place",
    () => Api.getStoreDetail({ storeId: 3, serviceId: 1 }),
    "GET /customer/store/detail/3",
    { service_id: "1", longitude: "", latitude: "" },
  ],
  ["an id from a link", () => Api.find("../me", {}), "GET /customer/store/..%2Fme", {}],
])("asks for %s", async (_, ask, route, query) => {
  await platform.signIn();
  // Only the request matters here, so a refused answer doesn't fail the test.
  await ask().catch(() => {});
  expect(platform.backend.received.at(-1)).toMatchObject({ route, token: expect.any(String) });
  // Compared as a whole: a parameter too many fails as well.
  expect(platform.backend.received.at(-1)?.query).toEqual(query);
});

test("each page is asked for with the conditions of the first", async () => {
  await platform.signIn();
  const stores = { deliveryMethod: "delivery", filter: { name: "coffee" } };
  const first = await Api.globalSearch(stores);
  const second = await Api.globalSearchNextPage(first.links!.next!, stores);
  const names = [...first.data, ...second.data].map(({ company_name }) => company_name);
  // A store that came on both pages would make the set smaller than the list.
  expect(new Set(names).size).toBe(names.length);
  for (const name of names) expect(name).toContain("Coffee");
});

test("a favourite belongs to a method, and the heart tells what the store shall be", async () => {
  await platform.signIn();
  const idsOf = async (deliveryMethod: string) =>
    (await Api.getFavoriteStores(1, { deliveryMethod })).data.map(({ store_id }) => store_id);
  await Api.toggleFavorite({ storeId: 3, isFavorite: true, deliveryMethod: "pickup" });
  expect(await idsOf("pickup")).toContain(3);
  expect(await idsOf("delivery")).not.toContain(3);
  await Api.toggleFavorite({ storeId: 3, isFavorite: false, deliveryMethod: "pickup" });
  expect(await idsOf("pickup")).not.toContain(3);
});

test("flags are read whatever they are written as", async () => {
  // As a string "0" is truthy in JavaScript, so an unread flag would count as set.
  const flags = { is_favorite: "0", is_free_delivery: 0, using_eticket: "1", store_open: true };
  platform.backend.inject("GET /customer/store/detail/1", {
    status: 200,
    body: { data: { store_id: 1, ...flags, can_order_for_later: 0 } },
  });
  const store = await Api.getStoreDetail({ storeId: 1 });
  expect(store).toMatchObject({
    is_favorite: false,
    is_free_delivery: false,
    using_eticket: true,
    store_open: true,
  });
  // A flag that the server doesn't send stays unknown instead of becoming false.
  expect(store.is_feature_special_offer).toBeUndefined();
  const galleries = [{ image: "rice.jpg", has_video: "0" }];
  platform.backend.inject("GET /store/item/1", {
    status: 200,
    body: { data: [{ id: 5, price: "2.50", is_showcase: "0", galleries }] },
  });
  expect((await Api.findItems(1, {})).data).toMatchObject([
    { price: 2.5, is_showcase: false, galleries: [{ has_video: false }] },
  ]);
  // Only false takes the offer to order for later away.
  expect(store.can_order_for_later).not.toBe(false);
});
