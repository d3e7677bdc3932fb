/*
 * Holds shared key arrays; outstandingRide(7) gives ["check-outstanding", "7"], which extends the
 * outstanding key.
 */
import type { Id } from "@/core/utils/sameId";

export const paymentKeys = {
  pinIsSet: ["payment-method-pin-check"],
  biometry: ["pay-with-touch-id-enabled"],
  outstanding: ["check-outstanding"],
  outstandingRide: (id: Id) => [...paymentKeys.outstanding, String(id)],
};
