import { type } from "superstruct";

import { amount, entriesOf, maybe, parse, recordOf } from "@/core/api/answers";
import type { PaymentCard, PaymentProvider } from "@/screens/payment/shared/payments";

type Text = string | null;
/** Shown as it comes. */
type Amount = number | string | null;

/** One leg: the drop-offs in their order, and then the way back. */
export interface ExpressLeg {
  total?: Amount;
  return_trip?: boolean | number | null;
  collection_charge?: Amount;
  /** The rule by which taking cash is charged. */
  template_collection_charge?: Text;
}

/** What sending parcels costs, and what the server offers with it. */
export interface ExpressEstimation {
  /** Before what is taken off. */
  original_total?: Amount;
  discount?: Amount;
  /** The wallet's balance, and what it pays. */
  wallet?: Amount;
  wallet_adjustment?: Amount;
  total: Amount;
  /** 0 when the recipients pay everything. */
  total_sender?: { total?: Amount } | null;
  detail: ExpressLeg[];
  /** A list where no tip is asked for. */
  tip_predefined?: { title_en?: Text; description_en?: Text; items?: Amount[] } | [] | null;
  payment_option?: {
    payment_methods?: Partial<Record<"cash" | "cof", boolean | null>> | null;
    payment_note?: Text;
  } | null;
  payment: PaymentProvider[];
  /** Where a remembered gateway is looked for. */
  payment_v2: PaymentProvider[];
  cards: PaymentCard[];
  first_order_message?: Text;
}

const counted = type({
  total: amount(),
  total_sender: maybe(type({ total: maybe(amount()) })),
  wallet: maybe(amount()),
  wallet_adjustment: maybe(amount()),
});

/** An answer without a total is no price: nothing may be booked by it. */
export function readEstimation(answer: unknown): ExpressEstimation {
  const estimation = recordOf<ExpressEstimation>(answer);
  parse(counted, estimation);
  return {
    ...estimation,
    detail: entriesOf(estimation.detail),
    payment: entriesOf(estimation.payment),
    payment_v2: entriesOf(estimation.payment_v2),
    cards: entriesOf(estimation.cards),
  };
}
