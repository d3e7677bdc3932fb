import { type PaymentCard, type PaymentSession, transactionOf } from "@/core/api/payments";
import { isRefusal } from "@/core/api/refusals";
import { push } from "@/core/navigation";

import { PaymentApi } from "../PaymentApi";
import { checkPayment, type PaymentResult } from "./checkPayment";
import type { OpenPaymentKeeper } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { showPaymentPage } from "./showPaymentPage";

interface Step<Made> {
  plan: PaymentPlan<Made>;
  made: Made;
  pin: string | undefined;
  open: OpenPaymentKeeper;
  /** Whether the person is still at the form. Whoever has left is taken nowhere any more. */
  isHere(): boolean;
}

/** Accounts that are paid on the gateway's screen, like the gateways themselves. */
const isGatewayCard = ({ type }: PaymentCard) => type === "amk";

/** Resolves when the person has left, with whether the payment had been answered by then. */
const visitGateway = <Made>(
  { plan, made, pin }: Step<Made>,
  onOpen: (answer: Promise<PaymentSession>) => void,
) =>
  new Promise<boolean>((onClose) => {
    const { method, purpose, amount, vantraId } = plan;
    push("OnlinePaymentScreen", {
      orderId: plan.idOf(made),
      vantraId,
      trancactionType: purpose,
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

/** Pays a record, and keeps how a later run can ask what came of that. */
export async function handOff<Made>(step: Step<Made>): Promise<PaymentResult> {
  const { plan, made, open, isHere } = step;
  const { method } = plan;
  if (method.type === "direct") return { status: "paid" };

  const nameTransaction = (transaction?: string) =>
    plan.transactionOf ? plan.transactionOf(made, transaction) : transaction;
  await open.update({
    // Nobody pays at a gateway before it has answered. A card may be charged at once.
    stage: method.type === "online" ? "made" : "asked",
    payment_type: method.type === "online" ? method.provider.value : method.card.payment_type,
    transaction: nameTransaction(),
  });

  const follow = (answer: Promise<PaymentSession>) =>
    open.awaitChange(
      answer.then(
        (session) =>
          open.update({ stage: "opened", transaction: nameTransaction(transactionOf(session)) }),
        (failure) => (isRefusal(failure) ? open.update({ stage: "made" }) : undefined),
      ),
    );
  async function check(): Promise<PaymentResult> {
    const payment = await open.read();
    return (payment && (await checkPayment(plan, payment))) ?? { status: "unknown" };
  }

  try {
    if (method.type === "online" || plan.takesCardsToGateway || isGatewayCard(method.card)) {
      let answer: Promise<PaymentSession> | undefined;
      const isAnswered = await visitGateway(step, (opened) => {
        answer = opened;
        follow(opened);
      });
      if (!isAnswered) return { status: method.type === "online" ? "unpaid" : "unknown" };
      await answer;
    } else {
      const answer = payByCard(step, method.card);
      follow(answer);
      const session = await answer;
      const url = session.data?.url;
      if (!url && !(plan.checksCards && transactionOf(session))) return { status: "paid" };
      if (url && isHere()) await showPaymentPage(url, session);
    }
  } catch (failure) {
    return { ...(await check()), failure };
  }
  return check();
}
