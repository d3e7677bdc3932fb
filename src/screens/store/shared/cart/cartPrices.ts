import type { CartStoreEntry, CartVariant } from "@/core/store/cart";
import type { AttributeItem, ItemOption, ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

// What the cart shows until the server has priced it.

type Line = Pick<CartVariant, "quantity" | "option" | "attributes"> & {
  item: Pick<ItemRecord, "price">;
};

const addOnPrice = ({ pricing, price }: AttributeItem, option?: ItemOption) =>
  (option && pricing?.[`option_${option.option_id}`]?.price) || price || 0;

/** An option adds to the item's price, or replaces it. */
const unitPrice = (item: Line["item"], option?: ItemOption) =>
  option?.option_price || item.price + (option?.price ?? 0);

export function calculateVariantPrice({ item, quantity, option, attributes = [] }: Line) {
  const addOns = attributes.reduce((sum, addOn) => sum + addOnPrice(addOn, option), 0);
  return quantity * (unitPrice(item, option) + addOns);
}

export const calculateStoreTotal = (entry?: CartStoreEntry) =>
  Object.values(entry?.items ?? {})
    .flatMap(({ item, variant }) =>
      Object.values(variant).map((line) => calculateVariantPrice({ ...line, item })),
    )
    .reduce((sum, price) => sum + price, 0);

/** An order line on the wire. */
export interface CheckoutItem {
  id: Id;
  qty: number;
  instruction?: string;
  /** The option, then the add-ons. */
  options: Id[];
  /** What to do when the item isn't there. Only the order itself tells. */
  item_not_vailable?: string;
}

export const convertCartItemsToCheckoutItems = (items: CartStoreEntry["items"] = {}) =>
  Object.values(items).flatMap(({ item, variant }) =>
    Object.values(variant).map(
      ({ quantity, option, attributes = [], specialInstruction }): CheckoutItem => ({
        id: item.id,
        qty: quantity,
        instruction: specialInstruction || undefined,
        options: [...(option ? [option.option_id] : []), ...attributes.map(({ id }) => id)],
      }),
    ),
  );
