import { type } from "superstruct";

import { amount, entriesOf, maybe, parse } from "@/core/api/answers";
import type { PaymentProvider } from "@/core/api/payments";
import { withReadFlags } from "@/core/utils/flags";
import { type PaymentOffer, readOffer } from "@/screens/store/shared/estimation";

type Text = string | null;
/** Shown as it comes. */
type Amount = number | string | null;

/** One leg: the drop-offs in their order, and then the way back. */
export interface ExpressLeg {
  total?: Amount;
  return_trip?: boolean;
  collection_charge?: Amount;
  /** The rule by which taking cash is charged. */
  template_collection_charge?: Text;
}

/** What sending parcels costs, and what the server offers with it. */
export interface ExpressEstimation extends PaymentOffer {
  /** Before what is taken off. */
  original_total?: Amount;
  discount?: Amount;
  /** 0 when the recipients pay everything. */
  total_sender?: { total?: number } | null;
  detail: ExpressLeg[];
  /** A remembered gateway is looked for in `payment_v2` instead. */
  payment: PaymentProvider[];
  first_order_message?: Text;
}

const counted = type({ total_sender: maybe(type({ total: maybe(amount()) })) });

export function readEstimation(answer: unknown): ExpressEstimation {
  // The server only says whether cash and saved cards are taken.
  const estimation = readOffer<ExpressEstimation>(answer, { gateway: true, wallet: true });
  return {
    ...estimation,
    ...parse(counted, estimation),
    detail: entriesOf(estimation.detail).map((leg) => withReadFlags(leg, ["return_trip"])),
    payment: entriesOf(estimation.payment),
  };
}

/** Whether there is anything for the sender to pay. */
export const isSenderPaying = (estimation?: ExpressEstimation) =>
  !!estimation && estimation.total_sender?.total !== 0;
