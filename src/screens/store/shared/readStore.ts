import { entriesOf } from "@/core/api/answers";
import type { Outlet, StoreRecord, StoreService } from "@/core/store/records";

/** A missing or broken list counts as empty, so that the store still shows. */
const textsOf = (list: string[] | null | undefined) =>
  Array.isArray(list) ? list.filter((text) => typeof text === "string") : [];

export const readStore = (store: StoreRecord): StoreRecord => ({
  ...store,
  store_open: store.store_open == null ? undefined : !!Number(store.store_open),
  services: entriesOf<StoreService>(store.services),
  branches: entriesOf<Outlet>(store.branches),
  categories: textsOf(store.categories),
  announcements: textsOf(store.announcements),
  filter_icons: textsOf(store.filter_icons),
});

/** Nobody could open a store without an id. */
export const readStores = (stores: StoreRecord[]) =>
  stores.filter(({ store_id }) => store_id != null).map(readStore);
