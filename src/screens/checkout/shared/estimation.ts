import { type } from "superstruct";

import { amount, maybe, parse, recordOf } from "@/core/api/answers";
import type { Id } from "@/core/utils/sameId";
import type { PaymentCard, PaymentProvider } from "@/screens/payment/shared/payments";

type Text = string | null;
type Flag = boolean | number | null;
/** Shown as it comes, and never counted with. */
type Amount = number | string | null;

export interface FreeItemPromotion {
  item: {
    id: Id;
    name_en?: Text;
    qty?: number;
    price?: Amount;
    option?: { name?: Text } | null;
    attributes?: (string | { name?: Text })[] | null;
  };
  free_promotion_id: Id;
  free_promotion_title?: Text;
}

/** Its titles and descriptions come in each language. */
export interface DeliveryOption {
  id: Id;
  title_en?: Text;
  descritpion_en?: Text;
  default?: Flag;
}

interface TimeRange {
  /** Epoch milliseconds. */
  min: number;
  max: number;
}

/** A day on which an order can come. */
export interface ScheduleDay extends TimeRange {
  title: string;
  isToday?: Flag;
  except_time?: TimeRange[] | null;
  /** Minutes between now and the first time. */
  proximityMn?: number | null;
  /** Minutes between two times. */
  stepMn?: number | null;
}

export interface Coupon {
  id?: Id;
  code: string;
  title?: Text;
  description?: Text;
}

/** A balance that someone has given as a card. */
export interface Prize {
  id: Id;
  name?: Text;
  description?: Text;
  image?: Text;
  remain?: Amount;
}

/** What an order costs, and what the server offers with it. */
export interface OrderEstimation {
  sub_total?: Amount;
  packing_charge?: Amount;
  service_charge?: Amount;
  parking_fee?: Amount;
  tax?: Amount;
  delivery_charge?: Amount;
  surge_price?: Amount;
  surge_price_title?: Text;
  discount?: Amount;
  coupon_discount?: Amount;
  delivery_discount?: Amount;
  payment_discount?: Amount;
  plan_delivery?: Amount;
  plan_delivery_title?: Text;
  plan_subtotal?: Amount;
  plan_subtotal_title?: Text;
  prize?: Amount;
  /** What the wallet pays of it. */
  wallet_adjustment?: number;
  /** What is left to pay. */
  total: number;
  total_exchange_khr?: Text;
  exchange_rate?: Text;
  delivery_duration?: Text;
  /** The wallet's balance. */
  wallet?: number;
  payment_option?: {
    payment_methods?: Partial<Record<"cof" | "gateway" | "cash" | "wallet", boolean>> | null;
    payment_note?: Text;
  } | null;
  cards?: PaymentCard[] | null;
  payment_v2?: PaymentProvider[] | null;
  prizes?: Prize[] | null;
  /** An empty list where no tip is asked for. */
  tip_predefined?: { title_en?: Text; description_en?: Text; items?: Amount[] } | [] | null;
  coupons?: Coupon[] | null;
  available_vantra?: { id: Id }[] | null;
  first_order_message?: Text;
  goods_received_status?: {
    status?: Flag;
    confirm_message?: Text;
    tc_accept_message?: Text;
    tc_link?: Text;
  } | null;
  /** A place that isn't saved is good enough. */
  checkout_current_location?: Flag;
  free_item_promotion?: FreeItemPromotion[] | null;
  auto_add_free_item?: Flag;
  auto_add_free_item_text?: Text;
  delivery_options?: DeliveryOption[] | null;
  schedules?: ScheduleDay[] | null;
  required_pre_order?: Flag;
  notices?: string[] | null;
}

/** What the app counts with. */
const counted = type({
  total: amount(),
  wallet: maybe(amount()),
  wallet_adjustment: maybe(amount()),
});

/** An answer without a total is no price: nothing may be ordered by it. */
export function readEstimation<Estimation extends OrderEstimation>(answer: unknown): Estimation {
  const estimation = recordOf<Estimation>(answer);
  const { total, wallet, wallet_adjustment } = parse(counted, estimation);
  return { ...estimation, total, wallet, wallet_adjustment };
}

/** How the server takes it: everything that isn't cash is "Card", also while nothing is chosen. */
export type PaymentOption = "Cash" | "Card";
