import { type } from "superstruct";

import { amount, entriesOf, maybe, parse, recordOf } from "@/core/api/answers";
import type { PaymentProvider } from "@/core/api/payments";
import type { PaymentOffer } from "@/screens/store/shared/estimation";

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

const counted = type({
  total: amount(),
  total_sender: maybe(type({ total: maybe(amount()) })),
  wallet: maybe(amount()),
  wallet_adjustment: maybe(amount()),
});

/** An answer without a total is no price: nothing may be booked by it. */
export function readEstimation(answer: unknown): ExpressEstimation {
  const estimation = recordOf<ExpressEstimation>(answer);
  const { payment_option: option } = estimation;
  return {
    ...estimation,
    ...parse(counted, estimation),
    detail: entriesOf(estimation.detail),
    payment: entriesOf(estimation.payment),
    payment_v2: entriesOf(estimation.payment_v2),
    cards: entriesOf(estimation.cards),
    // The server only says whether cash and saved cards are taken.
    payment_option: {
      ...option,
      payment_methods: { gateway: true, wallet: true, ...option?.payment_methods },
    },
  };
}

/** Whether there is anything for the sender to pay. */
export const isSenderPaying = (estimation?: ExpressEstimation) =>
  !!estimation && estimation.total_sender?.total !== 0;
