import type { Bilingual } from "../answers";
import type { Goods } from "../stores/createMenu";
import type { Store } from "../stores/createStores";
import type { drivers, Position } from "../world";

export const status = {
  placed: 1,
  accepted: 2,
  driverFound: 4,
  pickedUp: 5,
  delivered: 6,
  refunded: 7,
  cancelled: 8,
  declined: 9,
  paymentDeclined: 11,
  unpaid: 12,
  pending: 14,
  atStore: 17,
  ready: 18,
} as const;

export type Status = (typeof status)[keyof typeof status];

interface Log {
  status: Status;
  at: number;
}

export interface Rating {
  rating: number;
  message: string;
}

/** Who sells: a store, or somebody who has no menu. */
export type Seller = Pick<
  Store,
  "store_id" | "company_name" | "name_km" | "image" | "address" | "latitude" | "longitude"
> &
  Partial<Pick<Store, "prepare_time">>;

/** As the app reads it. */
export interface Ticket {
  ticket_no: string;
  expired_date: string;
  expired: number;
  used: boolean;
  used_date?: string;
}

export interface Line {
  item: Pick<Goods, "id" | "name_en" | "name_kh" | "emoji">;
  qty: number;
  /** Of one. */
  price: number;
  /** The option, and then the add-ons. */
  options: number[];
  instruction?: string | null;
  /** What to do when it is not available. */
  item_not_vailable?: string | null;
  isFree?: boolean;
  tickets?: Ticket[];
}

/** What one store has to do with it. */
export interface Part {
  store: Seller;
  lines: Line[];
  /** Only for the store's own steps. */
  log: Log[];
  rating?: Rating;
}

export interface OrderAddress extends Position {
  user_addr_id?: number | null;
  address?: string | null;
  building_no?: string | null;
  address_type?: string | null;
  type?: string | null;
  landmark?: string | null;
}

/** What an order costs: `food_price`, `delivery_fee`... as the app's bill names them. */
export type Bill = Record<string, number | string | null | undefined> & {
  collect_from_customer: number | string;
};

export interface Order {
  id: number;
  no: string;
  accountId: number;
  service_id: number;
  /** More than one in an order from a Cloud. */
  parts: Part[];
  cloud?: { title: Bilingual; description: Bilingual };
  method: "delivery" | "pickup" | "dine-in";
  isTicket?: boolean;
  to?: OrderAddress;
  /** The note to the driver. */
  note?: string | null;
  utensil?: boolean;
  payment_method: string;
  /** The cash that the customer will hand over. */
  willPay?: number | string | null;
  scheduled_at?: string | null;
  bill: Bill;
  coupon_code?: string;
  /** Has paid the bill's `prize`. */
  giftCard?: { used: number };
  /** What has happened, the last at the end. */
  log: Log[];
  reason?: Bilingual;
  driver?: (typeof drivers)[number];
  driverRating?: Rating;
  isRated?: boolean;
  /** The customer calls the store and the driver instead. */
  hasNoCallCentre?: boolean;
  /** Of whoever looked at it last. Messages speak it too. */
  language?: keyof Bilingual;
}

export const statusOf = ({ log }: Order): Status => log.at(-1)?.status ?? status.placed;

export const has = ({ log }: Pick<Part, "log">, wanted: Status) =>
  log.some((entry) => entry.status === wanted);

const over: Status[] = [
  status.delivered,
  status.refunded,
  status.cancelled,
  status.declined,
  status.paymentDeclined,
];
export const isOver = (order: Order) => over.includes(statusOf(order));

/** Nobody has begun with it yet, or only just. */
export const isCancelable = (order: Order) =>
  ([status.placed, status.accepted, status.unpaid, status.pending] as Status[]).includes(
    statusOf(order),
  );

/** Where the driver's position is told. */
export const channelOf = ({ id }: Order) => `order.${id}`;
