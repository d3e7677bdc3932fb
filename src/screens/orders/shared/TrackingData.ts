import { entriesOf } from "@/core/api/answers";

/** When an order has reached a status. */
export interface StatusLog {
  /** One of `OrderStatusIDs`. */
  status_code: number;
  timestamp?: number | string | null;
  /** "31/Dec/2026 06:30 PM", where there is no `timestamp`. */
  date_time?: string | null;
}

/** The entry of a status, if it was reached. The latest counts. */
export const logOf = (logs: StatusLog[] | null | undefined, status: unknown) =>
  entriesOf(logs).findLast(({ status_code }) => Number(status_code) === Number(status));

/** How far an order has got. */
export interface TrackingData {
  data: StatusLog[];
  driver_name?: string | null;
  /** The driver's. */
  phone?: string | null;
  /** The customer may cancel now. */
  cancelable?: boolean;
  call_center_not_available?: boolean;
  /** Each store's own log, for a Cloud order. */
  cloud_children?: { company_name?: string | null; status_logs?: StatusLog[] | null }[] | null;
}
