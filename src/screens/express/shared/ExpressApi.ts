/*
 * Wraps the server's express endpoints, from vehicle types and estimates to dispatch, cancelling,
 * history and rating. Calls put ids into the path through `segment` and send what remains as body
 * or query. Answers that the app relies on pass through a reader first: estimates through
 * `readEstimation`, bookings through `readBooking`, trips through `readTrip` or `readRow`. No
 * state is kept between calls. A booking's `request_id` is what the later calls for detail,
 * cancelling, redispatch and rating take.
 */
import { any, type } from "superstruct";

import { entriesOf, id, listBody, listOf, parse } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import type { ExpressPackageType, ExpressVehicle } from "@/core/store/express";
import { isSet, withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

import { type ExpressEstimation, readEstimation } from "./ExpressEstimation";
import { type ExpressTrip, readRow, readTrip } from "./ExpressTrip";

const base = "/api/v1/customer/express";

/**
 * The flags sit beside the list, not inside it, so `getVerhicleType` returns the whole body where
 * `packageType` returns just the list.
 */
interface VehicleTypes {
  data: ExpressVehicle[];
  /** An address may be left to be given later. */
  destination_later?: boolean;
  /** The driver may take cash for the sender. */
  is_cash_collection?: boolean;
}

export interface ExpressCashCollectionTemplate {
  data: {
    /** The lowest and the highest amount, as in "0-50". */
    range_price: string;
    charge: number | string;
    /** "%" of the amount, or the sign of a fixed charge's currency. */
    charge_type: string;
    /** How the table names it. */
    collection_charge?: string | null;
  }[];
  settings?: { max_collect_amount?: number | string | null } | null;
}

export interface ExpressBooking {
  request_id: string;
  /** Addresses are still to come. */
  isLater: boolean;
}

/** "" stands for an address that is still to come. */
interface Place {
  latitude: number | "";
  longitude: number | "";
}

interface Drop extends Place {
  /** The extra services. */
  additional: Id[];
  /** Only with an amount that the driver takes from the recipient. */
  is_cash_collection?: boolean;
  collect_amount?: number;
}

export interface ExpressEstimateRequest {
  pickup: Place;
  /** Without the way back. */
  drops: (Drop & { paid_by_sender: boolean })[];
  coupon?: string;
  apply_wallet: boolean;
  return_trip: boolean;
  return_trip_remark: string;
}

interface Stop extends Place {
  address: string;
  phone?: string;
  country_code: string;
  /** Only of a saved address. */
  user_addr_id?: Id;
}

/**
 * Takes over the coupon, wallet and return-trip fields of an estimate, so a field added there is
 * asked for here too. Pickup and drop-offs are replaced by fuller ones.
 */
export interface ExpressDispatchRequest extends Omit<ExpressEstimateRequest, "pickup" | "drops"> {
  payment: "Cash" | "Card";
  favorite_driver_first: boolean;
  note: string;
  change: string;
  tip_amount: number;
  pickup: Stop & {
    contact_name?: string;
    /** As `formatWireTime` writes it. Absent for now. */
    schedule_date?: string;
    pickup_location_later: boolean;
  };
  drops: (Stop &
    Drop & {
      package_type_id?: Id;
      name?: string;
      /**
       * The payer is a word here, where a drop-off of the estimate has the boolean
       * `paid_by_sender`.
       */
      payment_by: "Sender" | "Receiver";
      note?: string;
      drop_location_later: boolean;
    })[];
}

interface Rating {
  rating: number;
  is_black_list: boolean;
  comment?: string;
}

/**
 * Superstruct's `type` lets further fields through and `any` accepts a missing `data`, so
 * `request_id` is the one field that is really checked.
 */
const bookingAnswer = type({ request_id: id(), data: any() });

function readBooking(answer: unknown): ExpressBooking {
  const { request_id, data } = parse(bookingAnswer, answer);
  // `data` may be null or absent, hence the `?.`.
  return { request_id, isLater: isSet(data?.has_destination_later) };
}

/** Sends parcels. */
export const ExpressApi = {
  async packageType(signal?: AbortSignal) {
    const path = "/api/v1/customer/package-type";
    const { data } = await request.get<{ data: ExpressPackageType[] }>(path, { signal });
    return listOf<ExpressPackageType>(data);
  },

  // `kind` goes into the query as it stands, without `segment`, so pass a plain word such as
  // "express".
  async getVerhicleType({ type: kind }: { type: string }, signal?: AbortSignal) {
    const path = `/api/v1/customer/vehicle-type?filter[type]=${kind}`;
    const answer = listBody(await request.get<VehicleTypes>(path, { signal }));
    return withReadFlags(answer, ["destination_later", "is_cash_collection"]);
  },

  // `verhicle_id` is split off for the path and does not appear in the body. Pricing gets the
  // timeout `patience` instead of the default one, and the signal lets a caller drop an estimate
  // that newer input has overtaken.
  estimateExpress: async (
    { verhicle_id, ...body }: ExpressEstimateRequest & { verhicle_id: Id },
    signal?: AbortSignal,
  ): Promise<ExpressEstimation> =>
    readEstimation(
      await request.post(`${base}/estimate/${segment(verhicle_id)}`, body, {
        signal,
        timeout: patience,
      }),
    ),

  // Only the coupon is sent, because the stops are looked up by the request's id. Without a code
  // `coupon` is undefined, which JSON leaves out.
  estimateExpressDestinationLater: async (
    { requestId, coupon_code }: { requestId: Id; coupon_code?: string },
    signal?: AbortSignal,
  ): Promise<ExpressEstimation> =>
    readEstimation(
      await request.post(
        `${base}/destination/later/re-estimate/${segment(requestId)}`,
        { coupon: coupon_code },
        { signal, timeout: patience },
      ),
    ),

  // A caller that repeats an attempt should pass the same `idempotencyKey`, since a new key marks
  // a new booking.
  dispatchExpress: async (vehicleId: Id, body: ExpressDispatchRequest, idempotencyKey?: string) =>
    readBooking(
      await request.post(`${base}/dispatch/${segment(vehicleId)}`, body, { idempotencyKey }),
    ),

  /** Sends off a booking whose addresses came later. */
  dispatchExpressWithDestinationLater: async (
    {
      requestId,
      ...body
    }: {
      /**
       * Goes into the path; the fields after it make up the body.
       */
      requestId: Id;
      payment: "Cash" | "Card";
      coupon: string;
      tip_amount: number;
      schedule_date?: string;
    },
    idempotencyKey?: string,
  ) =>
    readBooking(
      await request.post(`${base}/update/status/${segment(requestId)}`, body, { idempotencyKey }),
    ),

  // Gives back the server's answer as it is, not an `ExpressBooking` as the two dispatch calls do.
  // The id stays the one passed in.
  redispatchExpress: (
    body: Pick<
      ExpressDispatchRequest,
      "payment" | "coupon" | "favorite_driver_first" | "note" | "change" | "pickup" | "drops"
    >,
    requestId: Id,
  ) => request.post(`${base}/re-dispatch/${segment(requestId)}`, body),

  cancelExpress: ({ express_id, reason }: { express_id: Id; reason: string }) =>
    request.post(`${base}/cancel/${segment(express_id)}`, { reason }, { isUnread: true }),

  /** A next page's address gets the conditions once more, as the server wants it. */
  async getExpressHistory(
    statuses: string[] = [],
    perPage?: number,
    nextUrl?: string,
    signal?: AbortSignal,
  ) {
    // ["Finished", "Active"] is sent as "Finished,Active"; without statuses the filter is an empty
    // text.
    const query = { filter_status: statuses.join(","), per_page: perPage };
    // `nextUrl` replaces the path of the first page, while the query above is passed along either
    // way.
    const path = nextUrl ?? `${base}/history`;
    const body = await request.get<ApiEnvelope<ExpressTrip[]>>(path, { query, signal });
    // Spreading the body first keeps the paging fields beside the rows; `data` has to come after
    // it, or the unread rows would win.
    return { ...body, data: listOf<ExpressTrip>(body.data).map(readRow) };
  },

  async getExpressHistoryDetail(requestId: Id, signal?: AbortSignal) {
    const path = `${base}/detail/${segment(requestId)}`;
    return readTrip((await request.get<{ data: ExpressTrip }>(path, { signal })).data);
  },

  // The settings stay beside the rows, so the highest amount that may be collected arrives with
  // the price table.
  async getCashCollectionPricing(signal?: AbortSignal) {
    const path = `${base}/template/collection/cash`;
    const body = await request.get<ExpressCashCollectionTemplate>(path, { signal });
    return { ...body, data: entriesOf(body.data) };
  },

  /** The request behind a shared link. */
  async getExpressTracking(trackingId: Id, signal?: AbortSignal) {
    const path = `${base}/tracking/${segment(trackingId)}`;
    const { data } = await request.get<{ data: unknown }>(path, { signal });
    // Nothing but the id is checked and returned; `getExpressHistoryDetail` takes it to load the
    // trip itself.
    return parse(type({ request_id: id() }), data).request_id;
  },

  expressRating: (requestId: Id, body: Rating) =>
    request.post(`${base}/rating/${segment(requestId)}`, body, { isUnread: true }),
};
