/*
 * Turns raw stores into records whose flags are read by readFlag and whose lists can be walked
 * without a check. The input stays unchanged, as each store and outlet is copied before its fields
 * are replaced.
 */
import { entriesOf, textsOf } from "@/core/api/answers";
import type { Outlet, StoreRecord, StoreService } from "@/core/store/records";
import { readFlag } from "@/core/utils/flags";

/**
 * It doesn't check the id; only readStores drops stores without one. A missing trelis_redirect
 * stays as it is, since there is no flag in it to read.
 */
export const readStore = (store: StoreRecord): StoreRecord => ({
  ...store,
  store_open: readFlag(store.store_open),
  // Only false takes the offer away.
  can_order_for_later: store.can_order_for_later === false ? false : undefined,
  is_free_delivery: readFlag(store.is_free_delivery),
  is_feature_special_offer: readFlag(store.is_feature_special_offer),
  is_favorite: readFlag(store.is_favorite),
  using_eticket: readFlag(store.using_eticket),
  is_wholesale: readFlag(store.is_wholesale),
  trelis_redirect: store.trelis_redirect && {
    ...store.trelis_redirect,
    force_redirect: readFlag(store.trelis_redirect.force_redirect),
  },
  services: entriesOf<StoreService>(store.services),
  branches: entriesOf<Outlet>(store.branches).map((outlet) => ({
    ...outlet,
    free_delivery: readFlag(outlet.free_delivery),
  })),
  categories: textsOf(store.categories),
  announcements: textsOf(store.announcements),
  filter_icons: textsOf(store.filter_icons),
});

/** Nobody could open a store without an id. */
export const readStores = (stores: StoreRecord[]) =>
  stores.filter(({ store_id }) => store_id != null).map(readStore);
