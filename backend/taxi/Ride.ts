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
  payment: "Cash" | "Card";
  payment_type?: string;
  note?: string;
  tip: number;
  total: number;
  vehicleId?: number;
  /** Drivers to whom it was offered. */
  asked: number[];
  /** The offer that stands. Its end stops the driver from answering. */
  offer?: { drivers: MovingDriver[]; end(): void };
  driver?: MovingDriver;
  cancelReason?: string;
}

export const channelOf = ({ request_id }: Ride) => `taxi-${request_id}`;
