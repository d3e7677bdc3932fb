import { useMutation, useQueryClient } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import {
  type ChangedPayment,
  type ChangedRoute,
  TaxiApi,
  type TaxiRating,
} from "../shared/TaxiApi";
import { rideQuery } from "../shared/useRideHistory";

// What a person asks of a ride that is requested or running.

/** Books the ride. */
export const useRequestTripId = () =>
  useMutation({ mutationKey: ["taxi-request-trip-id"], mutationFn: TaxiApi.getRequestId });

/** What another drop-off would cost. */
export const useRequestEstimate = () =>
  useMutation({
    mutationKey: ["mutateReEstimate"],
    mutationFn: ({ requestId, params }: { requestId: Id; params: ChangedRoute }) =>
      TaxiApi.taxiReEstimate(requestId, params),
  });

export const useConfirmChangeDropOff = () =>
  useMutation({
    mutationFn: ({ requestId, params }: { requestId: Id; params: ChangedRoute }) =>
      TaxiApi.taxiConfirmChangeDropOff(requestId, params),
  });

export const useCancelTaxiRequest = () =>
  useMutation({
    mutationFn: ({ dispatchId, reason }: { dispatchId: Id; reason: string }) =>
      TaxiApi.cancelDispatch(dispatchId, { reason }),
  });

export const useChangePayment = () =>
  useMutation({
    mutationFn: ({ requestId, params }: { requestId: Id; params: ChangedPayment }) =>
      TaxiApi.taxiChangePayment(requestId, params),
  });

/** The ride's detail shows the rating at once. */
export function useTaxiRating(tripId?: Id) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ requestId, data }: { requestId: Id; data: TaxiRating }) =>
      TaxiApi.taxiRating(requestId, data),
    onSuccess: (_, { data: { rating } }) =>
      cache.setQueryData(rideQuery(tripId).queryKey, (trip) => trip && { ...trip, rating }),
    // The answer may be lost, and the rating there all the same.
    onError: () => void cache.invalidateQueries({ queryKey: rideQuery(tripId).queryKey }),
  });
}
