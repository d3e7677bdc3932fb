/*
 * Turns the choices of the booking panel into the parameters of a ride request. Both ends pass
 * through the same conversion, which looks up the stand at their coordinates; the payment is
 * flattened into separate fields.
 */
import type { TaxiPlace } from "@/core/store/taxi";
import { covertLatLng, type LoosePoint, pointOf } from "@/core/utils/LocationUtils";
import type { TaxiStand } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import type { useTaxiPaymentSelect } from "../paying/useTaxiPaymentSelect";
import type { BookedPlace, RequestParam } from "../shared/dispatch";

/**
 * Compares as numbers, so "11.50" equals 11.5. There is no tolerance: 11.5661 and 11.5662 are
 * different places.
 */
const isSamePlace = (one: LoosePoint, other: LoosePoint) =>
  Number(one.latitude) === Number(other.latitude) &&
  Number(one.longitude) === Number(other.longitude);

/** An end of the ride, with the taxi stand that it is at. */
const toBookedPlace = (place: TaxiPlace, stands: TaxiStand[] = []): BookedPlace => ({
  ...covertLatLng(place),
  address: place.address,
  stand_id: stands.find((stand) => isSamePlace(stand, place))?.id,
  user_addr_id: place.user_addr_id,
});

interface Booking {
  pickup: TaxiPlace;
  dropOff?: TaxiPlace;
  stands?: TaxiStand[];
  payment: ReturnType<typeof useTaxiPaymentSelect>["payment"];
  coupon?: string;
  note: string;
  tip: number;
}

/** What the server is sent for a ride. */
export function buildRequest({
  pickup,
  dropOff,
  stands,
  payment: { paymentMethod, onlinePayment, cardPayment, applyWallet },
  coupon = "",
  note,
  tip,
}: Booking): RequestParam {
  // A missing drop-off, or one without a point, is sent as an empty list. The online payment's
  // value goes before the card type, which is sent in lower case, such as "visa" for "VISA".
  return {
    coupon,
    payment: paymentMethod,
    note,
    pickup: toBookedPlace(pickup, stands),
    apply_wallet: applyWallet,
    drops: dropOff && pointOf(dropOff) ? [toBookedPlace(dropOff, stands)] : [],
    payment_type: onlinePayment?.value ?? cardPayment?.card_type?.toLowerCase(),
    payment_card_id: cardPayment?.id,
    tip,
  };
}
