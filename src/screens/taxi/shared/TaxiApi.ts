/*
 * Makes the taxi requests, from finding vehicles and prices through booking, payment and changes
 * to rating and history. The methods keep no state between calls; what ties them together is the
 * request id that getRequestId brings back and that dispatch, cancelling, payment, route changes
 * and rating put into their paths. Answers with lists or trips are brought into a steady shape
 * here, through helpers such as listOf, entriesOf and readRide, so that callers need not check
 * them again. Calls whose answer does not matter are marked isUnread.
 */
import { any, type as shape } from "superstruct";

import { entriesOf, id, listBody, listOf, parse, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { TaxiVehicle, TaxiVehicleGroup } from "@/core/store/taxi";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import type { CancelReason, DispatchAnswer, RequestParam, RideRequest } from "./dispatch";
import type { EstimateAnswer, EstimateQuestion } from "./estimate";
import type { NearbyAnswer } from "./nearby";
import type { TaxiCoupon } from "./TaxiCoupon";
import { readRide, type TaxiTrip } from "./TaxiTrip";

export interface VehicleTypes {
  data: TaxiVehicleGroup[];
  /** A group is booked, not one of its vehicles. */
  just_go?: boolean;
  /** A ride may begin without a destination. */
  enable_destination_later?: boolean;
  /** Several drivers are asked at once. */
  challenging?: boolean;
}

export interface TaxiAnnouncement {
  image?: string | null;
  title?: string | null;
  body?: string | null;
  link?: string | null;
}

/**
 * The whole route, not just what changed: taxiReEstimate and taxiConfirmChangeDropOff take the
 * same shape, so the route that was priced can be sent on as it is.
 */
export interface ChangedRoute {
  pickup: Coordinate;
  drops: (Coordinate & { address?: string | null })[];
}

export interface ChangedPayment {
  payment: "Cash" | "Card";
  payment_gateway?: string;
  payment_card_id?: string;
}

export interface TaxiRating {
  rating: number;
  is_black_list: boolean;
  comment: string;
}

/**
 * The caller's names for the history filters; getRideHistory turns them into the server's query
 * names.
 */
interface HistoryFilter {
  filterStatuses?: string[];
  page: number;
  perPage?: number;
  isToday?: boolean;
}

const taxi = "/api/v1/customer/taxi";

/**
 * Picks the two fields by name, so that an address or anything else on the given place does not
 * travel with the request.
 */
const toPoint = ({ latitude, longitude }: Coordinate) => ({ latitude, longitude });

/** Today, as the server writes dates, whatever the app's language. */
const today = () => new Date().toLocaleDateString("sv-SE");

/**
 * Null, {} and [] all count as empty; an object with a single key does not.
 */
const isEmpty = (data: unknown) =>
  data === null || (typeof data === "object" && !Object.keys(data).length);

/** People go on without a stop's suggestion, or without reasons to choose from, that take longer. */
const shortTimeout = 3000;

/** Questions that people wait for on the screen. */
const timeout = 15_000;

export const TaxiApi = {
  async getVehicleType({ latitude, longitude }: Coordinate, signal?: AbortSignal) {
    // Copied field by field, because the caller's object may carry more than a point.
    const query = { latitude, longitude };
    const path = `${taxi}/vehicle-type`;
    const answer = listBody(await request.get<VehicleTypes>(path, { query, signal }));
    // The envelope and each group have flags of their own to read. The vehicles go through
    // entriesOf, so that each group offers a list to walk through.
    return {
      ...withReadFlags(answer, ["just_go", "enable_destination_later", "challenging"]),
      data: answer.data.map((group) => ({
        ...withReadFlags(group, ["default", "random"]),
        vehicles: entriesOf(group.vehicles),
      })),
    };
  },

  async getCancelReason(signal?: AbortSignal) {
    const path = "/api/v1/customer/cancel-reason/trip";
    // Uses the short limit, as people can cancel without the list of reasons.
    const options = { signal, timeout: shortTimeout };
    const { data } = await request.get<{ data: CancelReason[] }>(path, options);
    return listOf<CancelReason>(data);
  },

  /** Books a ride. The app never repeats it by itself. */
  async getRequestId({
    vehicleId,
    group_id,
    params,
  }: {
    vehicleId?: Id;
    group_id?: Id;
    params: RequestParam;
  }) {
    // The vehicle goes out as vehicle_id here and in estimatePrice, but as vehicle_type_id in
    // getNearByDrivers.
    const query = { group_id, vehicle_id: vehicleId };
    const options = { query, dropEmpty: true, timeout };
    const answer = await request.post(`${taxi}/dispatch`, params, options);
    // Called for its check alone: the request id is what the later calls depend on, while the
    // channel may be anything. The result is dropped and the whole answer returned, with the
    // fields that this shape does not name.
    parse(shape({ request_id: id(), notification_channel: any() }), answer);
    return answer as RideRequest;
  },

  /** Offers the request to the next driver. `auto` is false when the person asks for it. */
  async taxiRedispatchDriver({ requestId, auto }: { requestId: Id; auto: boolean }) {
    const path = `${taxi}/dispatch/driver/${segment(requestId)}`;
    // Goes through recordOf before its flag and drivers are read, and driver_infos is then
    // replaced by a list made with entriesOf.
    const answer = recordOf<DispatchAnswer>(await request.post(path, { auto }, { timeout }));
    return {
      ...withReadFlags(answer, ["challenging"]),
      driver_infos: entriesOf(answer.driver_infos),
    };
  },

  cancelDispatch: (requestId: Id, body: { reason: string }) =>
    request.post(`${taxi}/cancel/${segment(requestId)}`, body, { isUnread: true, timeout }),

  async estimatePrice(question: EstimateQuestion, signal?: AbortSignal) {
    const { coupon, pickUp, dropOff, paymentMethod, paymentType, paymentCardId } = question;
    // The card's id goes along when the method is "Card" and both the payment type and the id are
    // known. Otherwise this is a falsy value, and spreading it into the body adds nothing.
    const hasCard = paymentMethod === "Card" && paymentType && paymentCardId;
    // The server takes a list of drops, but a single destination is priced here.
    // `all_vehicle_types` asks for the other vehicles too, which come back as other_vehicle_types.
    const body = {
      coupon,
      all_vehicle_types: true,
      payment: paymentMethod,
      pickup: toPoint(pickUp),
      drops: [toPoint(dropOff)],
      payment_type: paymentType,
      ...(hasCard && { payment_card_id: paymentCardId }),
    };
    const query = { group_id: question.group_id, vehicle_id: question.vehicleId };
    const options = { query, dropEmpty: true, signal, timeout };
    const answer = recordOf<EstimateAnswer>(await request.post(`${taxi}/estimate`, body, options));
    return {
      ...answer,
      other_vehicle_types: listOf<TaxiVehicle>(answer.other_vehicle_types),
      coupons: entriesOf(answer.coupons),
    };
  },

  async getNearByDrivers(
    { latitude, longitude, vehicleId, group_id }: Coordinate & { vehicleId?: Id; group_id?: Id },
    signal?: AbortSignal,
  ) {
    // `||` and not `??`: an empty or zero id becomes undefined as well, so that it does not go out
    // as a filter.
    const query = {
      latitude,
      longitude,
      group_id: group_id || undefined,
      vehicle_type_id: vehicleId || undefined,
    };
    return listBody(await request.get<NearbyAnswer>(`${taxi}/nearby`, { query, signal }));
  },

  async getRideHistory(
    { filterStatuses, page, perPage, isToday }: HistoryFilter,
    signal?: AbortSignal,
  ) {
    // Statuses are joined by commas, so ["a", "b"] becomes "a,b". A perPage of 0 counts as not
    // given. The date is the device's own day in the form year-month-day, and is set just when
    // isToday is true.
    const query = {
      page,
      "filter[status]": filterStatuses?.join(","),
      per_page: perPage || undefined,
      "filter[date]": isToday ? today() : undefined,
    };
    const path = "/api/v1/customer/ride/history";
    const body = await request.get<ApiEnvelope<TaxiTrip[]>>(path, { query, signal });
    // Keeps the rest of the envelope next to the list, and passes every ride through readRide, as
    // the detail and the current trip are.
    return { ...body, data: listOf(body.data).map(readRide) };
  },

  async getTaxiHistoryDetail(tripId: Id, signal?: AbortSignal) {
    const path = `/api/v1/customer/ride/detail/${segment(tripId)}`;
    const { data } = await request.get<{ data: TaxiTrip }>(path, { signal });
    return readRide(data);
  },

  /** The running trip, or null when the server says that there is none. */
  async getCurrentTaxiTrip(signal?: AbortSignal) {
    // The server can say "no trip" in two ways, by an empty answer or by a 404, and both become
    // null.
    try {
      const { data } = await request.get<{ data: TaxiTrip }>(`${taxi}/current/trip`, { signal });
      return isEmpty(data) ? null : readRide(data);
    } catch (error) {
      if (parseErrorSync(error).status === 404) return null;
      // Other failures go on to the caller. Turning them into null as well would make a lost
      // connection look like the end of the ride.
      throw error;
    }
  },

  /** The order that an online payment of the ride pays for. */
  async taxiRequestPaymentId(requestId: Id, idempotencyKey?: string) {
    // The caller picks the key, and so can send the same one when it repeats the request.
    const answer = await request.post(`${taxi}/pay/${segment(requestId)}`, {}, { idempotencyKey });
    // The answer must have a taxi_payment_id that passes as an id, since the payment cannot go on
    // without it.
    return parse(shape({ taxi_payment_id: id() }), answer);
  },

  // Asks for the totals before and after the change. Either may be missing, and may come as a
  // number or a string, so convert them before reckoning.
  taxiReEstimate: async (requestId: Id, body: ChangedRoute) =>
    recordOf<{ previous_total?: number | string; total?: number | string }>(
      await request.post(`${taxi}/re-estimate/${segment(requestId)}`, body, { timeout }),
    ),

  // Sends the changed route itself. No new total is read from this answer; taxiReEstimate is the
  // call that gives one.
  taxiConfirmChangeDropOff: (requestId: Id, body: ChangedRoute) =>
    request.post(`${taxi}/re-calculate/${segment(requestId)}`, body, { isUnread: true }),

  taxiChangePayment: (requestId: Id, body: ChangedPayment) =>
    request.post(`${taxi}/switch/payment/${segment(requestId)}`, body, { isUnread: true }),

  taxiRating: (requestId: Id, body: TaxiRating) =>
    request.post<{ data?: { message?: string } }>(`${taxi}/rating/${segment(requestId)}`, body, {
      isUnread: true,
    }),

  async getTaxiAvailableCoupons(
    { vehicle_type_id, payment_gateway }: { vehicle_type_id?: Id; payment_gateway?: string },
    signal?: AbortSignal,
  ) {
    // Both filters are optional, and dropEmpty is set for when one of them has no value.
    const query = { vehicle_type_id, payment_gateway };
    const options = { query, dropEmpty: true, signal };
    return listBody(await request.get<{ data: TaxiCoupon[] }>(`${taxi}/coupons`, options));
  },

  /** Nothing where there is none. */
  async getTaxiAnnouncement({ latitude, longitude }: Coordinate, signal?: AbortSignal) {
    const query = { latitude, longitude };
    const path = `${taxi}/announcements`;
    const { data } = await request.get<{ data?: TaxiAnnouncement | null }>(path, { query, signal });
    // An empty one may come as an empty list.
    return data?.title || data?.body || data?.image ? data : null;
  },
};
