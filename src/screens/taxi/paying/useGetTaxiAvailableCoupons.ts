/*
 * Fetches the coupons that fit a vehicle type and a payment gateway, and waits until both are
 * known.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { TaxiApi } from "../shared/TaxiApi";

interface Choice {
  vehicle_type_id?: Id;
  payment_gateway?: string;
  group_id?: Id;
}

/**
 * The whole choice is part of the key, so a change of vehicle, gateway or group asks anew.
 */
const couponsQuery = (choice: Choice) =>
  queryOptions({
    queryKey: ["get_taxi_available_coupon_list", JSON.stringify(choice)],
    queryFn: ({ signal }) => TaxiApi.getTaxiAvailableCoupons(choice, signal),
    enabled: Boolean(choice.vehicle_type_id && choice.payment_gateway),
    retry: 3,
    retryDelay: 800,
  });

/** The coupons for a ride whose destination isn't known. */
export const useGetTaxiAvailableCoupons = (choice: Choice) => useQuery(couponsQuery(choice));
