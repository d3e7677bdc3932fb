import { patience } from "@/core/api/request";
import { minute } from "@/core/utils/durations";
import { within } from "@/core/utils/within";

import { askAbout } from "./askAbout";
import { checkPayment, type PaymentState } from "./checkPayment";
import type { OpenPayment, OpenPaymentKeeper } from "./openPayments";
import type { PaymentOutcome, PaymentPlan } from "./PaymentPlan";

/**
 * What becomes of a payment that was interrupted: by a lost answer, by the phone, or by the person. It
 * is settled by the next press of the same form, before anything new is made or charged. That press is
 * for the same purchase, for the same in another way to pay, or for another one: other things, another
 * price, or an hour later.
 *
 * - finish: it is what was pressed, and it is done.
 * - goOn: its record is paid now, or made again by the same request.
 * - begin: it is over, and what was pressed begins.
 * - tell: it is over, and named. The person says whether what was pressed is still wanted.
 * - askToGoOn, askToBegin: it may have gone through, or still do so. The person decides, and until
 *   then it is kept.
 */
const nextMoves = {
  paid: { same: "finish", otherWay: "finish", another: "tell" },
  unpaid: { same: "goOn", otherWay: "begin", another: "begin" },
  unsure: { same: "askToGoOn", otherWay: "askToBegin", another: "askToBegin" },
  over: { same: "begin", otherWay: "begin", another: "begin" },
} as const;

/** After that, the same things are another purchase. */
const oneVisit = 60 * minute;
/** A bank may need so long to report what was paid. */
const reporting = 5 * minute;

/** The phone's clock may have been set back. */
const isWithin = (ms: number, time: number) => Math.abs(Date.now() - time) < ms;

/** How it stands with a payment, by how far it had come and what the server says now. */
function fateOf(
  { stage, returned, began }: OpenPayment,
  answer: PaymentState,
): "paid" | "unpaid" | "unsure" {
  if (stage === "settled") return "paid";
  if (stage === "making") return "unsure";
  if (stage === "preparing" || stage === "made") return "unpaid";
  if (answer === "unknown") return "unsure";
  // Whoever wasn't seen to come back does so now.
  const back = returned ?? Math.min(Date.now(), began + oneVisit);
  return answer === "unpaid" && isWithin(reporting, back) ? "unsure" : answer;
}

/** What was pressed, beside what was begun then. */
function relationOf(
  { began, ...then }: OpenPayment,
  { draft, way, isDebt }: { draft: string; way: string; isDebt?: boolean },
) {
  const isThis = then.draft === draft && isWithin(oneVisit, began);
  if (isThis && then.way === way) return "same";
  return isThis || isDebt ? "otherWay" : "another";
}

interface Press<Made> {
  plan: Pick<PaymentPlan<Made>, "isPaid" | "isOver" | "isDebt" | "abandon">;
  /** The fingerprints of what it buys, and how. */
  draft: string;
  way: string;
  /** Takes the wait away while the person reads a question. */
  whileAway<Answer>(task: Promise<Answer>): Promise<Answer>;
  isSamePerson(): boolean;
}

/** Settles what an earlier press has left: the press ends with it, goes on with it, or begins anew. */
export async function settleInterrupted<Made>(
  open: OpenPaymentKeeper,
  { plan, draft, way, whileAway, isSamePerson }: Press<Made>,
): Promise<{ outcome?: PaymentOutcome<Made>; goesOn?: OpenPayment }> {
  const pressed = Date.now();
  const payment = await open.read();
  if (!payment) return {};
  const inTime = <Answer>(task: Promise<Answer>) => within(pressed + patience - Date.now(), task);
  const made = payment.made as Made;
  const isAskable = payment.stage === "asked" || payment.stage === "opened";
  const over = made === undefined ? undefined : plan.isOver?.(made).catch(() => false);
  const [answer = "unknown", isOver] = await Promise.all([
    isAskable ? inTime(checkPayment(plan, payment)) : undefined,
    over && inTime(over),
  ]);
  if (!isSamePerson()) return { outcome: { status: "cancelled" } };

  const fate = isOver ? "over" : fateOf(payment, answer);
  const relation = relationOf(payment, { draft, way, isDebt: plan.isDebt });
  const move = nextMoves[fate][relation];

  if (move === "finish") {
    await open.end();
    return { outcome: { status: "paid", made } };
  }
  if (move === "tell") {
    const isWanted = await whileAway(askAbout(payment, "msg_earlier_paid"));
    await open.end();
    return isWanted ? {} : { outcome: { status: "earlier", made } };
  }
  if (move === "askToGoOn" || move === "askToBegin") {
    const unsure = relation === "another" ? "msg_another_unsure" : "msg_again_unsure";
    const question = answer === "unpaid" ? "msg_unconfirmed_go_on" : unsure;
    const isWanted = await whileAway(askAbout(payment, question));
    if (!isWanted || !isSamePerson()) return { outcome: { status: "cancelled" } };
  }
  if (move === "goOn" || move === "askToGoOn") return { goesOn: payment };
  const isUnpaid = fate === "unpaid" || (fate === "unsure" && answer === "unpaid");
  if (isUnpaid && made !== undefined) await plan.abandon?.(made);
  await open.end();
  return {};
}
