/*
 * Builds an estimate request from one store's cart lines and the choices made at checkout, and
 * hands it to `useEstimate`, which asks again whenever the body changes. Two questions are kept
 * apart: whether enough is known to ask for a price, and whether that price may be paid. The
 * second can depend on the first, since the answer may say that an unsaved place will do.
 */
import { formatWireTime } from "@/core/i18n/dates";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { DeliveryLocation, StoreRecord } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { convertCartItemsToCheckoutItems } from "@/screens/store/shared/cart/cartPrices";
import { useCart } from "@/screens/store/shared/cart/useCart";
import { readEstimation } from "@/screens/store/shared/estimation";
import {
  type EstimateChoices,
  type EstimateOrderRequest,
  StoreOrderApi,
} from "@/screens/store/shared/StoreOrderApi";

import { type EstimateOptions, useEstimate } from "./useEstimate";

interface Choices
  extends
    EstimateChoices,
    Pick<EstimateOrderRequest, "service_id" | "card_mask" | "delivery_method"> {
  address?: DeliveryLocation;
  store?: StoreRecord;
  /** Null where the server adds the free items, or has none. */
  taken_free_items?: Id[] | null;
}

/** What one store's lines cost with what the person has chosen so far. */
export function useCartEstimationByStoreApi(
  { address, store, taken_free_items, ...choices }: Choices,
  options: EstimateOptions = {},
) {
  const { cart } = useCart();
  const storeCart = store && cart.stores[store.store_id];
  const isCollected = (method?: DeliveryMethod) => method === "pickup" || method === "dine-in";
  const isTicket = !!store?.using_eticket;
  const hasPlace = !!pointOf(address);

  // This object is also part of the query key, so whatever affects the answer belongs in it.
  const body: EstimateOrderRequest = {
    ...choices,
    company_id: store?.store_id,
    delivery_address_id: address?.user_addr_id,
    items: convertCartItemsToCheckoutItems(storeCart?.items),
    longitude: address?.longitude,
    latitude: address?.latitude,
    eticket: store?.using_eticket ?? undefined,
    scheduled_at: cart.deliveryTime ? formatWireTime(cart.deliveryTime) : undefined,
    taken_free_items: taken_free_items ?? undefined,
  };
  // Coordinates are enough to ask for a price, even if the place isn't saved.
  const canAsk = isTicket || hasPlace || isCollected(cart.deliveryMethod);

  const { isCurrent, ...estimate } = useEstimate({
    name: "estimate-order",
    body,
    // What decides on the tips below, the method and the ticket flag, is in `body` too, so a
    // change of either asks again instead of reusing an answer treated for the other case.
    async ask(signal) {
      const { data } = await StoreOrderApi.estimateOrder(body, signal);
      const estimation = readEstimation(data);
      // Where nobody brings the order, nobody can be tipped.
      const hasDriver = !isTicket && choices.delivery_method !== "pickup";
      return hasDriver ? estimation : { ...estimation, tip_predefined: null };
    },
    retries: 2,
    ...options,
    enabled: !!storeCart && canAsk && options.enabled !== false,
  });

  const needsAddress = !isTicket && !isCollected(choices.delivery_method);
  // An address with an id passes at once. One with coordinates only passes when the estimate has
  // `checkout_current_location` set, so it stays unknown until an answer is there.
  const isPlaceKnown =
    !needsAddress ||
    address?.user_addr_id !== undefined ||
    (!!estimate.estimation?.checkout_current_location && hasPlace);
  // An error can leave an earlier answer to the same request in place; for a delivery to a known
  // point it still bars paying.
  const hasFailed = !!estimate.errors.http && needsAddress && hasPlace;

  return {
    ...estimate,
    storeCart,
    itemCount: storeCart?.quantity ?? 0,
    /** A place that isn't saved must be good enough for this store. */
    isPlaceKnown,
    canProceedToPay: isCurrent && !hasFailed && isPlaceKnown,
  };
}
