/*
 * Fills the app's cart for a test from the local platform's own data. A store and its menu are
 * read from the backend's state, shaped into the records that the cart's actions take, and
 * dispatched to the shared AppStore: first the items, then the delivery method, then the address.
 * Nothing is emptied beforehand, so a second call adds to what the cart holds.
 */
import { AppStore } from "@/core/store";
import {
  addItemToCard,
  type DeliveryMethod,
  setDeliveryAddress,
  setDeliveryMethod,
} from "@/core/store/CartActions";
import type { CloudGroup, StoreRecord } from "@/core/store/records";

import type { Backend } from "../backend/Backend";
import menus from "../backend/stores/menus";
import storeCatalogue from "../backend/stores/stores";
import { priceOf } from "../backend/stores/toOptions";

interface Wishes {
  storeId?: number;
  /** How many different items. */
  count?: number;
  /** Of each. */
  quantity?: number;
  /** For people over 18. */
  isRestricted?: boolean;
  method?: DeliveryMethod;
  /** Beside the things of its other stores. */
  cloud?: CloudGroup;
  hasAddress?: boolean;
}

/** Puts things of a store into the cart, as its menu would, and chooses the first saved address. */
export function fillCart(
  backend: Backend,
  {
    storeId = 1,
    count = 1,
    quantity = 2,
    isRestricted = false,
    method,
    cloud,
    hasAddress = true,
  }: Wishes = {},
) {
  // Stores are found by position: storeId 1 reads stores[0], so ids must count up from 1 in the
  // catalogue's order.
  const { company_name, store_open, store_open_at, service_id, prepare_time } = {
    store_open_at: "Opens tomorrow",
    ...backend.state(storeCatalogue).stores[storeId - 1]!,
  };
  const store: StoreRecord = { store_id: storeId, company_name, store_open, prepare_time };
  if (!store_open) store.store_open_at = store_open_at;
  // Only items that can be ordered without choosing options, and without limits or a stock count.
  // If fewer fit than count asks for, fewer are added, without an error.
  const items = backend
    .state(menus)
    .menuOf(storeId)
    .items.filter((item) => priceOf(item, []) !== undefined && !item.min && !item.max)
    .filter((item) => !!item.isRestricted === isRestricted && item.stock === undefined)
    .slice(0, count);
  for (const { id, name_en, name_kh, price } of items)
    AppStore.dispatch(
      addItemToCard({
        cloud,
        store,
        serviceId: service_id,
        item: { id, name_en, name_kh, price },
        quantity,
      }),
    );
  AppStore.dispatch(setDeliveryMethod(method));
  if (hasAddress)
    AppStore.dispatch(
      setDeliveryAddress({
        user_addr_id: 1,
        latitude: 11.5506,
        longitude: 104.9245,
        address: "Home",
      }),
    );
  return { store, serviceId: service_id, items };
}
