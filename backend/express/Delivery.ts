import type { Context } from "hono";

import { languageOf } from "../answers";
import type { drivers, Position } from "../world";

/** Where parcels are fetched or brought, and to whom. */
export interface Stop extends Partial<Position> {
  /** Names it in the link with which its address is given later. */
  key: string;
  isLater?: boolean;
  address?: string | null;
  /** Where the platform itself wrote the address. */
  address_km?: string;
  user_addr_id?: number | null;
  name?: string | null;
  phone?: string | null;
}

export interface Drop extends Stop {
  package_type_id?: number | null;
  note?: string | null;
  /** Ids of extra services. */
  additional: number[];
  isPaidBySender: boolean;
  /** Cash that the driver takes for the sender. */
  collect_amount?: number;
  /** The way back to the sender. */
  isReturn?: boolean;
  remark?: string;
  deliveredAt?: number;
}

/** In the order in which a delivery goes through them. */
export type Status =
  | "Pending Location"
  | "Pending"
  | "Active"
  | "delivering"
  | "Finished"
  | "Canceled";

export interface Delivery {
  request_id: number;
  accountId: number;
  status: Status;
  /** An online payment is still to come. No driver looks at it before. */
  isUnpaid?: boolean;
  vehicleId: number;
  pickup: Stop;
  drops: Drop[];
  payment: "Cash" | "Card";
  apply_wallet: boolean;
  /** What the wallet has paid. */
  fromWallet?: number;
  coupon?: string | null;
  tip: number;
  note?: string | null;
  schedule_date?: string | null;
  requestedAt: number;
  acceptedAt?: number;
  arrivedAt?: number;
  driver?: (typeof drivers)[number];
  rating?: number;
  comment?: string | null;
  /** Of whoever looked at it last. Messages speak it too. */
  language?: "en" | "km";
}

export const noOf = ({ request_id }: Delivery) => `EX-${10_000 + request_id}`;

/** Where the driver's position is told. */
export const channelOf = ({ request_id }: Delivery) => `express.${request_id}`;

export const isOver = ({ status }: Delivery) => status === "Finished" || status === "Canceled";

export const isRunning = ({ status }: Delivery) => status === "Active" || status === "delivering";

/** Until the driver is at the door. */
export const isCancelable = ({ status, arrivedAt }: Delivery) =>
  status === "Pending Location" || status === "Pending" || (status === "Active" && !arrivedAt);

export const hasPlace = <Place extends Stop>(stop: Place): stop is Place & Position =>
  stop.latitude !== undefined && stop.longitude !== undefined;

export const isComplete = ({ pickup, drops }: Delivery) =>
  hasPlace(pickup) && drops.every(hasPlace);

/** Reads it in the person's name, who may hear of it in the same language later. */
export function speak(c: Context, delivery: Delivery) {
  delivery.language = languageOf(c);
  return delivery;
}
