/*
 * Pins down the cart's arithmetic and the order lines made from it. The table takes one line's
 * price at a time; the last test takes a store's entry with two variants of the same item through
 * both the total and the conversion.
 */
import type { CartStoreEntry } from "@/core/store/cart";
import type { AttributeItem, ItemOption } from "@/core/store/records";

import {
  calculateStoreTotal,
  calculateVariantPrice,
  convertCartItemsToCheckoutItems,
} from "./cartPrices";

const item = { id: 345, price: 2.5 };
/**
 * With option 88 this add-on costs 0.5 instead of its usual 0.3.
 */
const a: AttributeItem = { id: 15, price: 0.3, pricing: { option_88: { price: 0.5 } } };
/**
 * A price of 0 under the option falls back to the usual 0.3, hence 2 * (4 + 0.3 + 0.2) = 9 in the
 * table.
 */
const free: AttributeItem = { ...a, pricing: { option_88: { price: 0 } } };
const b: AttributeItem = { id: 3, price: 0.2 };

test.each<[number, number, ItemOption | undefined, AttributeItem[], number]>([
  [2.5, 3, undefined, [], 7.5],
  [2.5, 3, { option_id: 88, price: 0.5 }, [], 9],
  [2.5, 3, { option_id: 88, price: 0.5, option_price: 4 }, [], 12],
  [2.5, 3, { option_id: 88, price: 0.5, option_price: 0 }, [], 9],
  [2.5, 2, { option_id: 88, option_price: 4 }, [a, b], 9.4],
  [2.5, 2, { option_id: 88, option_price: 4 }, [free, b], 9],
  [2.5, 1, undefined, [a], 2.8],
])(
  "%d each, %d times with option %j and add-ons %j costs %d",
  (price, quantity, option, attributes, total) => {
    expect(calculateVariantPrice({ item: { price }, quantity, option, attributes })).toBeCloseTo(
      total,
    );
  },
);

test("a store's lines become the order's, with their choices as they were made", () => {
  const option = { option_id: 88, price: 1 };
  const entry: CartStoreEntry = {
    store: { store_id: 12 },
    serviceId: 1,
    quantity: 3,
    items: {
      345: {
        item,
        quantity: 3,
        variant: {
          plain: { quantity: 2 },
          rich: { quantity: 1, option, attributes: [a, b], specialInstruction: "No Onion" },
        },
      },
    },
  };
  // Each variant becomes its own line, so the same id comes twice.
  expect(convertCartItemsToCheckoutItems(entry.items)).toEqual([
    { id: 345, qty: 2, options: [] },
    { id: 345, qty: 1, options: [88, 15, 3], instruction: "No Onion" },
  ]);
  expect(calculateStoreTotal(entry)).toBeCloseTo(2 * 2.5 + 3.5 + 0.5 + 0.2);
  expect([calculateStoreTotal(), convertCartItemsToCheckoutItems()]).toEqual([0, []]);
});
