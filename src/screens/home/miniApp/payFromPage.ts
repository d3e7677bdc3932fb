import { OddAnswer } from "@/core/api/answers";
import {
  type PaymentCard,
  type PaymentProvider,
  type PaymentRequest,
  transactionOf,
} from "@/core/api/payments";
import { isRefusal } from "@/core/api/refusals";
import { newKey } from "@/core/api/request";
import { engage } from "@/core/user/engaged";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { fingerprint } from "@/core/utils/fingerprint";
import { isSet } from "@/core/utils/flags";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";
import { checkPayment } from "@/screens/payment/shared/run/checkPayment";
import { finishOutside } from "@/screens/payment/shared/run/finishOutside";
import { settleInterrupted } from "@/screens/payment/shared/run/interrupted";
import {
  openedFor,
  type OpenPayment,
  type OpenPaymentKeeper,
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

function toRequest(params: ActionParams): PaymentRequest {
  const card = params.card as PaymentCard | undefined;
  const provider = params.provider as PaymentProvider | undefined;
  return {
    order_id: toText(params.order_id),
    trans_type: toText(params.trans_type),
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
}

/** Charges, takes the person to where it is finished, and asks the server how it ended. */
async function charge(
  request: PaymentRequest,
  provider: string | undefined,
  payment: OpenPayment,
  open: OpenPaymentKeeper,
  verify: Steps["verify"],
) {
  await open.begin(payment);
  const answer = PaymentApi.requestPayment(request, payment.chargeKey);
  const session = await answer.catch(async (failure: unknown) => {
    if (isRefusal(failure) && !payment.former?.length) await open.end();
    throw failure;
  });
  const tran_id = transactionOf(session);
  // Without one nobody could find out later whether the person has paid.
  if (!tran_id) throw new OddAnswer("no transaction");
  const opened = { stage: "opened", transaction: tran_id, made: { tran_id } } as const;
  await open.update(payment.key, opened);

  const end = await finishOutside(session, provider);
  await open.update(payment.key, { returned: Date.now() });
  const isPaid =
    end === "paid" || (await checkPayment(plan, { ...payment, ...opened }, verify)) === "paid";
  if (isPaid || end === "unavailable") await open.end();
  if (isPaid) return { tran_id };
  if (end === "unavailable")
    throw new ActionError("payment/failed", `${provider} is not installed.`);
  return undefined;
}

/**
 * Pays what the page has recorded at the server, once: what an earlier request has left is settled
 * first, as for the app's own forms. Nothing comes back where the person didn't confirm, or the
 * payment didn't go through.
 */
export async function payFromPage(params: ActionParams, { getPin, verify }: Steps) {
  const request = toRequest(params);
  const { order_id, trans_type, card_id, payment_type } = request;
  const provider = (params.provider as PaymentProvider | undefined)?.value;
  // Without an id nothing tells one thing from the next.
  const draft = order_id ? fingerprint(`${trans_type} ${order_id}`) : newKey();
  const way = fingerprint(`${provider ?? card_id} ${payment_type}`);
  const userId = currentUserId();
  const isSamePerson = () => isStillHere(userId);
  const open = openPaymentOf(`mini-app:${draft}`);
  const endPurchase = engage("purchase");
  try {
    const press = { plan, draft, way, isSamePerson, whileAway: <Answer>(task: Answer) => task };
    const { outcome, goesOn } = await settleInterrupted<{ tran_id: string }>(open, press);
    if (outcome) return outcome.status === "paid" ? outcome.made : undefined;

    const needsPin = isSet((params.card as PaymentCard | undefined)?.pin_require);
    const pin = needsPin ? (await getPin()).data : undefined;
    if ((needsPin && !pin) || !isSamePerson()) return undefined;

    const former = goesOn ? openedFor(goesOn) : [];
    const unopened = former.length ? "opened" : "made";
    const payment: OpenPayment = {
      draft,
      way,
      began: Date.now(),
      // Only a card can be charged before the person has seen a page.
      stage: provider ? unopened : "asked",
      key: newKey(),
      chargeKey: (goesOn?.stage === "asked" && goesOn.chargeKey) || newKey(),
      payment_type,
      former,
    };
    return await charge({ ...request, pin }, provider, payment, open, verify);
  } finally {
    endPurchase();
  }
}
