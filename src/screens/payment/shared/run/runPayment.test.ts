import type { PaymentCard } from "@/core/api/payments";
import { push } from "@/core/navigation";
import { buildGatewayRequest } from "@/screens/payment/gateway/buildGatewayRequest";

import payments from "../../../../../backend/payments/payments";
import { withBackend } from "../../../../../jest/withBackend";
import { PaymentApi } from "../PaymentApi";
import { answerPinRequests } from "../pin/askForPin";
import { forgetKnownPayments, openPaymentOf } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { runPayment } from "./runPayment";

jest.mock("@/core/navigation", () => ({
  ...jest.requireActual("@/core/navigation"),
  push: jest.fn(),
}));

const mockStorage = new Map<string, string>();
jest.mock("@/platform/secureStorage", () => ({
  secureStorage: {
    get: async (key: string) => mockStorage.get(key) ?? null,
    set: async (key: string, value: string) => void mockStorage.set(key, value),
    remove: async (key: string) => void mockStorage.delete(key),
  },
}));

const platform = withBackend();
const card: PaymentCard = { id: 5, payment_type: "aba", ctid: "c", pwt: "p" };

let made: number;
const plan = (changes: Partial<PaymentPlan<{ id: number }>> = {}): PaymentPlan<{ id: number }> => ({
  form: "test",
  draft: "rice",
  method: { type: "card", card },
  create: async () => ({ id: ++made }),
  idOf: ({ id }) => id,
  purpose: "for_order",
  ...changes,
});
const sent = (route: string) =>
  platform.backend.received.filter((request) => request.route === route).map(({ body }) => body);
const opened = () => platform.backend.state(payments).payments;

/** Stands for the person on the gateway's screen. */
function visitGateway({ pays = true, waits = true } = {}) {
  jest.mocked(push).mockImplementation((_, params: any) => {
    const answer = PaymentApi.requestPayment(buildGatewayRequest(params));
    params.onOpen(answer);
    if (!waits) return params.onClose(false);
    answer.then(
      () => {
        if (pays) opened().at(-1)!.isPaid = true;
        params.onClose(true);
      },
      () => params.onClose(true),
    );
  });
}

beforeEach(async () => {
  made = 0;
  mockStorage.clear();
  forgetKnownPayments();
  await platform.signIn();
});

test("a card that needs no page is paid at once", async () => {
  expect(await runPayment(plan())).toEqual({ status: "paid", made: { id: 1 } });
  expect(sent("POST /payment-gateways/pay")).toEqual([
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
  const withPin = plan({ method: { type: "card", card: { ...card, pin_require: true } } });
  const stop = answerPinRequests(async () => undefined);
  expect(await runPayment(withPin)).toEqual({ status: "cancelled" });
  expect(made).toBe(0);
  answerPinRequests(async () => "1234");
  expect(await runPayment(withPin)).toMatchObject({ status: "paid" });
  expect(sent("POST /payment-gateways/pay")).toMatchObject([{ pin: "1234" }]);
  stop();
});

test("two presses make one record", async () => {
  const [first, second] = await Promise.all([runPayment(plan()), runPayment(plan())]);
  expect([first.status, second.status]).toEqual(["paid", "cancelled"]);
  expect(made).toBe(1);
});

test("a gateway that wasn't paid is paid later, for the same record", async () => {
  const online = plan({ method: { type: "online", provider: { value: "wing" } } });
  visitGateway({ pays: false });
  expect(await runPayment(online)).toMatchObject({ status: "unpaid", made: { id: 1 } });
  visitGateway();
  expect(await runPayment(online)).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(made).toBe(1);
});

test("what was paid while the check went unanswered is found by the next run, and not paid again", async () => {
  const online = plan({ method: { type: "online", provider: { value: "wing" } } });
  visitGateway();
  platform.backend.inject("POST /payment-gateways/verify", { hangUp: true });
  expect(await runPayment(online)).toMatchObject({ status: "unknown" });
  expect(await runPayment(plan({ draft: "noodles" }))).toMatchObject({
    status: "paid",
    made: { id: 1 },
    isEarlier: true,
  });
  expect(opened()).toHaveLength(1);
});

test("an open payment outlives the app and the sign-in, and is its owner's alone", async () => {
  const online = plan({ method: { type: "online", provider: { value: "wing" } } });
  visitGateway();
  platform.backend.inject("POST /payment-gateways/verify", { hangUp: true });
  expect(await runPayment(online)).toMatchObject({ status: "unknown" });
  forgetKnownPayments();
  await platform.signIn(platform.backend.accounts.all[1]);
  expect(await runPayment(plan())).toMatchObject({ made: { id: 2 } });
  await platform.signIn();
  expect(await runPayment(online)).toEqual({ status: "paid", made: { id: 1 } });
  expect(opened()).toHaveLength(2);
});

test("a purchase cut short by the app's end is told of before it is made again", async () => {
  const byWallet = plan({ method: { type: "direct" } });
  await openPaymentOf("test").begin("rice");
  forgetKnownPayments();
  expect(await runPayment(byWallet)).toMatchObject({ status: "lost" });
  expect(made).toBe(0);
  expect(await runPayment(byWallet)).toMatchObject({ status: "paid" });
});

test("whoever signs out in the middle is neither charged later nor shown to the next person", async () => {
  const leaving = plan({
    create: async () => {
      await platform.signIn(platform.backend.accounts.all[1]);
      return { id: ++made };
    },
  });
  expect(await runPayment(leaving)).toEqual({ status: "cancelled" });
  expect(opened()).toEqual([]);
});

test("whoever has left the form isn't charged, and pays the same record later", async () => {
  let isShown = true;
  const leaving = plan({
    isShown: () => isShown,
    create: async () => {
      isShown = false;
      return { id: ++made };
    },
  });
  expect(await runPayment(leaving)).toEqual({ status: "unpaid", made: { id: 1 } });
  expect(opened()).toEqual([]);
  expect(await runPayment(plan())).toEqual({ status: "paid", made: { id: 1 } });
});

test("a card's confirmation page is followed by the server's word, and never opens for who has left", async () => {
  const url = "https://bank.example/confirm";
  const confirm = { status: 200 as const, body: { data: { tran_id: "t1", url } } };
  jest.mocked(push).mockClear();
  jest.mocked(push).mockImplementation((_, params: any) => {
    platform.backend.inject("POST /payment-gateways/verify", { status: 200, body: { data: {} } });
    params.onCallback();
  });
  platform.backend.inject("POST /payment-gateways/pay", confirm);
  let isShown = true;
  const leaving = plan({ idOf: ({ id }) => ((isShown = false), id), isShown: () => isShown });
  expect(await runPayment(leaving)).toMatchObject({ status: "unpaid" });
  expect(push).not.toHaveBeenCalled();

  platform.backend.inject("POST /payment-gateways/pay", confirm);
  expect(await runPayment(plan())).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(push).toHaveBeenCalledTimes(1);
});

test("a lost payment answer never leads to a second record", async () => {
  platform.backend.inject("POST /payment-gateways/pay", { hangUp: true });
  expect(await runPayment(plan())).toMatchObject({ status: "unknown", made: { id: 1 } });
  // Something else must not be bought unseen, until the person has been told.
  const other = plan({ draft: "noodles" });
  expect(await runPayment(other)).toMatchObject({ status: "unknown", made: { id: 1 } });
  expect(await runPayment(other)).toMatchObject({ status: "paid", made: { id: 2 } });
});

test("where the record tells, it decides after a lost answer", async () => {
  platform.backend.inject("POST /payment-gateways/pay", { hangUp: true });
  expect(await runPayment(plan({ isPaid: async () => true }))).toMatchObject({ status: "paid" });
});

test("an unpaid record is taken back before a changed one goes out", async () => {
  const online = plan({ method: { type: "online", provider: { value: "wing" } } });
  visitGateway({ pays: false });
  await runPayment(online);
  const abandon = jest.fn(async () => {});
  visitGateway();
  await runPayment({ ...online, draft: "noodles", abandon });
  expect(abandon).toHaveBeenCalledWith({ id: 1 });
  expect(made).toBe(2);
});

test("what the purchase itself has paid is never taken back", async () => {
  const byWallet = plan({ method: { type: "direct" } });
  const abandon = jest.fn(async () => {});
  const leave = async () => {
    await platform.signIn(platform.backend.accounts.all[1]);
    return { id: ++made };
  };
  await runPayment({ ...byWallet, create: leave });
  await platform.signIn();
  expect(await runPayment(byWallet)).toEqual({ status: "paid", made: { id: 1 } });

  await runPayment({ ...byWallet, create: leave });
  await platform.signIn();
  const other = await runPayment({ ...byWallet, draft: "noodles", abandon });
  expect(other).toEqual({ status: "paid", made: { id: 3 } });
  expect(abandon).not.toHaveBeenCalled();
});

test("an account charged after the person had left isn't charged again", async () => {
  const amk = plan({
    method: { type: "card", card: { ...card, type: "amk", payment_type: "amk" } },
  });
  visitGateway({ waits: false });
  expect(await runPayment(amk)).toMatchObject({ status: "unknown" });
  expect(await runPayment(amk)).toMatchObject({ status: "paid", made: { id: 1 } });
  expect(opened()).toHaveLength(1);
});

test("a refusal and a lost answer are told apart where the record is made", async () => {
  const fails = (response?: object) =>
    plan({ create: () => Promise.reject(Object.assign(new Error("No"), { response })) });
  expect(await runPayment(fails({ status: 422, data: {} }))).toMatchObject({ status: "refused" });
  expect(await runPayment(fails({ status: 502, data: {} }))).toMatchObject({ status: "lost" });
  expect(await runPayment(fails())).toMatchObject({ status: "lost" });
});
