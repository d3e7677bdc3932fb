/*
 * Compares the app's own subtotal with the one that the server estimates for the same items. For
 * each store it builds cart lines from the items on sale, sends them through
 * `convertCartItemsToCheckoutItems`, and expects `calculateStoreTotal` to come to the same sum.
 */
import type { CartVariant } from "@/core/store/cart";
import type { ItemRecord } from "@/core/store/records";

import { withBackend } from "../../../../../jest/withBackend";
import { StoreApi } from "../StoreApi";
import { StoreOrderApi } from "../StoreOrderApi";
import { calculateStoreTotal, convertCartItemsToCheckoutItems } from "./cartPrices";

const platform = withBackend();

/** One line for each option of an item, with as many add-ons as each group takes. */
async function linesOf({ item_option_url }: ItemRecord): Promise<CartVariant[]> {
  if (!item_option_url) return [{ quantity: 2 }];
  const { options, attributes } = await StoreApi.itemOptionsByLink(item_option_url);
  // An item without options still gets one line, with `option` undefined, so that its add-ons are
  // priced too.
  return (options.length ? options : [undefined]).map((option) => ({
    quantity: 2,
    option,
    attributes: attributes.flatMap(({ items, max }) =>
      items
        .filter(({ option_id }) => !option_id || option_id === option?.option_id)
        .slice(-(max || 1)),
    ),
  }));
}

test.each([1, 4, 7, 13])("store %d confirms the cart's subtotal", async (store_id) => {
  await platform.signIn();
  const { data } = await StoreApi.findItems(1, { companyId: store_id });
  // Leaves out items with counted stock or a minimum order, since the lines here have a fixed
  // quantity of 2.
  const sold = data.filter(({ enabled_stock, min_order }) => !enabled_stock && !min_order);
  const items = Object.fromEntries(
    await Promise.all(
      sold.map(async (item) => {
        const lines = await linesOf(item);
        const quantity = 2 * lines.length;
        return [item.id, { item, quantity, variant: Object.fromEntries(lines.entries()) }];
      }),
    ),
  );
  const answer = await StoreOrderApi.estimateOrder<{ sub_total: string }>({
    company_id: store_id,
    service_id: 1,
    delivery_method: "pickup",
    payment_option: "Cash",
    apply_wallet: false,
    is_verify_age: true,
    items: convertCartItemsToCheckoutItems(items),
  });
  // The total is worked out from the variants alone, so the entry's `quantity` of 0 has no effect.
  const entry = { store: { store_id }, serviceId: 1, quantity: 0, items };
  expect(calculateStoreTotal(entry)).toBeCloseTo(Number(answer.data.sub_total));
  // Without this, a store with nothing to sell could pass by comparing 0 with 0.
  expect(Number(answer.data.sub_total)).toBeGreaterThan(5);
});
