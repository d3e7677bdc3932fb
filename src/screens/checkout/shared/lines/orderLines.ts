import { OrderNotAvailableOptions } from "@/core/AppConstants";
import type { CartStoreEntry } from "@/core/store/cart";
import { getNotAvailable } from "@/core/store/variantId";
import { convertCartItemsToCheckoutItems } from "@/screens/store/shared/cart/cartPrices";

const { CANCEL_ITEM, CANCEL_ENTIRE_ORDER, CONTACT_ME } = OrderNotAvailableOptions;
const wishes = { item: CANCEL_ITEM, order: CANCEL_ENTIRE_ORDER, cont: CONTACT_ME, "": undefined };

/** The cart's lines as an order sends them: with what to do when an item isn't there. */
export function orderLines(items: CartStoreEntry["items"] = {}) {
  const variants = Object.values(items).flatMap(({ variant }) => Object.values(variant));
  return convertCartItemsToCheckoutItems(items).map((line, index) => ({
    ...line,
    item_not_vailable: wishes[getNotAvailable(variants[index]?.alternateItem)],
  }));
}
