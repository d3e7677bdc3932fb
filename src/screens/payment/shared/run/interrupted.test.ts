/*
 * Checks what a new press does when an earlier payment was left unfinished. `press` lets a first
 * purchase fail, rewrites what it left to the stage under test, then runs a second one. It sums up
 * the question asked and what was made or charged in a short text, such as "Try again? repeats
 * it". The table compares these texts for five kinds of press at each stage, and the last tests
 * cover a bank's late report and a cancelled record.
 */
import { Alert } from "react-native";

import type { PaymentCard } from "@/core/api/payments";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { AppStore } from "@/core/store/index";

import { withBackend } from "../../../../../jest/withBackend";
import { forgetKnownPayments, type OpenPayment, openPaymentOf } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { runPayment } from "./runPayment";

jest.mock("@/core/utils/CoreUtils", () => ({
  ...jest.requireActual("@/core/utils/CoreUtils"),
  // `askAbout` waits half a second before each question; here it asks at once.
  delay: async () => {},
}));
jest.mock("@/platform/secureStorage", () => ({
  secureStorage: { get: async () => null, set: async () => {}, remove: async () => {} },
}));

const platform = withBackend();
const minute = 60_000;
/**
 * Without the type "amk" it is charged directly, not on the gateway's screen.
 */
const card: PaymentCard = { id: 5, payment_type: "aba", ctid: "c", pwt: "p" };
/**
 * Open and never covered, so `handOff` can't end as "left".
 */
const form = { isOpen: () => true, untilOnTop: async () => true, onWait() {} };

const create = jest.fn<Promise<{ id: number }>, [{ key: string }]>();
const plan = (changes: Partial<PaymentPlan<{ id: number }>> = {}): PaymentPlan<{ id: number }> => ({
  form: "test",
  name: "Rice",
  price: "5.00",
  draft: "rice",
  method: { type: "card", card },
  create,
  idOf: ({ id }) => id,
  purpose: "for_order",
  isPaid: null,
  ...changes,
});

/** What is pressed, beside the rice for $ 5.00 that was begun a minute ago. */
const presses = {
  "the same": {},
  "with another card": { method: { type: "card", card: { ...card, id: 6 } } },
  "at another price": { price: "6.00" },
  "an hour later": {},
  "something else": { draft: "noodles" },
} as const;

/** Leaves a payment behind, presses, says yes to whatever is asked, and tells what happened. */
async function press(
  pressed: keyof typeof presses,
  { stage, returned }: Pick<OpenPayment, "stage" | "returned">,
  changes: Partial<PaymentPlan<{ id: number }>>,
) {
  forgetKnownPayments();
  const open = openPaymentOf("test");
  // The first press gets no answer to its request, which leaves an open payment to read and change
  // below.
  create.mockReset().mockRejectedValueOnce(new Error("Network Error"));
  await runPayment(plan(changes), form);
  const begun = (await open.read())!;
  // Only this sets "an hour later" apart from "the same": 61 minutes instead of 1.
  const began = Date.now() - (pressed === "an hour later" ? 61 : 1) * minute;
  // In the first two stages the server's record isn't known yet. Later ones have record 1, while a
  // new one would get id 2.
  const isMade = stage !== "preparing" && stage !== "making";
  const made = isMade ? { id: 1 } : undefined;
  // Price, draft and the rest stay as the first press stored them. With a transaction named,
  // `checkPayment` asks the gateway about "t".
  await open.begin({ ...begun, stage, returned, began, made, transaction: "t" });
  // Must be read before the reset below, which also clears the recorded calls.
  const { key } = create.mock.lastCall![0];

  create.mockReset().mockResolvedValue({ id: 2 });
  const alert = jest.spyOn(Alert, "alert").mockReset();
  // Presses the last button, which is taken to be the yes.
  alert.mockImplementation((_title, _text, buttons) => buttons!.at(-1)!.onPress!());
  const outcome = await runPayment({ ...plan(changes), ...presses[pressed] }, form);
  expect(outcome).toMatchObject({ status: "paid" });
  expect(await open.read()).toBeUndefined();

  // The text is facts, a blank line, then the question, of which only the last sentence is kept:
  // "5.00 · 3 May, 10:00", then "It is unclear. Try again?" would give "Try again?". It is empty
  // when nothing was asked.
  const question = alert.mock.lastCall?.[1]?.split("\n\n")[1]?.split(". ").at(-1) ?? "";
  const charged = platform.backend.received.some(({ route }) => route.endsWith("/pay"));
  // Nothing new was made, so the press either charged the first record or found it paid.
  if (!create.mock.calls.length) return `${question} ${charged ? "pays the first" : "done"}`.trim();
  // The same key means the lost request was sent again; a new key means a separate purchase.
  const isRepeated = create.mock.lastCall![0].key === key;
  return `${question} ${isRepeated ? "repeats it" : "another"}`.trim();
}

/**
 * The three answers stand for the three states of `checkPayment`: 200 is paid, 422 is a clear no,
 * and 503 tells nothing.
 */
const verify = "POST /payment-gateways/verify";
const paid = { [verify]: { status: 200, body: {} } } as const;
const unpaid = { [verify]: { status: 422, body: {} } } as const;
const silent = { [verify]: { status: 503, body: {} } } as const;
const byWallet = { method: { type: "direct" } } as const;
/**
 * Nothing to change, as `plan` pays by card by default.
 */
const byCard = {};

const again = "Try again?";
const more = "Do you want another one?";
const also = "Do you also want what you have just chosen?";
const fresh = "another";

beforeEach(async () => {
  await platform.signIn();
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
});

// In the order of `presses`.
test.each([
  ["was being made", "preparing", byCard, {}, ["repeats it", fresh, fresh, fresh, fresh]],
  ["had a record", "made", byCard, {}, ["pays the first", fresh, fresh, fresh, fresh]],
  ["is unpaid", "opened", byCard, unpaid, ["pays the first", fresh, fresh, fresh, fresh]],
  ["is paid", "opened", byCard, paid, ["done", "done", ...Array(3).fill(`${also} another`)]],
  [
    "can't be asked for",
    "opened",
    byCard,
    silent,
    [`${again} pays the first`, `${again} another`, ...Array(3).fill(`${more} another`)],
  ],
  [
    "was being paid by wallet",
    "making",
    byWallet,
    {},
    [`${again} repeats it`, `${again} another`, ...Array(3).fill(`${more} another`)],
  ],
  [
    "was paid by wallet",
    "settled",
    byWallet,
    {},
    ["done", "done", ...Array(3).fill(`${also} another`)],
  ],
] as const)("what an earlier purchase that %s does to the next press", async (...row) => {
  const [, stage, changes, faults, expected] = row;
  const happened: string[] = [];
  // Keys come in the order they are written, so the first text belongs to "the same" and the fifth
  // to "something else".
  for (const pressed of Object.keys(presses) as (keyof typeof presses)[]) {
    // Charges of the press before would else count for this one.
    platform.backend.received.length = 0;
    for (const [route, fault] of Object.entries(faults)) platform.backend.inject(route, fault);
    // Longer ago than the five minutes a bank gets, so an "unpaid" is believed without a question.
    const returned = Date.now() - 6 * minute;
    // oxlint-disable-next-line no-await-in-loop -- One press after the other.
    happened.push(await press(pressed, { stage, returned }, changes));
  }
  expect(happened).toEqual(expected);
});

test("a bank has five minutes to report what was paid, also after the phone had ended the app", async () => {
  // `undefined` is what `handOff` stores before the person leaves; it stays if the app ends before
  // they are back.
  for (const returned of [Date.now(), undefined]) {
    platform.backend.inject(verify, unpaid[verify]);
    // oxlint-disable-next-line no-await-in-loop -- One press after the other.
    const happened = await press("the same", { stage: "opened", returned }, byCard);
    // The server says unpaid, yet the person is asked before the same record is charged.
    expect(happened).toBe("Go on all the same? pays the first");
  }
});

test("what was cancelled meanwhile is bought anew, and asks nothing", async () => {
  // Even a payment reported as paid doesn't count once its record is over.
  platform.backend.inject(verify, paid[verify]);
  const cancelled = { isOver: async () => true };
  const payment = { stage: "opened", returned: Date.now() } as const;
  expect(await press("the same", payment, cancelled)).toBe(fresh);
});
