import { OddAnswer } from "@/core/api/answers";
import {
  type PaymentCard,
  type PaymentProvider,
  type PaymentRequest,
  transactionOf,
} from "@/core/api/payments";
import { PaymentApi, type VerifyRequest } from "@/screens/payment/shared/PaymentApi";
import { finishOutside } from "@/screens/payment/shared/run/finishOutside";

import { ActionError, type ActionParams, toText } from "./MiniAppAction";
import type { PinAnswer } from "./MiniAppContext";

interface Steps {
  getPin(): Promise<PinAnswer>;
  verify(payment: VerifyRequest): Promise<unknown>;
}

/**
 * Pays what the page has recorded at the server. Nothing comes back where the person didn't confirm,
 * or the payment didn't go through.
 */
export async function payFromPage(params: ActionParams, { getPin, verify }: Steps) {
  const card = params.card as PaymentCard | undefined;
  const provider = params.provider as PaymentProvider | undefined;

  let pin: string | undefined;
  if (card?.pin_require) {
    pin = (await getPin()).data;
    if (!pin) return undefined;
  }

  const request: PaymentRequest = {
    order_id: toText(params.order_id),
    trans_type: toText(params.trans_type),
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
  const session = await PaymentApi.requestPayment(request);
  const tran_id = transactionOf(session);
  // Without one nobody could find out later whether the person has paid.
  if (!tran_id) throw new OddAnswer("no transaction");
  const outcome = await finishOutside(session, provider?.value);
  if (outcome === "paid") return { tran_id };
  if (outcome === "unavailable")
    throw new ActionError("payment/failed", `${provider?.value} is not installed.`);
  return verify({ payment_type: request.payment_type, tran_id }).then(
    () => ({ tran_id }),
    () => undefined,
  );
}
