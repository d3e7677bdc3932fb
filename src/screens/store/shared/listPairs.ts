/*
 * Turns the filters of three store lists into request pairs, each with its own order of method,
 * paging and place.
 */
import { type Place, placePairs, toPairs } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

export interface ListOptions extends Place {
  perPage?: number;
  page?: number;
  deliveryMethod?: string;
}

export interface FeatureFilter {
  serviceId: Id;
  /** Where deliveries go. */
  data?: Place;
  options?: { page?: number; per_page?: number };
  deliveryMethod?: string;
}

/**
 * An empty method counts as absent too, so both ask for "delivery".
 */
const methodPair = (deliveryMethod?: string) =>
  toPairs(["filter[delivery_method]", deliveryMethod || "delivery"]);

/**
 * Whatever isn't taken out by name here goes on to `placePairs`.
 */
export const favoritePairs = ({ deliveryMethod, perPage, page, ...place }: ListOptions) => [
  ...methodPair(deliveryMethod),
  ...toPairs(["per_page", perPage], ["page", page]),
  ...placePairs(place),
];

export const featurePairs = ({ data, options, deliveryMethod }: FeatureFilter) => [
  ...methodPair(deliveryMethod),
  ...placePairs(data),
  ...toPairs(["page", options?.page], ["per_page", options?.per_page]),
];

/**
 * The method goes in as it is, without falling back to "delivery" as the other two do.
 */
export const spotlightPairs = (serviceId: Id | undefined, options: ListOptions) => [
  ...toPairs(
    ["filter[delivery_method]", options.deliveryMethod],
    ["service_id", serviceId],
    ["per_page", options.perPage],
  ),
  ...placePairs(options),
  ...toPairs(["page", options.page]),
];
