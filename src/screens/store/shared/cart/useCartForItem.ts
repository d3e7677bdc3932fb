import type { CartState } from "@/core/store/cart";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { CloudGroup, ItemRecord, StoreRecord } from "@/core/store/records";
import { type Id, sameId } from "@/core/utils/sameId";

import { idsOf, useCart } from "./useCart";

interface Question {
  cloud?: CloudGroup;
  store: Pick<StoreRecord, "store_id">;
  item: ItemRecord;
  /** One line of the item, where a line is looked at. */
  variantId?: string;
  deliveryMethod?: DeliveryMethod;
  serviceId: Id;
}

/** Zero or absent stands for no limit. */
const isBelow = (quantity: number, limit: number | null | undefined) => !limit || quantity < limit;

/** Whether the store has another one, and lets one person have it. */
export const canAddOne = ({ enabled_stock, stock, max_order }: ItemRecord, quantity: number) =>
  (!enabled_stock || quantity < (stock ?? 0)) && isBelow(quantity, max_order);

/** How an item stands in the cart, and what adding it would clash with. */
export function lookInCart(
  cart: CartState,
  { cloud, store, item, variantId, deliveryMethod = "delivery", serviceId }: Question,
) {
  const storeIds = idsOf(cart);
  const entry = cart.stores[store.store_id];
  const cartItem = entry?.items[item.id];
  const variant = variantId === undefined ? undefined : cartItem?.variant[variantId];
  const quantity = (variant ?? cartItem)?.quantity ?? 0;
  const sameCloud = sameId(cart.cloud?.id, cloud?.id);

  return {
    cart,
    cartItem,
    variant,
    quantity,
    storeIds,
    sameCloud,
    hasAddOn: !!item.item_option_url,
    canIncrement: canAddOne(item, quantity),
    conflict: {
      /** The cart's other stores would go. */
      store: !sameCloud && storeIds.length > 0 && !entry,
      cloud: !!cloud && !!cart.cloud && !sameCloud && storeIds.length > 0,
      /** The Cloud's other stores would go, as this one is ordered from by itself. */
      leavesCloud: !cloud && !!cart.cloud && storeIds.length > 1,
      /** What this store already has in the cart was sold under another service. */
      service: !!entry && !sameId(entry.serviceId, serviceId),
      deliveryMethod: !!cart.deliveryMethod && cart.deliveryMethod !== deliveryMethod,
    },
  };
}

/** The same for screens, which follow the cart. */
export const useCartForItem = (question: Question) => lookInCart(useCart().cart, question);
