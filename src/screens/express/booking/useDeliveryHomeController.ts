/*
 * Ties the booking screen together: it fills the draft in the store with a pickup and a vehicle,
 * keeps the return trip and coupon in local state, and joins them into one booking. That booking
 * feeds the estimate, and the estimate decides who pays and whether book may go ahead. book then
 * either sends off a booking that was waiting for addresses or makes a new one, and useBookExpress
 * pays for it and leads on to the next screen.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { formatWireTime } from "@/core/i18n/dates";
import type { ScreenProps } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setCashCollectionEnabled, setPickup, setVehicle } from "@/core/store/ExpressActions";
import type { DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { useUserInfo } from "@/core/user/useUserInfo";
import { readCambodianPhone } from "@/core/utils/cambodianPhone";
import { toAmount } from "@/core/utils/money";
import { methodOf, paymentFields } from "@/screens/checkout/shared/payment/paymentChoice";
import {
  useOfferedPayment,
  usePaymentChoice,
} from "@/screens/checkout/shared/payment/usePaymentChoice";
import type { Coupon } from "@/screens/store/shared/estimation";

import { vehiclesQuery } from "../parts/expressQueries";
import { ExpressApi } from "../shared/ExpressApi";
import { isSenderPaying } from "../shared/ExpressEstimation";
import { toDispatch } from "./toRequests";
import { useBookExpress } from "./useBookExpress";
import { useExpressDraft } from "./useExpressDraft";
import { useExpressEstimate } from "./useExpressEstimate";

/**
 * Without another place the coordinates are compared with undefined, so a place that has
 * coordinates differs from it.
 */
const isSamePoint = (one: DeliveryLocation, other?: DeliveryLocation) =>
  one.latitude === other?.latitude && one.longitude === other?.longitude;

/** What the booking screen knows and does. */
export function useDeliveryHomeController({
  route: { params = {} },
}: ScreenProps<"DeliveryHomeScreen">) {
  const { pick_up, reward } = params;
  const user = useUserInfo();
  const { deliveryAddress } = useDeliveryAddress();
  const draft = useExpressDraft();
  const { pickup, dropOffs, vehicle, returnLeg, isCompletion, isLater, requestId } = draft;
  // The draft's way back only gives the first value of the switch and the remark; after the first
  // render both live here, and later changes of returnLeg don't reach them.
  const [isReturning, setIsReturning] = useState(!!returnLeg);
  const [remark, setRemark] = useState(returnLeg?.return_trip_remark ?? "");
  const [coupon, setCoupon] = useState<Coupon>();
  const payment = usePaymentChoice();
  const { choice } = payment;

  // A pickup handed over with the route goes into the store, and fillPickup then leaves it alone.
  useEffect(() => {
    if (pick_up) dispatch(setPickup(pick_up));
  }, [pick_up]);
  // An effect event, so it reads the newest draft and user while the effect below runs only when
  // deliveryAddress changes.
  const fillPickup = useEffectEvent(() => {
    const { address, pickup_location_later } = draft.partialPickup ?? {};
    // A place with an address text, or at another point than the delivery address, counts as
    // chosen. One at the same point without a text doesn't, so it is filled again once the text is
    // known.
    const isOwnChoice = address && (address.address || !isSamePoint(address, deliveryAddress));
    if (pick_up || isOwnChoice || pickup_location_later) return;
    // The order of the spread matters: contact details already in the draft win over those of the
    // profile, but the address is replaced.
    dispatch(
      setPickup({
        type: "pickup",
        contactName: user?.fullname ?? "",
        contactPhone: readCambodianPhone(user?.phone ?? ""),
        ...draft.partialPickup,
        address: deliveryAddress,
      }),
    );
  });
  // After a start by a link the place is known a little later, and its address later still.
  useEffect(() => fillPickup(), [deliveryAddress]);

  const vehicles = useQuery({ ...vehiclesQuery, enabled: !isCompletion });
  // Reads the vehicle of the moment without making the effect below depend on it, so choosing a
  // vehicle doesn't set the offer again.
  const offer = useEffectEvent(
    ({ data, is_cash_collection }: NonNullable<typeof vehicles.data>) => {
      dispatch(setCashCollectionEnabled({ cashCollectionEnabled: !!is_cash_collection }));
      const [first] = data;
      // The first vehicle is only a default: a vehicle already in the draft stays, and an empty
      // list chooses none.
      if (!vehicle && first) dispatch(setVehicle(first));
    },
  );
  useEffect(() => {
    if (vehicles.data) offer(vehicles.data);
  }, [vehicles.data]);

  const { apply_wallet: applyWallet, payment_option } = paymentFields(choice);
  // Undefined until there is a pickup, a vehicle and at least one drop-off; book does nothing
  // without it. While addresses are still to come, wallet and coupon are left out, as there is
  // nothing to pay yet.
  const booking =
    pickup && vehicle && dropOffs.length > 0
      ? {
          pickup,
          dropOffs,
          vehicle,
          isReturning,
          remark,
          applyWallet: applyWallet && !isLater,
          coupon: isLater ? undefined : coupon?.code,
        }
      : undefined;
  const estimate = useExpressEstimate(draft, booking);
  const { estimation } = estimate;
  const tips = useOfferedPayment(payment, estimation);
  const isPaying = isSenderPaying(estimation);

  /** In every language of the app: the driver reads it. */
  const note = reward ? `ទៅយករង្វាន់ ${reward.name ?? ""} ដែលមានលេខកូដ ${reward.code ?? ""}` : "";

  const screen = useOwnScreen();
  // isWaiting comes from the booking that was made, not from the draft. One still waiting for
  // addresses opens its detail screen, any other the tracking.
  const booker = useBookExpress(({ request_id, isLater: isWaiting }) => {
    if (isWaiting) screen.replace("RidersDetailScreen", { data: { request_id } });
    else
      screen.conclude(
        "ExpressOrderTrackingScreen",
        { historyItem: { request_id } },
        { backToListing: true },
      );
  });

  /** @param time When the driver is to come; nothing for now. */
  function book(time?: number) {
    // A booking with all its addresses needs a price that has arrived, isn't being asked for anew
    // and has no http error. One with addresses to come goes out without a price.
    if (!booking || (!isLater && (!estimation || estimate.isLoading || estimate.errors.http)))
      return;
    const schedule_date = time === undefined ? undefined : formatWireTime(time);
    // Payment is Cash when nothing is due yet or neither a saved method nor a gateway is chosen.
    // The tip counts only if the sender pays now, and is 0 otherwise.
    const order = {
      payment: isLater || (!choice.saved && !choice.gateway) ? ("Cash" as const) : payment_option,
      tip_amount: isLater || !isPaying ? 0 : toAmount(choice.tip),
      schedule_date,
    };
    // The sender's own total comes first, and the whole total stands in where there is none. If
    // the sender pays nothing now, the method is direct, whatever was chosen.
    const paid = {
      price: estimation?.total_sender?.total ?? estimation?.total,
      method: isPaying && !isLater ? methodOf(choice) : ({ type: "direct" } as const),
    };
    // The booking is already with the server, so only the order, the coupon and its id are sent,
    // without stops or vehicle.
    if (isCompletion && requestId !== undefined) {
      const body = { ...order, coupon: coupon?.code ?? "", requestId };
      const send = (key: string) => ExpressApi.dispatchExpressWithDestinationLater(body, key);
      // wanted becomes the draft that useBookExpress hands to the payment; the tip travels apart
      // in way, and payment is left out of both.
      const { payment: _, tip_amount, ...wanted } = body;
      return void booker.book({ ...paid, requestId, wanted, way: { tip_amount }, send });
    }
    const body = toDispatch(booking, { ...order, note });
    const send = (key: string) => ExpressApi.dispatchExpress(booking.vehicle.id, body, key);
    // The vehicle goes to dispatchExpress beside the body, so it is added to wanted by hand;
    // otherwise two bookings that differ only in vehicle would look the same there.
    const { payment: _, tip_amount, apply_wallet, ...wanted } = body;
    void booker.book({
      ...paid,
      wanted: { ...wanted, vehicle: booking.vehicle.id },
      way: { tip_amount, apply_wallet },
      send,
    });
  }

  return {
    draft,
    vehicles,
    note,
    returnTrip: { isReturning, setIsReturning, remark, setRemark },
    coupon,
    setCoupon,
    estimate,
    isPaying,
    payment,
    tips,
    book,
    isBooking: booker.isPaying,
  };
}

export type DeliveryHome = ReturnType<typeof useDeliveryHomeController>;
