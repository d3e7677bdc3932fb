import { type PaymentCard, type PaymentSession, transactionOf } from "@/core/api/payments";
import { isRefusal, Refusal } from "@/core/api/refusals";
import { newKey } from "@/core/api/request";
import { push } from "@/core/navigation";

import { PaymentApi } from "../PaymentApi";
import { checkReturn } from "./checkPayment";
import { openedFor, type OpenPayment, type OpenPaymentKeeper } from "./openPayments";
import type { PayingForm, PaymentPlan } from "./PaymentPlan";
import { showPaymentPage } from "./showPaymentPage";

interface Step<Made> {
  plan: PaymentPlan<Made>;
  made: Made;
  pin: string | undefined;
  /** The payment's own. */
  key: string;
  /** How far an earlier press had come with the same record. */
  before: OpenPayment | undefined;
  open: OpenPaymentKeeper;
  form: PayingForm;
  /** Takes the wait away while the person is elsewhere. */
  whileAway<Answer>(task: Promise<Answer>): Promise<Answer>;
}

type Result =
  | { status: "left" }
  | { status: "paid" | "unconfirmed" | "unknown" }
  | { status: "unpaid"; failure?: unknown };

/** Accounts that are paid on the gateway's screen, like the gateways themselves. */
const isGatewayCard = ({ type }: PaymentCard) => type === "amk";

/** Resolves when the person has left, with whether the payment had been answered by then. */
const visitGateway = <Made>(
  { plan, made, pin }: Step<Made>,
  idempotencyKey: string,
  onOpen: (answer: Promise<PaymentSession>) => void,
) =>
  new Promise<boolean>((onClose) => {
    const { method, purpose, amount, vantraId } = plan;
    push("OnlinePaymentScreen", {
      orderId: plan.idOf(made),
      vantraId,
      trancactionType: purpose,
      idempotencyKey,
      onOpen,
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
    });
  });

function payByCard<Made>({ plan, made, pin }: Step<Made>, card: PaymentCard, key: string) {
  const orderId = plan.idOf(made);
  return PaymentApi.payOrderWithCard(
    {
      ...plan.cardFields,
      order_id: orderId === undefined ? undefined : String(orderId),
      card_type: card.card_type,
      ctid: card.ctid,
      has_card: true,
      payment_type: card.payment_type,
      pwt: card.pwt,
      trans_type: plan.purpose,
      pin,
    },
    key,
  );
}

/** Pays a record, and keeps how a later press can ask what came of that. */
export async function handOff<Made>(step: Step<Made>): Promise<Result> {
  const { plan, made, key, before, open, form, whileAway } = step;
  const { method } = plan;
  if (method.type === "direct") return { status: "paid" };
  const isOnline = method.type === "online";
  const isAtGateway = isOnline || plan.takesCardsToGateway || isGatewayCard(method.card);

  const isThere = isAtGateway ? await form.untilOnTop() : form.isOpen();
  if (!isThere) return { status: "left" };

  // A charge that was asked for already, and never answered, is repeated as it was.
  const chargeKey = (before?.stage === "asked" && before.chargeKey) || newKey();
  const former = before ? openedFor(before) : [];
  const change = (changes: Partial<OpenPayment>) => open.update(key, changes);
  const unopened = former.length ? "opened" : "made";
  const nameTransaction = (transaction?: string) =>
    plan.transactionOf ? plan.transactionOf(made, transaction) : transaction;
  await change({
    // Nobody pays at a gateway before it has answered. A card may be charged at once.
    stage: isOnline ? unopened : "asked",
    chargeKey,
    payment_type: isOnline ? method.provider.value : method.card.payment_type,
    transaction: nameTransaction(),
    former,
    returned: undefined,
  });

  const follow = (answer: Promise<PaymentSession>) =>
    open.awaitChange(
      answer.then(
        (session) =>
          change({ stage: "opened", transaction: nameTransaction(transactionOf(session)) }),
        (failure) => {
          // After a no with status 200 the server is asked once more before the next charge.
          if (failure instanceof Refusal) return change({ chargeKey: undefined });
          return isRefusal(failure) ? change({ stage: unopened }) : undefined;
        },
      ),
    );

  async function check(): Promise<Result> {
    await change({ returned: Date.now() });
    const payment = await open.read();
    const status = payment ? await checkReturn(plan, payment) : "unknown";
    return { status: status === "unpaid" ? "unconfirmed" : status };
  }

  try {
    if (isAtGateway) {
      let answer: Promise<PaymentSession> | undefined;
      const visit = visitGateway(step, chargeKey, (opened) => {
        answer = opened;
        follow(opened);
      });
      const isAnswered = await whileAway(visit);
      if (!isAnswered) {
        const isUnopened = isOnline && !former.length;
        await change({ returned: isUnopened ? 0 : Date.now() });
        return { status: isUnopened ? "unpaid" : "unknown" };
      }
      await answer;
    } else {
      const answer = payByCard(step, method.card, chargeKey);
      follow(answer);
      const session = await answer;
      const url = session.data?.url;
      if (!url && !(plan.checksCards && transactionOf(session))) return { status: "paid" };
      if (url && (await form.untilOnTop())) await whileAway(showPaymentPage(url, session));
    }
  } catch (failure) {
    // At a gateway nothing was opened that could be paid, unless an earlier page was.
    if (isOnline || isRefusal(failure)) {
      const isPaid = former.length > 0 && (await check()).status === "paid";
      return isPaid ? { status: "paid" } : { status: "unpaid", failure };
    }
  }
  return check();
}
