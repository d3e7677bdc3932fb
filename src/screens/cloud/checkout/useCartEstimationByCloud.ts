/*
 * Turns the cart of a Cloud into one estimate request with an order part for each store, and keeps
 * its price up to date through useEstimate. The request joins the cart, the address and the
 * caller's choices; the free items are worked out store by store. Both checkout steps can ask,
 * told apart by fetchKey, which changes how an untaken offer is sent and whether the estimate
 * starts empty.
 */
import { formatWireTime } from "@/core/i18n/dates";
import type { CartState } from "@/core/store/cart";
import type { DeliveryLocation } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { type EstimateOptions, useEstimate } from "@/screens/checkout/shared/price/useEstimate";
import { convertCartItemsToCheckoutItems } from "@/screens/store/shared/cart/cartPrices";
import { idsOf, useCart } from "@/screens/store/shared/cart/useCart";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";
import type { EstimateChoices } from "@/screens/store/shared/StoreOrderApi";

import { type CloudEstimation, readCloudEstimation } from "../parts/cloudEstimation";
import {
  type CloudEstimateRequest,
  CloudGroupApi,
  type CloudOrderPart,
} from "../parts/CloudGroupApi";

/** Free items by the store that gives them. */
export type FreeItemsByStore = Record<Id, Pick<FreeItemPromotion, "item">[]>;

interface Choices extends EstimateChoices {
  /**
   * Coordinates without a user_addr_id are enough for a price, but not for going on to the
   * payment.
   */
  address?: DeliveryLocation;
  /** Which step asks. */
  fetchKey: "checkout" | "checkout-payment";
  /** What the person took, and what was offered. */
  freeItems?: FreeItemsByStore;
  tempFreeItems?: FreeItemsByStore;
}

/**
 * A store with an empty list still counts as an entry: { 49: [] } is an answer, {} is none.
 */
const isEmpty = (items?: FreeItemsByStore) => !items || !Object.keys(items).length;

/** Of one store's order. Nothing leaves the choice to the server; an empty list declines. */
export function takenFreeItems(
  storeId: Id,
  { fetchKey, freeItems, tempFreeItems }: Pick<Choices, "fetchKey" | "freeItems" | "tempFreeItems">,
): Id[] | undefined {
  if (isEmpty(freeItems) || isEmpty(tempFreeItems)) return undefined;
  const taken = freeItems?.[storeId]?.map(({ item }) => item.id) ?? [];
  if (taken.length) return taken;
  // Stores from which something was taken. With offers from stores 1 and 2 and something taken
  // only from 1, there is 1 taker against 2 offers: at the payment store 2 sends [], at the
  // checkout undefined.
  const takers = Object.values(freeItems!).filter(({ length }) => length).length;
  const isDeclined =
    fetchKey === "checkout-payment" && takers !== Object.keys(tempFreeItems!).length;
  return isDeclined ? [] : undefined;
}

/** Each store's part of the cart, as estimates and orders send it. */
export const cloudOrders = (cart: CartState, takenOf: (storeId: Id) => Id[] | undefined) =>
  idsOf(cart).map((id): CloudOrderPart => {
    const { store, serviceId, items } = cart.stores[id]!;
    return {
      company_id: store.store_id,
      service_id: serviceId,
      items: convertCartItemsToCheckoutItems(items),
      taken_free_items: takenOf(store.store_id),
    };
  });

/** What the lines of a Cloud's stores cost together. */
export function useCartEstimationByCloud(
  { address, fetchKey, freeItems, tempFreeItems, ...choices }: Choices,
  options: EstimateOptions<CloudEstimation> = {},
) {
  const { cart, storeIds } = useCart();
  const entries = storeIds.map((id) => cart.stores[id]!);
  const hasPlace = !!pointOf(address);
  const body: CloudEstimateRequest = {
    ...choices,
    delivery_address_id: address?.user_addr_id,
    latitude: address?.latitude,
    longitude: address?.longitude,
    group_id: cart.cloud?.id,
    service_id: cart.cloudServiceId,
    scheduled_at: cart.deliveryTime ? formatWireTime(cart.deliveryTime) : undefined,
    orders: cloudOrders(cart, (id) => takenFreeItems(id, { fetchKey, freeItems, tempFreeItems })),
  };

  // enabled comes after the spread options, so a caller can switch the estimate off but can't
  // force one without a Cloud, stores or a place.
  const { isCurrent, ...estimate } = useEstimate({
    name: "estimate-cloud-order",
    body,
    ask: async (signal) => readCloudEstimation((await CloudGroupApi.estimate(body, signal)).data),
    retries: 3,
    retryDelay: 3000,
    startsEmpty: fetchKey === "checkout",
    ...options,
    enabled: !!cart.cloud && entries.length > 0 && hasPlace && options.enabled !== false,
  });

  // isCurrent is kept out of the result and only feeds canProceedToPay. An HTTP error blocks the
  // way on just while there is a place to ask for.
  return {
    ...estimate,
    itemCount: entries.reduce((sum, { quantity }) => sum + quantity, 0),
    canProceedToPay:
      isCurrent && !(estimate.errors.http && hasPlace) && address?.user_addr_id !== undefined,
  };
}
