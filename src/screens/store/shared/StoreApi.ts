/*
 * Builds the addresses of the catalogue, asks for them and turns the answers into records that the
 * screens can use. Most lists take the same path: conditions become pairs, `withPairs` adds them
 * to an address, `getList` fetches the body, and a reader converts the rows while the rest of the
 * body, such as its links, is kept. Since a link is an address like any other, first and next
 * pages share the same helpers.
 */
import { entriesOf, listBody, listOf, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { type Place, query, segment, toPairs, withPairs } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import type {
  BusinessHours,
  FeaturedBrandsBody,
  FilterChoice,
  ItemListBody,
  ItemOptions,
  MenuCategory,
  ReviewListBody,
  Spotlight,
  SpotlightBody,
  StoreListBody,
} from "./catalogueRecords";
import {
  favoritePairs,
  type FeatureFilter,
  featurePairs,
  type ListOptions,
  spotlightPairs,
} from "./listPairs";
import { readItems, readOptions } from "./readItem";
import { readStore, readStores } from "./readStore";
import {
  buildItemQueryParams,
  buildStoreQueryParams,
  type ItemQuery,
  type StoreQuery,
} from "./storeQueries";

/** The stores that sell under a service, or under all. */
const storesOf = (serviceId?: Id) =>
  `/api/v1/customer/store${serviceId === undefined ? "" : `/${segment(serviceId)}`}`;
/**
 * Items have a root of their own, outside `/customer`. Without an id this is `/api/v1/store/item`,
 * with 5 it is `/api/v1/store/item/5`; only undefined means all, so an id of 0 is still added.
 */
const itemsOf = (serviceId?: Id) =>
  `/api/v1/store/item${serviceId === undefined ? "" : `/${segment(serviceId)}`}`;

/**
 * `Body` lets a caller keep the type of what its answer holds beside `data`.
 */
const getList = async <Body extends ApiEnvelope<object[]>>(address: string, signal?: AbortSignal) =>
  listBody(await request.get<Body>(address, { signal }));

/**
 * Only `data` is replaced by the read stores; the other fields pass through, and the next page
 * depends on the links among them.
 */
async function getStoreList<Body extends StoreListBody>(address: string, signal?: AbortSignal) {
  const body = await getList<Body>(address, signal);
  return { ...body, data: readStores(body.data) };
}

/**
 * `address` is either a path made here or a `links.next`; the conditions are added to both.
 */
const getStores = (address: string, stores: StoreQuery, signal?: AbortSignal) =>
  getStoreList(withPairs(address, buildStoreQueryParams(stores)), signal);

/**
 * A spotlight can mix stores and items in one list, so each row is read by its own kind.
 */
async function getSpotlight(address: string, signal?: AbortSignal): Promise<SpotlightBody> {
  const body = await getList<SpotlightBody>(address, signal);
  // The presence of the key decides, not its value: a row whose `price` is null is still an item.
  // Rows are read one at a time, as lists of one, and flattened again, which keeps the server's
  // order.
  const readRow = (row: StoreRecord | ItemRecord): (StoreRecord | ItemRecord)[] =>
    "price" in row ? readItems([row]) : readStores([row]);
  return { ...body, data: body.data.flatMap(readRow) };
}

/**
 * Serves the first page and, under the names `findItemsByLink` and `globalSearchItemsNextpage`,
 * the later ones, which pass their link as `address`. Beside the rows, the delivery fees and
 * promotions are read too.
 */
async function getItems(address: string, items: ItemQuery, signal?: AbortSignal) {
  const path = withPairs(address, buildItemQueryParams(items));
  const body = await getList<ItemListBody>(path, signal);
  return {
    ...body,
    data: readItems(body.data),
    delivery_fee: entriesOf(body.delivery_fee),
    promotion: entriesOf(body.promotion),
  };
}

/**
 * The catalogue of stores. A next page is asked for at the `links.next` of the one before it, with
 * the same conditions once more: the server's links don't hold them all.
 */
export const StoreApi = {
  // Makes the same request as `findByBranchId`; the brand is told by the query alone.
  find: (serviceId: Id, stores: StoreQuery, signal?: AbortSignal) =>
    getStores(storesOf(serviceId), stores, signal),
  /** The stores of one brand, by the query's `branch_id`. */
  findByBranchId: (serviceId: Id, stores: StoreQuery, signal?: AbortSignal) =>
    getStores(storesOf(serviceId), stores, signal),
  globalSearch: (stores: StoreQuery, signal?: AbortSignal) => getStores(storesOf(), stores, signal),
  globalSearchNextPage: (nextUrl: string, stores: StoreQuery, signal?: AbortSignal) =>
    getStores(nextUrl, stores, signal),

  findItems: (serviceId: Id, items: ItemQuery, signal?: AbortSignal) =>
    getItems(itemsOf(serviceId), items, signal),
  findItemsByLink: getItems,
  globalSearchItems: (items: ItemQuery, signal?: AbortSignal) => getItems(itemsOf(), items, signal),
  globalSearchItemsNextpage: getItems,
  /** What can be chosen with an item, at its `item_option_url`. */
  itemOptionsByLink: async (url: string, signal?: AbortSignal) =>
    readOptions(
      recordOf<ItemOptions>((await request.get<ApiEnvelope<unknown>>(url, { signal })).data),
    ),
  // The service is optional: without it the address carries no `service_id`.
  getStoreCategoryList: (storeId: Id, serviceId?: Id, signal?: AbortSignal) =>
    getList<ApiEnvelope<MenuCategory[]>>(
      withPairs(`/api/v1/store/category/${segment(storeId)}`, toPairs(["service_id", serviceId])),
      signal,
    ),

  getStoreDetail: async (
    { storeId, serviceId, longitude, latitude }: Place & { storeId: Id; serviceId?: Id },
    signal?: AbortSignal,
  ) => {
    // Unknown values are sent empty instead of being left out.
    const pairs = {
      service_id: serviceId ?? "",
      longitude: longitude ?? "",
      latitude: latitude ?? "",
    };
    // Store 3 of service 1 without a place ends in `/detail/3` with service_id=1 and both
    // coordinates empty. A coordinate of 0 counts as known, because `??` replaces just null and
    // undefined.
    const path = `/api/v1/customer/store/detail/${segment(storeId)}${query(pairs)}`;
    const { data } = await request.get<ApiEnvelope<unknown>>(path, { signal });
    return readStore(recordOf<StoreRecord>(data));
  },

  getFilterParams: async (serviceId: Id, signal?: AbortSignal) =>
    listOf<FilterChoice>(
      await request.get("/api/v1/customer/company/filters", {
        query: { service_id: serviceId },
        signal,
      }),
    ),

  getFavoriteStores: (serviceId: Id, options: ListOptions = {}, signal?: AbortSignal) =>
    getStoreList(
      withPairs(`/api/v1/customer/store/favorite/${segment(serviceId)}`, favoritePairs(options)),
      signal,
    ),
  // The options go along with the link again, as the delivery method decides which favourites are
  // listed.
  getFavoriteStoresLinks: (link: string, options: ListOptions = {}, signal?: AbortSignal) =>
    getStoreList(withPairs(link, favoritePairs(options)), signal),
  /** `isFavorite` is what the store shall be. */
  toggleFavorite: ({
    storeId,
    isFavorite,
    deliveryMethod,
  }: {
    storeId: Id;
    isFavorite: boolean;
    /**
     * A favourite belongs to one method: a store kept for pickup isn't thereby one for delivery.
     */
    deliveryMethod?: string;
  }) =>
    request.post(`/api/v1/customer/favorite/store${isFavorite ? "" : "/remove"}`, {
      store_id: storeId,
      deliveryMethod,
    }),

  // Lists the spotlights themselves; what one of them holds comes from `getSpotLightDetail`.
  getSpotlightStore: (
    serviceId: Id | undefined,
    { isFeatured, perPage, ...options }: ListOptions & { isFeatured?: boolean } = {},
    signal?: AbortSignal,
  ) => {
    const path = `/api/v1/customer/spotlight${serviceId ? `/${segment(serviceId)}` : ""}`;
    // The page size is called `per_pages` here, not `per_page` as in the queries of stores and
    // items. `isFeatured` is sent as 1 when true.
    const pairs = toPairs(
      ["filter[delivery_method]", options.deliveryMethod],
      ["per_pages", perPage],
      ["is_feature", isFeatured && 1],
      ["latitude", options.latitude],
      ["longitude", options.longitude],
    );
    return getList<ApiEnvelope<Spotlight[]>>(withPairs(path, pairs), signal);
  },
  // Here the service goes into the pairs, while the path names the spotlight.
  getSpotLightDetail: (
    spotlightId: Id,
    serviceId: Id | undefined,
    options: ListOptions = {},
    signal?: AbortSignal,
  ) =>
    getSpotlight(
      withPairs(
        `/api/v1/customer/spotlight/detail/${segment(spotlightId)}`,
        spotlightPairs(serviceId, options),
      ),
      signal,
    ),
  getSpotLightDetailByLink: (
    link: string,
    serviceId: Id | undefined,
    options: ListOptions = {},
    signal?: AbortSignal,
  ) => getSpotlight(withPairs(link, spotlightPairs(serviceId, options)), signal),

  /** The brands that a service's home shows. */
  getFeaturedStores: (filter: FeatureFilter, signal?: AbortSignal) =>
    getStoreList<FeaturedBrandsBody>(
      withPairs(
        `/api/v1/customer/store/feature/option/${segment(filter.serviceId)}`,
        featurePairs(filter),
      ),
      signal,
    ),
  /** `feature` names a group of stores, such as "new". */
  getStoresFeatured: (filter: FeatureFilter & { feature: string }, signal?: AbortSignal) =>
    getStoreList(
      withPairs(
        `/api/v1/customer/store/feature/${segment(filter.feature)}/${segment(filter.serviceId)}`,
        featurePairs(filter),
      ),
      signal,
    ),

  getBusinessHors: async (storeId: Id, signal?: AbortSignal) =>
    recordOf<BusinessHours>(
      (
        await request.get<ApiEnvelope<unknown>>(
          `/api/v1/customer/store/info/business/hour/${segment(storeId)}`,
          { signal },
        )
      ).data,
    ),
  // Reviews are returned as `listBody` gives them, with no reader of their own.
  getStoreRatings: (storeId: Id, signal?: AbortSignal) =>
    getList<ReviewListBody>(`/api/v1/customer/store/info/review/${segment(storeId)}`, signal),
  // The first page has no conditions, so the link is used as it stands.
  getStoreRatingsByLink: (link: string, signal?: AbortSignal) =>
    getList<ReviewListBody>(link, signal),
};
