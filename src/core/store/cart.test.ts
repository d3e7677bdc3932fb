/*
 * Checks the cart reducer by folding lists of actions over an empty cart and comparing the units
 * left in each line. Two tables cover adding, removing and editing; the tests after them cover
 * finished orders, stores of one Cloud, ordering again and the delivery choices. Lines are told by
 * their variant ids, so the expected keys also pin down how such an id is built.
 */
import { cartReducer, type CartState } from "./cart";
import * as actions from "./CartActions";

const milk = { id: 5, name_en: "Milk", price: 2 };
const rice = { id: 6, name_en: "Rice", price: 3 };
const [cloud9, cloud10] = [{ id: 9 }, { id: 10 }];
/**
 * Clearing an undefined state gives the initial one, the base of each test.
 */
const empty = cartReducer(undefined, { type: "CART_CLEAR_CART" });

/**
 * Adds one unit under service 1 unless `more` says otherwise.
 */
const add = (store_id: number, item: typeof milk, more: Partial<actions.ItemToAdd> = {}) =>
  actions.addItemToCard({ serviceId: 1, store: { store_id }, item, quantity: 1, ...more });
const change = (itemId: number, variantId: string, quantity: number) => ({
  store: { store_id: 1 },
  itemId,
  variantId,
  quantity,
});
const remove = (...args: Parameters<typeof change>) =>
  actions.removeItemVariantByID(change(...args));

/** The units of each line; the counts of items and stores must agree with them. */
function lines({ stores }: CartState) {
  const units: Record<string, number> = {};
  for (const store of Object.values(stores)) {
    let inStore = 0;
    for (const { quantity, variant } of Object.values(store.items)) {
      // The ids contain the store, so lines of several stores don't collide in one record.
      for (const [id, line] of Object.entries(variant)) units[id] = line.quantity;
      expect(quantity).toBe(Object.values(variant).reduce((sum, line) => sum + line.quantity, 0));
      inStore += quantity;
    }
    expect(store.quantity).toBe(inStore);
  }
  return units;
}

const note = (specialInstruction: string) => ({ specialInstruction });
const addOns = (...ids: number[]) => ({ attributes: ids.map((id) => ({ id })) });

// Each row has a name, the actions and the expected units. The id `1_5_88_3:15_hot` reads as store
// 1, item 5, option 88, add-ons 3 and 15 in sorted order and the instruction in lower case; `c-9-`
// in front stands for Cloud 9. Removing 3 units of `1_5` where the item has 1 there and 5 in
// `1_5_b` takes just the 1, since the item as a whole has more than 3.
test.each<[string, actions.CartAction[], Record<string, number>]>([
  ["keeps one store", [add(1, milk), add(2, rice)], { "2_6": 1 }],
  [
    "keeps the stores of one Cloud",
    [add(2, milk, { cloud: cloud9 }), add(1, rice, { cloud: cloud9 })],
    { "c-9-1_6": 1, "c-9-2_5": 1 },
  ],
  [
    "drops the stores of another Cloud",
    [add(1, milk, { cloud: cloud9 }), add(3, rice, { cloud: cloud10 })],
    { "c-10-3_6": 1 },
  ],
  [
    "starts a store afresh under another service",
    [add(1, milk, { quantity: 3 }), add(1, rice), add(1, milk, { serviceId: 2 })],
    { "1_5": 1 },
  ],
  ["takes ids as text or number", [add(1, milk), add(1, milk, { serviceId: "1" })], { "1_5": 2 }],
  [
    "takes add-ons in any order",
    [add(1, milk, addOns(15, 3)), add(1, milk, addOns(3, 15))],
    { "1_5_3:15": 2 },
  ],
  [
    "takes instructions however they are spelt",
    [add(1, milk, note(" No Onion")), add(1, milk, note("no onion ")), add(1, milk, note(" "))],
    { "1_5_no onion": 2, "1_5_": 1 },
  ],
  [
    "tells every choice apart",
    [
      add(1, milk, { option: { option_id: 88 }, ...addOns(15, 3), ...note("Hot") }),
      add(1, milk, { alternateItem: { cancelItem: true } }),
      add(1, milk, { alternateItem: { cancelOrder: true } }),
      add(1, milk, { alternateItem: { contactMe: true } }),
    ],
    { "1_5_88_3:15_hot": 1, "1_5_item": 1, "1_5_order": 1, "1_5_cont": 1 },
  ],
  ["raises a line", [add(1, milk), actions.addItemVariantById(change(5, "1_5", 2))], { "1_5": 3 }],
  ["lowers a line", [add(1, milk, { quantity: 3 }), remove(5, "1_5", 1)], { "1_5": 2 }],
  [
    "removes an item of too few units",
    [add(1, milk), add(1, rice), remove(5, "1_5", 3)],
    { "1_6": 1 },
  ],
  [
    "removes no more than a line holds",
    [add(1, milk), add(1, milk, { quantity: 5, ...note("b") }), remove(5, "1_5", 3)],
    { "1_5_b": 5 },
  ],
  ["ignores what it doesn't hold", [add(1, milk), remove(6, "1_6", 1)], { "1_5": 1 }],
])("the cart %s", (_, steps, expected) => {
  expect(lines(steps.reduce(cartReducer, empty))).toEqual(expected);
});

/**
 * Changes line `1_5` from 2 units to 4 unless `more` says otherwise.
 */
const edit = (more: Partial<actions.EditedLine>) =>
  actions.modifyItemInCard({
    serviceId: 1,
    store: { store_id: 1 },
    item: milk,
    quantity: 4,
    previousVariantId: "1_5",
    previousQuantity: 2,
    ...more,
  });

// Expects pairs instead of a record, because `toEqual` ignores the order of keys and the order of
// lines matters here. Edited to the choices of `1_5_b`, the 4 units join the 1 there and make 5.
// With a `previousQuantity` of 9, the 2 units held plus 1 new make 3, of which only the 2 old ones
// go.
test.each<[string, Partial<actions.EditedLine>, [string, number][]]>([
  [
    "its quantity",
    {},
    [
      ["1_5", 4],
      ["1_5_b", 1],
    ],
  ],
  [
    "its choices",
    note("c"),
    [
      ["1_5_b", 1],
      ["1_5_c", 4],
    ],
  ],
  ["its choices to those of another line", note("b"), [["1_5_b", 5]]],
  [
    "what has been lowered meanwhile",
    { quantity: 1, previousQuantity: 9 },
    [
      ["1_5", 1],
      ["1_5_b", 1],
    ],
  ],
  [
    "nothing else, whatever service is open",
    { serviceId: 2, quantity: 1 },
    [
      ["1_5", 1],
      ["1_5_b", 1],
    ],
  ],
])("an edited line changes %s", (_, change, expected) => {
  const cart = [add(1, milk, { quantity: 2 }), add(1, milk, note("b"))].reduce(cartReducer, empty);
  expect(Object.entries(lines(cartReducer(cart, edit(change))))).toEqual(expected);
});

test("only what was ordered leaves the cart", () => {
  const ordered = [
    { storeId: 1, itemId: 5, variantId: "1_5", quantity: 1 },
    { storeId: 1, itemId: 6, variantId: "1_6", quantity: 2 },
  ];
  // The delivery time is set first to show that the removal clears it.
  const after = (...cart: actions.CartAction[]) =>
    [...cart, actions.setDeliveryTime(1), actions.removeOrdered(ordered)].reduce(
      cartReducer,
      empty,
    );
  // Of 3 milk 1 was ordered, so 2 stay. Of plain rice 2 were ordered but 1 is held, and the hot
  // rice must not make up for the other.
  const rest = after(add(1, milk, { quantity: 3 }), add(1, rice), add(1, rice, note("Hot")));
  expect(lines(rest)).toEqual({ "1_5": 2, "1_6_hot": 1 });
  expect(rest.deliveryTime).toBeUndefined();
  expect(after(add(1, milk))).toEqual(empty);
});

test("an edit without the Cloud, and a removal, leave its other stores in the cart", () => {
  const cloud = cloud9;
  const cart = [add(1, milk, { cloud }), add(2, rice, { cloud })].reduce(cartReducer, empty);
  // Without a Cloud the new line gets the id `1_5`, and the old `c-9-1_5` goes. It held 1 unit, so
  // the `previousQuantity` of 2 must not take one of the new ones.
  const edited = cartReducer(cart, edit({ previousVariantId: "c-9-1_5", quantity: 2 }));
  expect(lines(edited)).toEqual({ "1_5": 2, "c-9-2_6": 1 });
  expect(edited.cloud).toEqual(cloud);
  const lowered = cartReducer(edited, remove(5, "1_5", 1));
  expect(lowered.cloud).toEqual(cloud);
});

test("a past order is ordered again with its choices", () => {
  const line = {
    iMenuItemId: 5,
    food_name: "Milk",
    fPrice: "2.5",
    iQty: "2",
    tInstruction: "Hot",
    options: [{ id: 88, name: "Large" }],
    attributes: [{ id: 3 }],
  };
  // Empty options and null fields must add nothing to the id, which stays `1_6`.
  const rest = { ...line, iMenuItemId: 6, options: [], attributes: null, tInstruction: null };
  const order = { serive_id: 1, orderDetail: [line, rest] };
  const cart = cartReducer(empty, actions.reOrder({ order, store: { store_id: 1 } }));

  expect(lines(cart)).toEqual({ "1_5_88_3_hot": 2, "1_6": 2 });
  expect(cart.stores[1]?.items[5]).toMatchObject({
    item: { name_kh: "Milk", price: 2.5 },
    variant: { "1_5_88_3_hot": { option: { option_id: 88, name: "Large" } } },
  });
});

test("the delivery choices last as long as what they belong to", () => {
  const place = { latitude: 11.5, longitude: 104.9 };
  const full = [
    add(1, milk, { cloud: cloud9 }),
    actions.setDeliveryAddress(place),
    actions.setDeliveryMethod("pickup"),
    actions.setDeliveryTime(1),
    actions.setCloudServiceId({ cloudServiceId: 7 }),
  ].reduce(cartReducer, empty);

  // Taking the last unit drops the delivery method with its store, but the time and address
  // outlast it.
  const emptied = cartReducer(full, remove(5, "c-9-1_5", 1));
  expect(emptied).toMatchObject({ stores: {}, deliveryTime: 1, deliveryAddress: place });
  expect(emptied.deliveryMethod).toBeUndefined();
  // Clearing also forgets the time and the Cloud service.
  expect(cartReducer(full, actions.clearCart())).toEqual({ ...empty, deliveryAddress: place });
});
