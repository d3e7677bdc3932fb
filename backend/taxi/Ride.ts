import { createHash } from "node:crypto";

import type { Bilingual } from "../answers";
import type { Position } from "../world";
import type { MovingDriver } from "./fleet";

interface Stop extends Position {
  address?: string | null;
}

/** A ride from its booking to its end. */
export interface Ride {
  request_id: number;
  accountId: number;
  /** One of the texts that the app goes by. "Requested" until a driver accepts. */
  status: "Requested" | "Active" | "On Going Trip" | "Finished" | "Canceled";
  /** When it was booked. */
  time: number;
  pickup: Stop;
  drops: Stop[];
  payment: "Cash" | "Card" | "wallet";
  /** A gateway, or the kind of the saved card. */
  payment_type?: string;
  payment_card_id?: string;
  isPaid?: boolean;
  /** Of the person who booked it. */
  language?: keyof Bilingual;
  note?: string;
  tip: number;
  /** Before the coupon and the tip. */
  total: number;
  discount?: number;
  vehicleId?: number;
  /** Drivers to whom it was offered. */
  asked: number[];
  /** The offer that stands. Its end stops the driver from answering. */
  offer?: { drivers: MovingDriver[]; end(): void };
  driver?: MovingDriver;
  /** The driver waits at the pickup since then. */
  arrivedAt?: number;
  cancelReason?: string;
}

export const channelOf = ({ request_id }: Ride) => `taxi-${request_id}`;

export const isRunning = ({ status }: Ride) => status === "Active" || status === "On Going Trip";

/** What the person pays. */
export const totalOf = ({ total, discount = 0, tip }: Ride) => total - discount + tip;

/** The link's secret by which others may follow the ride. */
export const hashOf = ({ request_id, time }: Ride) =>
  createHash("sha256").update(`${request_id} ${time}`).digest("hex").slice(0, 20);
