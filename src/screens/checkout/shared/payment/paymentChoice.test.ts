/*
 * Checks the pure functions of paymentChoice: how a choice is built, what it sends with an order,
 * which tips it allows and how a new estimate changes it. Estimates go through the real
 * `readEstimation`, so the tests also depend on how it reads the server's loose values.
 */
import { readEstimation } from "@/screens/store/shared/estimation";

import {
  isChosen,
  methodOf,
  noChoice,
  type PaymentChoice,
  paymentFields,
  tipsFor,
  withDefault,
  withFlags,
  withGateway,
  withGiftCard,
  withOffer,
  withSaved,
} from "./paymentChoice";

/**
 * `more` is spread last and so can replace the total of 5 or the tips. The tips mix numbers and
 * text on purpose: they are expected back as "0.5", "1" and "2".
 */
const offer = (more: object) =>
  readEstimation({ total: 5, tip_predefined: { items: [0.5, "1", 2] }, ...more });

const card = { id: 7, card_type: "visa", mask: "**21" };
const gateway = { value: "mekong" };
const gift = { id: 3 };
const wallet = { wallet: true, cash: true };
/**
 * Starts with a card and a tip, so the cases built on it also show what a change of method leaves
 * behind.
 */
const tipped = { ...withSaved(noChoice, card), tip: "1" };

// The third column names only the fields that differ from `emptyFields`; the last is the type that
// `methodOf` gives.
test.each<[string, PaymentChoice, object, string]>([
  ["nothing yet", noChoice, { payment_option: "Card" }, "direct"],
  ["cash", withFlags(tipped, { cash: true }), { payment_option: "Cash" }, "direct"],
  [
    "the wallet",
    withFlags(tipped, wallet),
    { payment_option: "Cash", apply_wallet: true },
    "direct",
  ],
  ["a card", tipped, { payment_option: "Card", payment_type: "visa", card_mask: "**21" }, "card"],
  ["a gateway", withGateway(tipped, gateway), { payment_type: "mekong" }, "online"],
  ["a gift card", withGiftCard(tipped, gift), { payment_option: "Cash", prize_id: 3 }, "direct"],
  [
    "a gift card and a card",
    withSaved(withGiftCard(noChoice, gift), card),
    { prize_id: 3, payment_type: "visa", card_mask: "**21" },
    "card",
  ],
  [
    "a gift card taken back",
    withGiftCard(withGiftCard(noChoice, gift), gift),
    { payment_option: "Cash" },
    "direct",
  ],
  ["nothing to pay", withOffer(tipped, offer({ total: 0 })), { payment_option: "Cash" }, "direct"],
])("%s", (_, choice, fields, method) => {
  // `toEqual` also fails on a surplus field, such as a card mask left over after changing to cash.
  const sent = paymentFields(choice);
  expect(sent).toEqual({ ...emptyFields, ...fields });
  expect(methodOf(choice).type).toBe(method);
});

/**
 * Declared below its use, which works because the test bodies run after the whole module has been
 * evaluated.
 */
const emptyFields = { apply_wallet: false, payment_option: "Card" };

test("a gift card is enough only where it covers the order", () => {
  const choice = withGiftCard(noChoice, gift);
  expect([isChosen(choice, 0), isChosen(choice, 2), isChosen(noChoice, 0)]).toEqual([
    true,
    false,
    false,
  ]);
});

// With the wallet, a tip must fit into what is left: 5.1 less 4.1 leaves 1, so "0.5" and "1" stay
// and "2" goes.
test.each<[string, PaymentChoice, object, string[]]>([
  ["by card", tipped, {}, ["0.5", "1", "2"]],
  ["not in cash", withFlags(tipped, { cash: true }), {}, []],
  [
    "that the wallet still has",
    withFlags(tipped, wallet),
    { wallet: 5.1, wallet_adjustment: 4.1 },
    ["0.5", "1"],
  ],
  [
    "that an empty wallet hasn't",
    withFlags(tipped, wallet),
    { wallet: 5, wallet_adjustment: 5 },
    [],
  ],
  ["where they are asked for", tipped, { tip_predefined: [] }, []],
])("tips are given %s", (_, choice, more, tips) => {
  expect(tipsFor(choice, offer(more))).toEqual(tips);
});

/**
 * Leaves the total at the default 5, so there is something to pay and cash is taken.
 */
const inCash = { payment_option: { payment_methods: { cash: true } } };

// At a total of 0 the estimate itself turns the gift card into cash. Once the card is taken back
// and 5 is due, that cash must not pass for the person's decision. Cash set through `withFlags`
// was chosen and survives the same change.
test("cash that stood for an order for nothing isn't kept when there is something to pay", () => {
  const free = withOffer(withGiftCard(noChoice, gift), offer({ total: 0 }));
  const costly = withOffer(withGiftCard(free, gift), offer(inCash));
  expect([isChosen(free, 0), isChosen(costly, 4)]).toEqual([true, false]);
  const chosen = withOffer(withFlags(free, { cash: true }), offer({ total: 0 }));
  expect(isChosen(withOffer(chosen, offer(inCash)), 4)).toBe(true);
});

// The offer names no payment methods, so cash isn't taken: it is dropped at 150 and kept at 0.
test("cash that is no longer taken isn't chosen, unless nothing is left to pay", () => {
  const flagsAt = (total: number) =>
    withOffer(withFlags(noChoice, { cash: true }), offer({ total })).flags;
  expect([flagsAt(150).cash, flagsAt(0).cash]).toEqual([undefined, true]);
});

// Rounding matters in the wallet cases: 5 - 4.2 gives 0.7999999999999998 in floating point, so a
// bare comparison would drop a tip of "0.80" that fits. With 4.3 only 0.7 is left and the tip
// goes.
test.each<[string, PaymentChoice, object, string]>([
  ["stays where the card pays it", tipped, {}, "1"],
  ["goes where nobody can be tipped", tipped, { tip_predefined: null }, ""],
  [
    "stays where the wallet still covers it",
    { ...withFlags(noChoice, wallet), tip: "0.80" },
    { wallet: 5, wallet_adjustment: 4.2 },
    "0.80",
  ],
  [
    "goes where the wallet has less left",
    { ...withFlags(noChoice, wallet), tip: "0.80" },
    { wallet: 5, wallet_adjustment: 4.3 },
    "",
  ],
])("a tip %s", (_, choice, more, tip) => {
  expect(withOffer(choice, offer(more)).tip).toBe(tip);
});

test("the remembered method is chosen where it can pay now", () => {
  // Flags come in several forms: 1 and true allow a method, while the text "0" forbids it,
  // although it is truthy in JavaScript.
  const payment_option = { payment_methods: { cof: 1, gateway: true, cash: "0" } };
  const estimation = offer({
    payment_option,
    cards: [{ id: 7 }, { id: 8, disabled: true }],
    payment_v2: [gateway],
  });
  const apply = (payment: Parameters<typeof withDefault>[1]) =>
    withDefault(noChoice, payment, estimation);
  // The remembered id "7" finds the card with the number 7, and the choice holds the estimate's
  // card, not the stored one.
  expect(apply({ type: "card", data: { id: "7" } })).toMatchObject({ saved: { id: 7 } });
  expect(apply({ type: "online", data: gateway })).toMatchObject({ gateway });
  // `toBe` asks for the very same object: a disabled card, like cash that isn't taken, leaves the
  // choice untouched.
  expect(apply({ type: "card", data: { id: 8 } })).toBe(noChoice);
  expect(apply({ type: "cash" })).toBe(noChoice);
});
