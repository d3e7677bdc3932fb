/*
 * Gathers the state of the booking panel in one object. The ends and the vehicle come from the
 * taxi store, the payment and the extras from their own hooks; together they feed the price query,
 * whose answer decides which vehicles, coupons and tips are offered. The nearby query adds drivers
 * and stands. When enough is chosen, a ride is handed to `useRideRequest`, whose actions are
 * returned with the rest.
 */
import { useIsMutating } from "@tanstack/react-query";

import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useTypedSelector } from "@/core/store";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { suggesting } from "@/screens/address/shared/taxiStops/TaxiStopApi";
import { useTaxiPaymentMethod } from "@/screens/payment/shared/ways/useTaxiPaymentMethod";

import { useQueryNearbyDriver } from "../parts/useQueryNearbyDriver";
import { useTaxiPaymentSelect } from "../paying/useTaxiPaymentSelect";
import { useTaxiVehiclePrice } from "../vehicles/useTaxiVehiclePrice";
import { useVehicleChoice } from "../vehicles/useVehicleChoice";
import { useExtras } from "./useExtras";
import type { RebookParams } from "./useRebook";
import { useRideRequest } from "./useRideRequest";

interface Options {
  serviceId?: Id;
  rebook?: RebookParams;
  /** The pickup may change at any moment. */
  isPickupOpen: boolean;
  /**
   * Set when the drop-off was taken away in the route editor. It is acted on at the next focus.
   */
  isDropOffRemoved: boolean;
  pickDropOff(): void;
}

/** The choices of the booking panel, and the booking itself. */
export function useTaxiBooking({
  serviceId,
  rebook,
  isPickupOpen,
  isDropOffRemoved,
  pickDropOff,
}: Options) {
  const { deliveryAddress } = useDeliveryAddress();
  const { data: settings } = useAppSettingApi();
  const { data: methods, error, refetch: reloadMethods } = useTaxiPaymentMethod();
  const { pickup, drops, vehicleGroup, selectedVehicle } = useTypedSelector(({ taxi }) => taxi);
  const [dropOff] = drops;
  const { payment, ...pay } = useTaxiPaymentSelect(methods?.saved_card_list);
  const { paymentMethod, cardPayment, onlinePayment } = payment;
  /** An end was chosen, and doesn't count yet. */
  const isEndOpen = useIsMutating({ mutationKey: suggesting }) > 0;

  const from = pointOf(pickup);
  const to = pointOf(dropOff);
  // Left out for a random group, so prices, coupons and drivers are asked for by group alone.
  const vehicleId = vehicleGroup?.random ? undefined : selectedVehicle?.id;
  const group_id = vehicleGroup?.id;
  const { manualCoupons, ...extras } = useExtras({ vehicleId, group_id, paymentMethod });
  const { coupon, selectedTip } = extras;

  // An earlier ride is filled in with the vehicles at its own pickup.
  const price = useTaxiVehiclePrice(
    pointOf(rebook?.pickup) ?? from ?? pointOf(deliveryAddress),
    from && to && !rebook && vehicleGroup
      ? {
          pickUp: from,
          dropOff: to,
          coupon: coupon?.code,
          paymentMethod,
          paymentType: cardPayment?.card_type ?? onlinePayment?.value,
          paymentCardId: cardPayment && String(cardPayment.id),
          vehicleId,
          group_id,
        }
      : undefined,
  );
  const { isJustGo, enableDestinationLater, challenging } = price.data;
  // Held back while an earlier ride waits to be filled in, since `useRebook` sets the vehicle for
  // that one.
  const choice = useVehicleChoice({
    vehicleGroup: price.data.vehicleGroup,
    isReady: price.isVehicleFetched && !rebook,
  });
  // Without a pickup point the spread adds no coordinates to the query.
  const nearby = useQueryNearbyDriver({ ...from, vehicleId, group_id });
  const { tipPredefined, coupons } = price.taxiEstimate;

  // A ride of the just-go kind can do without a vehicle if its group is random; otherwise a
  // vehicle is needed.
  const isChosen = Boolean(choice.vehicle || (isJustGo && choice.group?.random));
  const isAvailable = isChosen && Boolean(nearby.data?.availableDrivers.length);
  /** Only an earlier ride without a drop-off has one at 0, 0. */
  const isNeedSetDropOff =
    !enableDestinationLater && dropOff?.latitude === 0 && dropOff.longitude === 0;
  // A running estimate counts as offering tips, as its list isn't known yet. Cash rules a tip out,
  // and so does a drop-off at latitude 0. No drop-off at all doesn't, since undefined differs from
  // 0.
  const isContainTip =
    (Boolean(tipPredefined?.items?.length) || price.isEstimating) &&
    paymentMethod !== "Cash" &&
    dropOff?.latitude !== 0;
  // False until the settings have loaded.
  const isNoDestinationCanPayOnlyCash = !to && Boolean(settings?.destination_later_cash_only);

  // Replaces the plain `onClearPaymentMethod` in the result, so that the tip is reset together
  // with the payment. Otherwise an old tip would come back with the next method other than cash.
  const payCash = () => {
    pay.onClearPaymentMethod();
    extras.setSelectedTip(0);
  };
  // Focus returns here after the route editor. If the drop-off was removed there and such rides
  // are cash only, a card or online payment chosen earlier can't stay.
  useOnFocus(() => {
    if (isDropOffRemoved && isNoDestinationCanPayOnlyCash) payCash();
  });

  // For just-go the group is enough. Otherwise a vehicle id is required, so a random group alone
  // leaves the ride incomplete and a request does nothing.
  const isComplete = Boolean(from && (isJustGo ? group_id : vehicleId));
  // `onRequestDispatch` is taken out of the rest because the result below swaps it for
  // `pickDropOff` while a drop-off is still needed. A tip chosen earlier is sent as 0 when tips
  // don't apply.
  const { onRequestDispatch, ...request } = useRideRequest(
    pickup && isComplete
      ? {
          pickup,
          dropOff: to && dropOff,
          stands: nearby.data?.pin_points,
          payment,
          coupon: coupon?.code,
          note: extras.note,
          tip: isContainTip ? selectedTip : 0,
          vehicleGroup: choice.group,
          vehicle: choice.vehicle,
          serviceId,
          disableCancelButton: Boolean(cardPayment),
          challenging: Boolean(challenging),
        }
      : undefined,
  );

  // An error in loading the payment methods is passed on only while there are none to show.
  // Coupons come from the estimate with a drop-off, and from the manual list without one.
  return {
    pickup,
    dropOff: to && dropOff,
    vehicleId,
    group_id,
    price,
    ...choice,
    isJustGo: Boolean(isJustGo),
    nearby,
    methods,
    methodsError: methods ? null : error,
    reloadMethods,
    payment,
    pay: { ...pay, onClearPaymentMethod: payCash },
    isNoDestinationCanPayOnlyCash,
    warning: to ? undefined : onlinePayment?.payment_warning || cardPayment?.payment_warning,
    ...extras,
    coupons: to ? coupons : manualCoupons,
    tipPredefined,
    isContainTip,
    isChosen,
    isAvailable,
    isNeedSetDropOff,
    ...request,
    isBusy:
      request.isBooking ||
      isPickupOpen ||
      isEndOpen ||
      price.isEstimating ||
      // The drivers are those of the former place or vehicle.
      nearby.isPlaceholderData,
    onRequestDispatch: isNeedSetDropOff ? pickDropOff : onRequestDispatch,
  };
}

export type TaxiBooking = ReturnType<typeof useTaxiBooking>;
