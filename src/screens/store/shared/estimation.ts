import { type } from "superstruct";

import { amount, entriesOf, maybe, parse, recordOf, textsOf } from "@/core/api/answers";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { readFlags, withReadFlags } from "@/core/utils/flags";
import { numberOrZero, toNumber } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

type Text = string | null;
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
  default?: boolean;
}

interface TimeRange {
  /** Epoch milliseconds. */
  min: number;
  max: number;
}

/** A day on which an order can come. */
export interface ScheduleDay extends Partial<TimeRange> {
  title: string;
  isToday?: boolean;
  except_time?: TimeRange[] | null;
  /** How many minutes a time lasts, and what its start is a multiple of. */
  proximityMn?: number | null;
  /** Minutes between two times. */
  stepMn?: number | null;
}

export interface Coupon {
  /** What the order sends. */
  code: string;
  /** As the server words it, such as "10%". */
  discount?: Text;
  /** The kind of order that it is for, such as "Delivery All" or "Express". */
  apply_on?: Text;
  description?: Text;
  expired_date?: Text;
  usage?: Text;
  /** Of rides and parcels: what it is valid for. */
  vehicles?: { id: Id; icon?: Text; name?: Text }[] | null;
}

/** A membership that can lower the price. */
export interface MembershipPlan {
  id: Id;
  name?: Text;
  description?: Text;
  features?:
    | {
        name?: Text;
        description?: Text;
        /** How often it was used, and how often it still can be. */
        used?: number | null;
        remian?: number | null;
        /** "include", or any other word for what it doesn't cover. */
        menus?: { name?: Text; description?: Text; type?: Text }[] | null;
      }[]
    | null;
}

/** A balance that someone has given as a card. */
export interface Prize {
  id: Id;
  name?: Text;
  description?: Text;
  image?: Text;
  remain?: Amount;
}

/** What is taken. `cof` are saved cards and accounts. */
type PaymentMethods = Partial<Record<"cof" | "gateway" | "cash" | "wallet", boolean>>;

/** What an order costs, and what the server offers with it. */
export interface OrderEstimation {
  sub_total?: Amount;
  packing_charge?: Amount;
  service_charge?: Amount;
  parking_fee?: Amount;
  tax?: Amount;
  delivery_charge?: Amount;
  /** Of several stores: what the driver's calls there cost. */
  cloud_pickup_fee?: Amount;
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
    payment_methods?: PaymentMethods | null;
    payment_note?: Text;
  } | null;
  cards: PaymentCard[];
  payment_v2: PaymentProvider[];
  prizes: Prize[];
  /** An empty list where no tip is asked for. */
  tip_predefined?: { title_en?: Text; description_en?: Text; items?: Amount[] } | [] | null;
  coupons: Coupon[];
  available_vantra: MembershipPlan[];
  first_order_message?: Text;
  goods_received_status?: {
    status?: boolean;
    confirm_message?: Text;
    tc_accept_message?: Text;
    tc_link?: Text;
  } | null;
  /** A place that isn't saved is good enough. */
  checkout_current_location?: boolean;
  free_item_promotion: FreeItemPromotion[];
  auto_add_free_item?: boolean;
  auto_add_free_item_text?: Text;
  delivery_options: DeliveryOption[];
  schedules: ScheduleDay[];
  required_pre_order?: boolean;
  notices: string[];
}

/** What an estimate says of the ways to pay, whatever is ordered. */
export type PaymentOffer = Pick<
  OrderEstimation,
  | "total"
  | "wallet"
  | "wallet_adjustment"
  | "payment_option"
  | "cards"
  | "payment_v2"
  | "tip_predefined"
> &
  Partial<Pick<OrderEstimation, "prizes" | "exchange_rate">>;

/** What the app counts with. */
const counted = type({
  total: amount(),
  wallet: maybe(amount()),
  wallet_adjustment: maybe(amount()),
});

/**
 * Reads any estimate. An answer without a total is no price: nothing may be ordered by it.
 * @param unsaid What holds for methods that it doesn't name.
 */
export function readOffer<Offer extends PaymentOffer>(
  answer: unknown,
  unsaid: PaymentMethods,
): Offer {
  const offer = recordOf<Offer>(answer);
  const { total, wallet, wallet_adjustment } = parse(counted, offer);
  const { payment_option: option } = offer;
  return {
    ...offer,
    total,
    wallet,
    wallet_adjustment,
    cards: entriesOf(offer.cards),
    payment_v2: entriesOf(offer.payment_v2),
    payment_option: {
      ...option,
      payment_methods: { ...unsaid, ...readFlags(option?.payment_methods) },
    },
  };
}

const readRange = ({ min, max }: Partial<TimeRange>): TimeRange => ({
  min: numberOrZero(min),
  max: numberOrZero(max),
});

const readDay = (day: ScheduleDay): ScheduleDay => ({
  ...withReadFlags(day, ["isToday"]),
  ...readRange(day),
  except_time: day.except_time && entriesOf(day.except_time).map(readRange),
  proximityMn: toNumber(day.proximityMn),
  stepMn: toNumber(day.stepMn),
});

/** Lists may be absent. */
export function readEstimation<Estimation extends OrderEstimation>(answer: unknown): Estimation {
  const estimation = readOffer<Estimation>(answer, { cof: false });
  const { goods_received_status: notice } = estimation;
  return {
    ...withReadFlags(estimation, [
      "checkout_current_location",
      "auto_add_free_item",
      "required_pre_order",
    ]),
    prizes: entriesOf(estimation.prizes),
    coupons: entriesOf(estimation.coupons),
    available_vantra: entriesOf(estimation.available_vantra),
    free_item_promotion: entriesOf(estimation.free_item_promotion),
    delivery_options: entriesOf(estimation.delivery_options).map((option) =>
      withReadFlags(option, ["default"]),
    ),
    schedules: entriesOf(estimation.schedules).map(readDay),
    goods_received_status: notice && withReadFlags(notice, ["status"]),
    notices: textsOf(estimation.notices),
  };
}

/** How the server takes it: everything that isn't cash is "Card", also while nothing is chosen. */
export type PaymentOption = "Cash" | "Card";
