/*
 * Gives orders and trips one common shape, so that the same sheet can rate both without knowing
 * which service takes the answer. Each builder closes over its record: it turns earlier ratings
 * into opinions and supplies the functions that send a verdict, ask for permission again and
 * return the record with its new ratings. Stores have no key here and are matched by index, so a
 * verdict must list them in the order of the rateable.
 */
import { queryClient } from "@/core/queryClient";
import type { Id } from "@/core/utils/sameId";
import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import type { CloudChild, GivenRating, HistoryItem } from "../HistoryItem";
import { orderQuery } from "../useOrderDetailApi";
import { type Opinion, toGivenRating, toOpinion } from "./opinion";

/** A parcel's or a passenger's trip. Only its driver is rated. */
export interface RatedTrip {
  request_id?: Id;
  trip_id?: Id | null;
  allow_rating?: boolean;
  rating?: number | string | null;
  rating_comment?: string | null;
  /**
   * Used when `rating` is missing, empty or the number 0.
   */
  rating_driver?: GivenRating | null;
}

/** What the person has said about an order or a trip. */
export interface Verdict {
  /**
   * In the order of the rateable's stores, and empty for a trip.
   */
  stores: Opinion[];
  driver: Opinion;
  isBlackListed: boolean;
}

export interface Rateable<Rated> {
  /** Tells one from the next. */
  id: string;
  /** Otherwise it only shows what was said before. */
  isEditable: boolean;
  /** A driver has brought it. */
  hasDriver: boolean;
  /** Nothing for a trip. */
  stores: { name: string; image?: string | null; given: Opinion }[];
  driver: Opinion;
  /** Asks how the driver of something else than a delivery was: a translation key. */
  driverHint?: string;
  send(verdict: Verdict): Promise<unknown>;
  /** Whether it can still be rated, as the server then says. */
  askPermission(): Promise<boolean | undefined>;
  /**
   * Makes a copy with the new ratings and leaves the original record as it was.
   */
  withVerdict(verdict: Verdict): Rated;
}

/**
 * A cloud order gives one entry for each child, any other order exactly one. A missing name
 * becomes an empty text and a missing rating 0 stars.
 */
const storesOf = ({ is_cloud, cloud_children, ...order }: HistoryItem): Rateable<never>["stores"] =>
  is_cloud
    ? (cloud_children ?? []).map(({ company_name, company_image, company_rating }) => ({
        name: company_name ?? "",
        image: company_image,
        given: toOpinion(company_rating),
      }))
    : [
        {
          name: order.company_name ?? "",
          image: order.image,
          given: toOpinion(order.rating_company),
        },
      ];

export function rateableOrder(order: HistoryItem): Rateable<HistoryItem> {
  // The same list in the same order as in `storesOf`, which is why `stores[index]` belongs to
  // `children[index]`.
  const children = order.cloud_children ?? [];
  // Without an opinion at its index, the child ends up with no rating.
  const rateStore = (child: CloudChild, opinion?: Opinion) => ({
    ...child,
    company_rating: opinion && toGivenRating(opinion),
  });
  return {
    id: String(order.id),
    isEditable: !!order.allow_rating,
    hasDriver: !order.self_service && !order.eticket,
    stores: storesOf(order),
    driver: toOpinion(order.rating_driver),
    // Goes through the shared query, so a fetched answer also updates the record that the order's
    // screens show. A record that still counts as fresh is returned without a request. Failures
    // are retried 5 times, 6 seconds apart, so callers need a time limit of their own.
    askPermission: async () => (await queryClient.fetchQuery(orderQuery(order.id))).allow_rating,

    send({ stores, driver, isBlackListed }) {
      // The part that both kinds of order send alike. It contains the driver's fields even where
      // there is no driver.
      const body = {
        order_id: order.id,
        comment_on_driver: driver.comment,
        rate_to_driver: driver.rating,
        is_black_list: isBlackListed,
      };
      // A single store travels as two flat fields, the stores of a cloud order as a list.
      if (!order.is_cloud)
        return StoreOrderApi.rateOrder({
          ...body,
          comment_on_store: stores[0]?.comment ?? "",
          rate_to_store: stores[0]?.rating ?? 0,
        });
      // An entry looks like company_id, rating 4 and a comment. A child without an opinion is sent
      // with 0 stars.
      const rate_to_store = children.map(({ company_id }, index) => ({
        company_id,
        ...(stores[index] ?? toOpinion()),
      }));
      return StoreOrderApi.rateCloudOrder({ ...body, rate_to_store });
    },

    withVerdict: ({ stores, driver }) => ({
      ...order,
      rating_driver: toGivenRating(driver),
      ...(order.is_cloud
        ? { cloud_children: children.map((child, index) => rateStore(child, stores[index])) }
        : { rating_company: stores[0] && toGivenRating(stores[0]) }),
    }),
  };
}

/** How a service takes the ratings of its trips. */
export interface TripRating {
  rate(
    requestId: Id,
    rating: { rating: number; comment: string; is_black_list: boolean },
  ): Promise<unknown>;
  /**
   * Has to give the trip's current record, from which `allow_rating` is read.
   */
  reload(trip: RatedTrip): Promise<object>;
  driverHint?: string;
}

export const rateableTrip = <Trip extends RatedTrip>(
  trip: Trip,
  { rate, reload, driverHint }: TripRating,
): Rateable<Trip> => ({
  id: String(trip.request_id),
  isEditable: !!trip.allow_rating,
  hasDriver: true,
  stores: [],
  driver: trip.rating
    ? toOpinion({ rating: trip.rating, message: trip.rating_comment })
    : toOpinion(trip.rating_driver),
  driverHint,
  // A trip has only its driver to send, so the verdict's stores are ignored.
  send: ({ driver: { rating, comment }, isBlackListed: is_black_list }) =>
    rate(trip.request_id ?? "", { rating, comment, is_black_list }),
  // The cast is not checked at run time: a record without the field gives undefined, which the
  // sheet takes as no answer.
  askPermission: async () => ((await reload(trip)) as RatedTrip).allow_rating,
  // The stars are stored as text, 4 as "4", and take precedence over `rating_driver` when the trip
  // is read again.
  withVerdict: ({ driver }) => ({
    ...trip,
    rating: String(driver.rating),
    rating_comment: driver.comment,
  }),
});
