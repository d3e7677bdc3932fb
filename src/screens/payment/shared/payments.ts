import type { Id } from "@/core/utils/sameId";

/** A gateway for paying online. */
export interface PaymentProvider {
  /** Its code, which payments carry as `payment_type`. */
  value: string;
  label?: string | null;
}

/** A card or an account that the user has saved. The server's own tokens go back as they came. */
export interface PaymentCard {
  id: Id;
  card_type?: string;
  ctid?: string;
  payment_type?: string;
  pwt?: string;
  /** Whether the user must confirm with the payment PIN. */
  pin_require?: boolean | number | null;
}

export interface PaymentRequest {
  order_id?: string;
  /** What is paid, such as "for_order". */
  trans_type?: string;
  payment_type?: string;
  pin?: string;
  card_id?: Id;
  has_card?: true;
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
