import type { Flag } from "../utils/flags";
import type { Id } from "../utils/sameId";

/** What a choice of ways to pay shows of each. */
interface Offered {
  icon?: string | null;
  /** It can't be chosen now, for this reason. */
  disabled?: Flag;
  payment_warning?: string | null;
}

/** A gateway for paying online. */
export interface PaymentProvider extends Offered {
  /** Its code, which payments carry as `payment_type`. */
  value: string;
  label?: string | null;
  description?: string | null;
  icon_description?: string | null;
}

/** A card or an account that the user has saved. The server's own tokens go back as they came. */
export interface PaymentCard extends Offered {
  id: Id;
  /** Its kind, such as "amk", "mpgs" or "ABA_PAY". */
  type?: string | null;
  title?: string | null;
  sub_title?: string | null;
  mask?: string | null;
  expire_at?: string | null;
  card_type?: string;
  ctid?: string;
  payment_type?: string;
  pwt?: string;
  /** Whether the user must confirm with the payment PIN. */
  pin_require?: Flag;
}

/** What is paid. */
export type PaymentPurpose =
  | "for_order"
  | "for_express"
  | "taxi"
  | "for_wallet"
  | "phone_topup"
  | "voucher"
  | "for_gift_card"
  | "donation"
  | "for_vantra"
  | "outstanding";

export interface PaymentRequest {
  order_id?: string;
  /** A `PaymentPurpose`, or a mini app's own. */
  trans_type?: string;
  payment_type?: string;
  amount?: number | string;
  pin?: string;
  card_id?: Id;
  has_card?: boolean;
  card_type?: string;
  ctid?: string;
  pwt?: string;
}

/** Where a payment goes on outside the app. */
export interface HandOffLinks {
  deeplink?: string | null;
  abapay_deeplink?: string | null;
  /** For phones without the gateway's app. */
  webview?: string | null;
  app_store?: string | null;
  play_store?: string | null;
  /** WeChat Pay's: `params` is the JSON text of what its app needs. */
  nonceStr?: string | null;
  orderNo?: string | null;
  params?: string | null;
}

/** A payment that the server has opened. */
export interface PaymentSession {
  tran_id?: string | null;
  data?: {
    tran_id?: string | null;
    /** A page on which to pay. */
    url?: string | null;
    /** Parts of addresses that the page leaves to other apps. */
    deeplinks?: string[] | null;
    deeplinks_payload?: HandOffLinks | null;
  } | null;
}

/** Some answers carry it beside their data. */
export const transactionOf = (session: PaymentSession | undefined) =>
  session?.data?.tran_id || session?.tran_id || undefined;

/** A way to add a card or an account. */
export interface PaymentMethodTypeOption {
  label?: string | null;
  description?: string | null;
  icon?: string | null;
  status?: Flag;
}

export interface PaymentCardList {
  data: PaymentCard[];
  /** By kind: "amk", "mpgs", "aof", "cof" or "cybersource". */
  settings?: Record<string, PaymentMethodTypeOption | null> | null;
  /** What an empty list shows. */
  payment_panel?: { title?: string | null; image?: string | null } | null;
}
