/*
 * Drives runPayment through whole presses against a simulated backend, and judges them by the
 * outcome, the records made, the charges received and the questions asked. A press is one call of
 * pay, which fills in a default plan and form that a test changes in part. Navigation, storage and
 * waiting are replaced, so a mocked push has to play the person on the payment page. What a press
 * leaves lives both in the module's memory and in the mocked storage, so presses within a test
 * build on one another, while beforeEach clears both.
 */
import { Alert } from "react-native";

import type { PaymentCard } from "@/core/api/payments";
import { push } from "@/core/navigation";
import { buildGatewayRequest } from "@/screens/payment/gateway/buildGatewayRequest";

import payments from "../../../../../backend/payments/payments";
import { withBackend } from "../../../../../jest/withBackend";
import { PaymentApi } from "../PaymentApi";
import { answerPinRequests } from "../pin/askForPin";
import { forgetKnownPayments, forgetOpenPayments } from "./openPayments";
import type { PayingForm, PaymentPlan } from "./PaymentPlan";
import { runPayment } from "./runPayment";

jest.mock("@/core/navigation", () => ({
  ...jest.requireActual("@/core/navigation"),
  push: jest.fn(),
}));
// Skips the 700 ms pause after the PIN prompt and the three seconds before a purchase counts as
// ended.
jest.mock("@/core/utils/CoreUtils", () => ({
  ...jest.requireActual("@/core/utils/CoreUtils"),
  delay: async () => {},
}));
// Bounds the waits in settleInterrupted too: up to 500 ms for an answer still under way, and the
// check gets what is left of the 1000.
jest.mock("@/core/api/request", () => ({
  ...jest.requireActual("@/core/api/request"),
  patience: 1000, // The check gives up sooner here.
}));

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The map is touched only inside the functions, so it exists by the time
 * they run.
 */
const mockStorage = new Map<string, string>();
jest.mock("@/platform/secureStorage", () => ({
  secureStorage: {
    // Gives null for a missing key, the same value that openPayments.ts falls back to when a read
    // fails.
    get: async (key: string) => mockStorage.get(key) ?? null,
    set: async (key: string, value: string) => void mockStorage.set(key, value),
    remove: async (key: string) => void mockStorage.delete(key),
  },
}));

const platform = withBackend();
const card: PaymentCard = { id: 5, payment_type: "aba", ctid: "c", pwt: "p" };
const online = { method: { type: "online", provider: { value: "wing" } } } as const;
const byWallet = { method: { type: "direct" } } as const;

type Plan = PaymentPlan<{ id: number }>;
/**
 * The id of the last record, and so also the count of records made in a test: the first one gets
 * id 1.
 */
let made: number;
/**
 * Draft and price together make the fingerprint of the purchase. A test that changes the draft
 * presses for another purchase, and one that changes only the method presses for the same in
 * another way.
 */
const plan = (changes: Partial<Plan> = {}): Plan => ({
  form: "test",
  name: "Rice",
  price: "5.00",
  draft: "rice",
  method: { type: "card", card },
  create: async () => ({ id: ++made }),
  idOf: ({ id }) => id,
  purpose: "for_order",
  isPaid: null,
  ...changes,
});
const pay = (changes?: Partial<Plan>, form?: Partial<PayingForm>) =>
  runPayment(plan(changes), {
    isOpen: () => true,
    untilOnTop: async () => true,
    onWait() {},
    ...form,
  });

const sent = (route: string) =>
  platform.backend.received.filter((request) => request.route === route).map(({ body }) => body);
const charges = "POST /payment-gateways/pay";
const verify = "POST /payment-gateways/verify";
/**
 * The backend's own entries and not copies, so setting isPaid on one stands for a bank that
 * reports a payment.
 */
const opened = () => platform.backend.state(payments).payments;
const signInAnother = () => platform.signIn(platform.backend.accounts.all[1]);

/** Stands for the person on the gateway's screen. */
function visitGateway({ pays = true, waits = true, meanwhile = () => {} } = {}) {
  // Replaces the behaviour of an earlier call, so a test can have the first visit end unpaid and
  // the next one differently.
  jest.mocked(push).mockImplementation((_, params: any) => {
    const answer = PaymentApi.requestPayment(buildGatewayRequest(params));
    // Hands over the promise and not its result, so a visit that closes at once leaves an answer
    // that is still under way.
    params.onOpen(answer);
    const close = (isAnswered: boolean) => {
      // Runs before onClose, so that the check that follows the closing already finds what has
      // changed.
      meanwhile();
      params.onClose(isAnswered);
    };
    if (!waits) return close(false);
    // A failed request closes with true as well: the flag says that an answer was waited for, not
    // that it was a good one.
    answer.then(
      () => {
        if (pays) opened().at(-1)!.isPaid = true;
        close(true);
      },
      () => close(true),
    );
  });
}

const alert = jest.spyOn(Alert, "alert");
/** The buttons are "no" and "yes". */
const answerQuestions = (answer: "no" | "yes") =>
  alert.mockImplementation((_title, _text, buttons) =>
    buttons!.at(answer === "yes" ? 1 : 0)!.onPress!(),
  );

// Emptying the storage isn't enough, as known payments and locks live in module memory, and a paid
// form stays locked for another second. The sign-in comes last because its token is kept in the
// same storage.
beforeEach(async () => {
  made = 0;
  mockStorage.clear();
  forgetKnownPayments();
  alert.mockReset();
  jest.mocked(push).mockReset();
  await platform.signIn();
});

test("a card that needs no page is paid at once", async () => {
  expect(await pay()).toEqual({ status: "paid", made: { id: 1 } });
  expect(sent(charges)).toEqual([
    {
      order_id: "1",
      has_card: true,
      payment_type: "aba",
      ctid: "c",
      pwt: "p",
      trans_type: "for_order",
    },
  ]);
});

test("the PIN is asked for before there is a record", async () => {
  const withPin = { method: { type: "card", card: { ...card, pin_require: true } } } as const;
  const stop = answerPinRequests(async () => undefined);
  expect(await pay(withPin)).toEqual({ status: "cancelled" });
  expect(made).toBe(0);
  answerPinRequests(async () => "1234");
  expect(await pay(withPin)).toMatchObject({ status: "paid" });
  expect(sent(charges)).toMatchObject([{ pin: "1234" }]);
  stop();
});

// The lock is taken before runPayment first awaits anything, so the second call finds it closed
// and is cancelled without reading or making a record.
test("two presses make one record", async () => {
  const [first, second] = await Promise.all([pay(), pay()]);
  expect([first.status, second.status]).toEqual(["paid", "cancelled"]);
  expect(made).toBe(1);
});

test("a saved card whose charge was never answered is charged again only after a yes", async () => {
  platform.backend.state(payments).mood = "lost";
  expect(await pay()).toMatchObject({ status: "unknown", made: { id: 1 } });
  platform.backend.state(payments).mood = "usual";
  answerQuestions("no");
  const other = { method: { type: "card", card: { ...card, id: 6 } } } as const;
  for (const next of [{}, other, { draft: "noodles" }, other])
    // oxlint-disable-next-line no-await-in-loop -- One press after the other.
    expect(await pay(next)).toEqual({ status: "cancelled" });
  // One question for each press: the same purchase, another card, other things, and the other card
  // again. A "no" ends nothing, so the next press meets the same open payment.
  expect(alert).toHaveBeenCalledTimes(4);
  expect(opened()).toHaveLength(1);

  // The same charge is repeated under its key, which the platform answers as the first time.
  answerQuestions("yes");
  expect(await pay()).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(opened()).toHaveLength(1);
});

// The person came back less than five minutes ago, so an answer of "unpaid" still counts as unsure
// and leads to a question. Once the bank has reported, the fate is "paid", and the same draft in
// another way finishes with record 1, unasked.
test("a gateway that was left unpaid may still report, and opens a second page only after a yes", async () => {
  visitGateway({ pays: false });
  expect(await pay(online)).toEqual({ status: "unconfirmed", made: { id: 1 } });
  answerQuestions("no");
  expect(await pay(online)).toEqual({ status: "cancelled" });
  expect(push).toHaveBeenCalledTimes(1);

  // The bank has reported meanwhile: whatever is chosen now, the same things aren't bought twice.
  opened()[0]!.isPaid = true;
  expect(await pay(byWallet)).toEqual({ status: "paid", made: { id: 1 } });
  expect(alert).toHaveBeenCalledTimes(1);
  expect(made).toBe(1);
});

// The first page is paid while the second is being visited. It is only found if the first
// transaction is still asked about after a second one was tried.
test.each(["opened", "refused", "left"])(
  "what is paid on the first page counts, though a second was %s",
  async (second) => {
    answerQuestions("yes");
    visitGateway({ pays: false });
    expect(await pay(online)).toMatchObject({ status: "unconfirmed" });
    const first = opened()[0]!;
    const meanwhile = () => void (first.isPaid = true);
    visitGateway({ pays: false, waits: second !== "left", meanwhile });
    if (second === "refused") platform.backend.inject(charges, { status: 422 });
    const ended = await pay(online);
    // Whoever left at once wasn't kept waiting for the check.
    const { status } = second === "left" ? await pay(online) : ended;
    expect(status).toBe("paid");
    expect(made).toBe(1);
  },
);

test("a check that stays silent is given up, and the next press asks again", async () => {
  visitGateway();
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject(verify, { until });
  expect(await pay({ ...online, retriesCheck: true })).toMatchObject({ status: "unknown" });
  answer();
  expect(await pay(online)).toEqual({ status: "paid", made: { id: 1 } });
});

// Forgetting what is known plays a restart, after which only the storage can tell. The place holds
// the user's id, so the other person finds nothing there and gets record 2, while the owner later
// finishes with record 1.
test("an open payment outlives the app and the sign-in, and is its owner's alone", async () => {
  visitGateway();
  platform.backend.inject(verify, { hangUp: true });
  expect(await pay(online)).toMatchObject({ status: "unknown" });
  forgetKnownPayments();
  await signInAnother();
  expect(await pay()).toMatchObject({ made: { id: 2 } });
  await platform.signIn();
  expect(await pay(online)).toEqual({ status: "paid", made: { id: 1 } });
  expect(opened()).toHaveLength(2);
});

test("what a former version of the app has left is never charged again unasked", async () => {
  const key = `openPayment.${platform.backend.accounts.all[0]!.id}.test`;
  const former = { draft: "1x2y3z", began: Date.now(), made: { id: 7 }, transaction: "t" };
  answerQuestions("no");
  // The stored draft matches no press, so each is for another purchase. "making" is unsure, and a
  // "no" cancels and keeps it. The other three count as paid, are named to the person, and a "no"
  // ends the press as "earlier".
  for (const stage of ["making", "settled", "asked", "opened"]) {
    mockStorage.set(key, JSON.stringify({ ...former, stage }));
    // A known payment is preferred to the stored one, so without this the second round would still
    // see the first stage.
    forgetKnownPayments();
    platform.backend.inject(verify, { status: 200, body: {} });
    // oxlint-disable-next-line no-await-in-loop -- One press after the other.
    expect((await pay()).status).toBe(stage === "making" ? "cancelled" : "earlier");
  }
  expect(alert).toHaveBeenCalledTimes(4);
  expect(made).toBe(0);
});

test("nothing of a payment is left on the device once its owner's account has ended", async () => {
  platform.backend.inject(verify, { hangUp: true });
  visitGateway();
  // This form isn't among the unlisted ones, so it can only be found through the list that begin
  // has written.
  await pay({ ...online, form: "taxi:1" });
  expect([...mockStorage.values()].join()).toContain("Rice");
  await forgetOpenPayments(platform.backend.accounts.all[0]!.id);
  expect([...mockStorage.keys()]).toEqual(["userToken"]);
});

test("whoever signs out in the middle is neither charged later nor shown to the next person", async () => {
  const leave = async () => {
    await signInAnother();
    return { id: ++made };
  };
  expect(await pay({ create: leave })).toEqual({ status: "cancelled" });
  expect(opened()).toEqual([]);

  // What the making itself has paid is told when its owner is back.
  await platform.signIn();
  // The keeper was opened for the owner, so the record is stored as "settled" under the owner's
  // place even though someone else is signed in by then. The owner's next press finishes with it
  // instead of making record 3.
  expect(await pay({ ...byWallet, form: "wallet", create: leave })).toEqual({
    status: "cancelled",
  });
  await platform.signIn();
  expect(await pay({ ...byWallet, form: "wallet" })).toEqual({ status: "paid", made: { id: 2 } });
});

test("whoever has closed the form isn't charged, and pays the same record later", async () => {
  let isOpen = true;
  // The form closes only while the record is being made, so run has already passed its own look at
  // isOpen and the hand-off has to notice it.
  const create = async () => {
    isOpen = false;
    return { id: ++made };
  };
  expect(await pay({ create }, { isOpen: () => isOpen })).toEqual({ status: "left" });
  expect(await pay(online, { untilOnTop: async () => false })).toEqual({ status: "left" });
  expect(opened()).toEqual([]);
});

test("a gateway's page waits until nothing covers the form", async () => {
  visitGateway();
  let uncover = (_isOnTop: boolean) => {};
  const untilOnTop = () => new Promise<boolean>((resolve) => (uncover = resolve));
  const paid = pay(online, { untilOnTop });
  // Real time, enough for the record to be made and the hand-off to reach the wait. Until
  // untilOnTop is called, uncover does nothing.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(made).toBe(1);
  expect(push).not.toHaveBeenCalled();
  uncover(true);
  expect(await paid).toMatchObject({ status: "paid" });
});

test("a card's confirmation page is followed by the server's word", async () => {
  const url = "https://bank.example/confirm";
  platform.backend.inject(charges, { status: 200, body: { data: { tran_id: "t1", url } } });
  jest.mocked(push).mockImplementation((_, params: any) => {
    platform.backend.inject(verify, { status: 200, body: { data: {} } });
    params.onCallback();
  });
  expect(await pay()).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(push).toHaveBeenCalledTimes(1);
});

test.each([["OK"], [[]]])(
  "a payment that is confirmed by no more than %j is paid",
  async (body) => {
    // The backend holds the payment as unpaid, so "paid" can only come from the injected body.
    visitGateway({ pays: false });
    platform.backend.inject(verify, { status: 200, body });
    expect(await pay(online)).toMatchObject({ status: "paid" });
  },
);

test("where the record tells, it decides after a lost answer", async () => {
  platform.backend.inject(charges, { hangUp: true });
  expect(await pay({ isPaid: async () => true })).toMatchObject({ status: "paid" });
});

test("an unpaid record is taken back before a changed one goes out", async () => {
  visitGateway({ waits: false });
  expect(await pay(online)).toMatchObject({ status: "unpaid" });
  const abandon = jest.fn(async () => {});
  visitGateway();
  // Other things after an unpaid payment mean "begin": record 1 goes to abandon, then the open
  // payment ends, and only then is record 2 made.
  await pay({ ...online, draft: "noodles", abandon });
  expect(abandon).toHaveBeenCalledWith({ id: 1 });
  expect(made).toBe(2);
});

test("an account charged after the person had left isn't charged again", async () => {
  const amk = { method: { type: "card", card: { ...card, type: "amk", payment_type: "amk" } } };
  visitGateway({ waits: false });
  expect(await pay(amk as Partial<Plan>)).toMatchObject({ status: "unknown" });
  expect(await pay(amk as Partial<Plan>)).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(opened()).toHaveLength(1);
});

test.each([
  ["a refusal", { status: 422 }, "refused", "refused"],
  ["an ended sign-in", { status: 401 }, "refused", "refused"],
  ["a server that is down", { status: 503 }, "refused", "lost"],
  ["a lost answer", undefined, "refused", "lost"],
])("%s can only hide a payment where the making itself pays", async (_, response, card, wallet) => {
  const create = () => Promise.reject(Object.assign(new Error("No"), { response }));
  expect(await pay({ create })).toMatchObject({ status: card });
  // A direct payment is charged by create itself, so a 503 or no response may hide a charge and
  // gives "lost". For a card nothing is charged yet, so the same failures are "refused". The form
  // of its own keeps this press from meeting what the card's press left open.
  expect(await pay({ ...byWallet, form: "wallet", create })).toMatchObject({ status: wallet });
});

test("a no with status 200 is one, and the next charge is asked about first", async () => {
  const no = { status: 200, body: { success: false, message: "Not enough money" } } as const;
  platform.backend.inject(charges, no);
  const refused = await pay();
  expect(refused).toMatchObject({ status: "unpaid", failure: { message: "Not enough money" } });
  answerQuestions("no");
  expect(await pay()).toEqual({ status: "cancelled" });
  expect(sent(charges)).toHaveLength(1);

  // The visit has paid at the backend, yet a check answered with success false isn't taken as
  // paid.
  visitGateway();
  platform.backend.inject(verify, no);
  expect(await pay({ ...online, form: "gateway" })).toMatchObject({ status: "unconfirmed" });
});
