import { OddAnswer } from "@/core/api/answers";
import {
  type PaymentCard,
  type PaymentProvider,
  type PaymentRequest,
  transactionOf,
} from "@/core/api/payments";
import { isRefusal } from "@/core/api/refusals";
import { newKey } from "@/core/api/request";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { fingerprint } from "@/core/utils/fingerprint";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";
import { checkPayment } from "@/screens/payment/shared/run/checkPayment";
import { finishOutside } from "@/screens/payment/shared/run/finishOutside";
import { settleInterrupted } from "@/screens/payment/shared/run/interrupted";
import {
  openedFor,
  type OpenPayment,
  openPaymentOf,
} from "@/screens/payment/shared/run/openPayments";

import { ActionError, type ActionParams, toText } from "./MiniAppAction";
import type { PinAnswer } from "./MiniAppContext";

interface Steps {
  getPin(): Promise<PinAnswer>;
  verify: typeof PaymentApi.verifyPayment;
}

/** The page's record is one debt, and no record of the app's tells whether it is paid. */
const plan = { isDebt: true, isPaid: null };

/**
 * Pays what the page has recorded at the server, once: what an earlier request has left is settled
 * first, as for the app's own forms. Nothing comes back where the person didn't confirm, or the
 * payment didn't go through.
 */
export async function payFromPage(params: ActionParams, { getPin, verify }: Steps) {
  const card = params.card as PaymentCard | undefined;
  const provider = params.provider as PaymentProvider | undefined;
  const record = { order_id: toText(params.order_id), trans_type: toText(params.trans_type) };
  const draft = fingerprint(JSON.stringify(record));
  const way = fingerprint(provider?.value ?? String(card?.id));
  const userId = currentUserId();
  const open = openPaymentOf(`mini-app:${draft}`);
  const { outcome, goesOn } = await settleInterrupted<{ tran_id: string }>(open, {
    plan,
    draft,
    way,
    whileAway: (task) => task,
    isSamePerson: () => isStillHere(userId),
  });
  if (outcome) return outcome.status === "paid" ? outcome.made : undefined;

  let pin: string | undefined;
  if (card?.pin_require) {
    pin = (await getPin()).data;
    if (!pin) return undefined;
  }

  const request: PaymentRequest = {
    ...record,
    pin,
    ...(card && {
      card_id: card.id,
      has_card: true,
      card_type: card.card_type,
      ctid: card.ctid,
      payment_type: card.payment_type,
      pwt: card.pwt,
    }),
    ...(provider && { payment_type: provider.value }),
  };
  const key = newKey();
  const chargeKey = (goesOn?.stage === "asked" && goesOn.chargeKey) || newKey();
  const former = goesOn ? openedFor(goesOn) : [];
  const unopened = former.length ? "opened" : "made";
  const payment: OpenPayment = {
    draft,
    way,
    key,
    chargeKey,
    began: Date.now(),
    // Only a card can be charged before the person has seen a page.
    stage: provider ? unopened : "asked",
    payment_type: request.payment_type,
    former,
  };
  await open.begin(payment);
  const session = await PaymentApi.requestPayment(request, chargeKey).catch(async (failure) => {
    if (isRefusal(failure) && !former.length) await open.end();
    throw failure;
  });
  const tran_id = transactionOf(session);
  // Without one nobody could find out later whether the person has paid.
  if (!tran_id) throw new OddAnswer("no transaction");
  const opened = { stage: "opened", transaction: tran_id, made: { tran_id } } as const;
  await open.update(key, opened);

  const end = await finishOutside(session, provider?.value);
  await open.update(key, { returned: Date.now() });
  const isPaid =
    end === "paid" || (await checkPayment(plan, { ...payment, ...opened }, verify)) === "paid";
  if (isPaid || end === "unavailable") await open.end();
  if (isPaid) return { tran_id };
  if (end === "unavailable")
    throw new ActionError("payment/failed", `${provider?.value} is not installed.`);
  return undefined;
}
