import { translateSync } from "@/core/i18n/I18n";
import { navigate } from "@/core/navigation";

import { isRefusal } from "./isRefusal";
import type { OpenPayment, PaymentState } from "./openPayments";
import { PaymentApi } from "./PaymentApi";
import { type PaymentCard, type PaymentSession, transactionOf } from "./payments";
import type { PaymentPlan } from "./runPayment";
import { verifyWithRetries } from "./useVerifyPayment";

interface Result {
  status: PaymentState;
  failure?: unknown;
}

/** How the person left the gateway's screen. */
export interface GatewayVisit {
  /** The server's answer to the opening of the payment. */
  answer: Promise<PaymentSession>;
  /** Whether it had come by then. */
  isAnswered: boolean;
}

interface Step<Made> {
  plan: PaymentPlan<Made>;
  made: Made;
  pin: string | undefined;
  open: OpenPayment;
}

/** Accounts that are paid on the gateway's screen, like the gateways themselves. */
const isGatewayCard = ({ type }: PaymentCard) => type === "amk";

const showPage = (url: string, { data }: PaymentSession) =>
  new Promise<void>((onCallback) =>
    navigate("OnlinePaymentConfirmScreen", {
      url,
      title: translateSync("payment"),
      deeplinks: data?.deeplinks ?? undefined,
      onCallback,
    }),
  );

function visitGateway<Made>({ plan, made, pin }: Step<Made>) {
  const { method, purpose, amount, vantraId } = plan;
  return new Promise<GatewayVisit>((onClose) =>
    navigate("OnlinePaymentScreen", {
      orderId: plan.idOf(made),
      vantraId,
      trancactionType: purpose,
      onClose,
      ...(method.type === "online" && { provider: method.provider, amount, has_card: false }),
      ...(method.type === "card" && {
        card_type: method.card.card_type,
        ctid: method.card.ctid,
        payment_type: method.card.payment_type,
        pwt: method.card.pwt,
        pin,
        has_card: true,
      }),
    }),
  );
}

function payByCard<Made>({ plan, made, pin }: Step<Made>, card: PaymentCard) {
  const orderId = plan.idOf(made);
  return PaymentApi.payOrderWithCard({
    ...plan.cardFields,
    order_id: orderId === undefined ? undefined : String(orderId),
    card_type: card.card_type,
    ctid: card.ctid,
    has_card: true,
    payment_type: card.payment_type,
    pwt: card.pwt,
    trans_type: plan.purpose,
    pin,
  });
}

/** Only the server's refusal means that nothing was paid. */
const failed = (failure: unknown): Result => ({
  status: isRefusal(failure) ? "unpaid" : "unknown",
  failure,
});

/** Pays a record, and leaves with it how a later run can ask what came of that. */
export async function handOff<Made>(step: Step<Made>): Promise<Result> {
  const { plan, made, open } = step;
  const { method, isPaid } = plan;
  if (method.type === "direct") return { status: "paid" };
  const payment_type = method.type === "card" ? method.card.payment_type : method.provider.value;
  const verify = plan.retriesCheck ? verifyWithRetries : PaymentApi.verifyPayment;

  async function readRecord(): Promise<PaymentState | undefined> {
    const paid = await isPaid?.(made).catch(() => undefined);
    return paid === undefined ? undefined : paid ? "paid" : "unpaid";
  }

  async function check(session: PaymentSession): Promise<Result> {
    const transaction = transactionOf(session);
    const tran_id = plan.transactionOf ? plan.transactionOf(made, transaction) : transaction;
    const known = tran_id ? undefined : await readRecord();
    if (known) return { status: known };
    return verify({ payment_type, tran_id }).then(() => ({ status: "paid" as const }), failed);
  }

  /** The payment never opened, or its answer was lost and the transaction with it. */
  const readMissed = (failure: unknown) => (isRefusal(failure) ? "unpaid" : readRecord());

  const follow = (answer: Promise<PaymentSession>) => {
    open.check = () => answer.then(async (session) => (await check(session)).status, readMissed);
  };

  /** @param visit Takes the person on, and tells whether that leaves anything to ask. */
  async function finish(
    answer: Promise<PaymentSession>,
    visit?: (session: PaymentSession) => Promise<boolean>,
  ): Promise<Result> {
    follow(answer);
    let session: PaymentSession;
    try {
      session = await answer;
    } catch (failure) {
      return { status: (await readMissed(failure)) ?? "unknown", failure };
    }
    const isOpen = !visit || (await visit(session));
    return isOpen ? check(session) : { status: "paid" };
  }

  if (method.type === "online" || isGatewayCard(method.card)) {
    const { answer, isAnswered } = await visitGateway(step);
    if (isAnswered) return finish(answer);
    follow(answer);
    // Nobody pays at a gateway without its page. A linked account may have been charged.
    return { status: method.type === "online" ? "unpaid" : "unknown" };
  }

  return finish(payByCard(step, method.card), async (session) => {
    const url = session.data?.url;
    if (url) await showPage(url, session);
    return !!url || (!!plan.checksCards && !!transactionOf(session));
  });
}
