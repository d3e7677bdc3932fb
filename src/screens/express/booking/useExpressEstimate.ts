/*
 * Prices the draft through useEstimate, with one of two calls: a new booking sends its whole
 * request, while one that only gets its missing addresses sends its id and coupon.
 */
import { useEstimate } from "@/screens/checkout/shared/price/useEstimate";

import { ExpressApi } from "../shared/ExpressApi";
import type { ExpressEstimation } from "../shared/ExpressEstimation";
import { type Booking, toEstimate } from "./toRequests";
import type { ExpressDraft } from "./useExpressDraft";

/** What the draft costs now. The newest draft's answer is the only one that counts. */
export function useExpressEstimate(draft: ExpressDraft, booking?: Booking) {
  const { isCompletion, isLater, requestId } = draft;
  // A new booking has a price only when it is whole and no address is still to come.
  const isPriced = isCompletion || (!!booking && !isLater);
  const request = booking && { verhicle_id: booking.vehicle.id, ...toEstimate(booking) };

  const estimate = useEstimate<ExpressEstimation>({
    name: "estimate-express",
    // The remark changes no price.
    body: isCompletion
      ? { requestId, coupon: booking?.coupon }
      : { ...request, return_trip_remark: undefined },
    // Outside a completion, isPriced implies a booking, so request is there whenever this runs.
    ask: (signal) =>
      request && !isCompletion
        ? ExpressApi.estimateExpress(request, signal)
        : ExpressApi.estimateExpressDestinationLater(
            { requestId: requestId ?? "", coupon_code: booking?.coupon },
            signal,
          ),
    retries: 0,
    enabled: isPriced,
  });
  // Without a price to ask for, callers get no estimation, whatever useEstimate holds.
  return { ...estimate, isPriced, estimation: isPriced ? estimate.estimation : undefined };
}
