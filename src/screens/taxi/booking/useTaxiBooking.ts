import { useNavigation } from "@react-navigation/native";
import { useIsMutating } from "@tanstack/react-query";
import { useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTypedSelector } from "@/core/store";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { distanceInMeters, getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import { suggesting } from "@/screens/address/shared/taxiStops/TaxiStopApi";
import { useTaxiPaymentMethod } from "@/screens/payment/shared/ways/useTaxiPaymentMethod";

import { useQueryNearbyDriver } from "../parts/useQueryNearbyDriver";
import { useGetTaxiAvailableCoupons } from "../paying/useGetTaxiAvailableCoupons";
import { useTaxiPaymentSelect } from "../paying/useTaxiPaymentSelect";
import { readAddress } from "../places/rideEnds";
import type { TaxiCoupon } from "../shared/TaxiCoupon";
import { useTaxiVehiclePrice } from "../vehicles/useTaxiVehiclePrice";
import { useVehicleChoice } from "../vehicles/useVehicleChoice";
import { buildRequest } from "./buildRequest";
import type { RebookParams } from "./useRebook";

interface Options {
  serviceId?: Id;
  rebook?: RebookParams;
  /** The pickup may change at any moment. */
  isPickupOpen: boolean;
  isDropOffRemoved: boolean;
  pickDropOff(): void;
}

/** Metres from the person to a pickup that needs no second look. */
const near = 100;

/** 0 where the device doesn't know its position. */
async function taxiWarningDistanceMeter(pickup: Coordinate) {
  const position = await getCurrentLocation().catch(() => undefined);
  return position ? distanceInMeters(pickup, position) : 0;
}

/** The choices of the booking panel, and the booking itself. */
export function useTaxiBooking({
  serviceId,
  rebook,
  isPickupOpen,
  isDropOffRemoved,
  pickDropOff,
}: Options) {
  const navigation = useNavigation();
  const { deliveryAddress } = useDeliveryAddress();
  const { data: settings } = useAppSettingApi();
  const { data: methods, error, refetch: reloadMethods } = useTaxiPaymentMethod();
  const { pickup, drops, vehicleGroup, selectedVehicle } = useTypedSelector(({ taxi }) => taxi);
  const [dropOff] = drops;
  const [coupon, setCoupon] = useState<TaxiCoupon>();
  const [selectedTip, setSelectedTip] = useState(0);
  const [note, setNote] = useState("");
  const [isFar, setIsFar] = useState(false);
  const { payment, ...pay } = useTaxiPaymentSelect(methods?.saved_card_list);
  const { paymentMethod, cardPayment, onlinePayment } = payment;
  const booking = useSubmit();
  /** An end was chosen, and doesn't count yet. */
  const isEndOpen = useIsMutating({ mutationKey: suggesting }) > 0;

  const from = pointOf(pickup);
  const to = pointOf(dropOff);
  const vehicleId = vehicleGroup?.random ? undefined : selectedVehicle?.id;
  const group_id = vehicleGroup?.id;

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
  const choice = useVehicleChoice({
    vehicleGroup: price.data.vehicleGroup,
    isReady: price.isVehicleFetched && !rebook,
  });
  const nearby = useQueryNearbyDriver({ ...from, vehicleId, group_id });
  const manual = useGetTaxiAvailableCoupons({
    vehicle_type_id: vehicleId,
    payment_gateway: paymentMethod,
    group_id,
  });
  const { tipPredefined, coupons } = price.taxiEstimate;

  const isChosen = Boolean(choice.vehicle || (isJustGo && choice.group?.random));
  const isAvailable = isChosen && Boolean(nearby.data?.availableDrivers.length);
  /** Only an earlier ride without a drop-off has one at 0, 0. */
  const isNeedSetDropOff =
    !enableDestinationLater && dropOff?.latitude === 0 && dropOff.longitude === 0;
  const isContainTip =
    (Boolean(tipPredefined?.items?.length) || price.isEstimating) &&
    paymentMethod !== "Cash" &&
    dropOff?.latitude !== 0;
  const isNoDestinationCanPayOnlyCash = !to && Boolean(settings?.destination_later_cash_only);

  const payCash = () => {
    pay.onClearPaymentMethod();
    setSelectedTip(0);
  };
  useOnFocus(() => {
    if (isDropOffRemoved && isNoDestinationCanPayOnlyCash) payCash();
  });

  async function request() {
    if (!pickup) return;
    const address = await readAddress(pickup);
    const requestParam = buildRequest({
      pickup: { ...pickup, address },
      dropOff: to && { ...dropOff!, address: await readAddress(dropOff!) },
      stands: nearby.data?.pin_points,
      payment,
      coupon: coupon?.code,
      note,
      tip: isContainTip ? selectedTip : 0,
    });
    // The person may have left meanwhile.
    if (!navigation.isFocused()) return;
    setIsFar(false);
    navigation.navigate("TaxiDispatchingScreen", {
      vehicleGroup: choice.group,
      vehicle: choice.vehicle,
      requestParam,
      serviceId,
      disableCancelButton: Boolean(cardPayment),
      challenging: Boolean(challenging),
    });
    const params = { group_id, vehicle_id: vehicleId, payment_method: paymentMethod };
    Analytics.logTaxiBookingPress({ params });
    if (note) Analytics.logTaxiBookingPressWithNote({ params });
    if (to) Analytics.logTaxiBookingPressWithDestination({ params });
    else Analytics.logTaxiBookingPressWithoutDestination({ params });
  }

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
    coupon,
    setCoupon,
    coupons: to ? coupons : manual.data?.data.map((one) => ({ ...one, isManual: true })),
    selectedTip,
    setSelectedTip,
    tipPredefined,
    isContainTip,
    setNote,
    note,
    isChosen,
    isAvailable,
    isNeedSetDropOff,
    /** Nothing may change meanwhile. */
    isBooking: booking.isBusy,
    isBusy:
      booking.isBusy ||
      isPickupOpen ||
      isEndOpen ||
      price.isEstimating ||
      // The drivers are those of the former place or vehicle.
      nearby.isPlaceholderData,
    isFar,
    onRequestDispatch: () =>
      void booking.submit(async () => {
        if (!from || (isJustGo ? !group_id : !vehicleId)) return;
        if (isNeedSetDropOff) return pickDropOff();
        if ((await taxiWarningDistanceMeter(from)) > near) setIsFar(true);
        else await request();
      }),
    /** The person has looked at the pickup once more. */
    onUserConfirmPickup: () => void booking.submit(request),
    closeConfirmation: () => !booking.isBusy && setIsFar(false),
  };
}

export type TaxiBooking = ReturnType<typeof useTaxiBooking>;
