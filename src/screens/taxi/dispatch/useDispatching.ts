/*
 * Carries a ride from the booking to the trip screen. The reducer holds the state, and answers,
 * messages and the person's presses reach it as events. The booking's id starts the first
 * question; useDriverOffer then sends the questions and times the offers. A message or a found
 * trip leads to HandingOver, where the trip is looked up before the screen changes. The search is
 * kept while it runs and forgotten both on leaving and on handing over.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useEffectEvent, useReducer } from "react";

import { inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { StorageKeys, TaxiStatus } from "@/core/AppConstants";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import { sameId } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";

import { useRequestTripId } from "../parts/tripChanges";
import { useAskAgain } from "../parts/useAskAgain";
import { useCancelDispatch } from "../parts/useCancelDispatch";
import { useGiveWay } from "../parts/useGiveWay";
import { type TaxiEventMessage, useTaxiRealtime } from "../parts/useTaxiRealtime";
import type { BookedRide } from "../routes";
import { forgetSearch, keepSearch } from "../shared/keptSearch";
import { useGetActiveTaxiTrip } from "../shared/runningTrip";
import { firstSearch, nextSearch } from "./search";
import { useDriverOffer } from "./useDriverOffer";

/** Milliseconds that an accepted ride is waited for. The live trip also finds it by itself. */
const patience = 5000;

/**
 * Books a ride and offers it to one driver after the other, until someone accepts or the person
 * cancels.
 */
export function useDispatching(ride: BookedRide) {
  const { vehicleGroup, vehicle, requestParam } = ride;
  const screen = useOwnScreen();
  const isGone = useIsGone();
  const booking = useRequestTripId();
  const trip = useGetActiveTaxiTrip();
  // When both are there this is requestParam itself, which the booking sends as its params.
  const booked = vehicleGroup && requestParam;
  // A ride that brings its request starts in Dispatching, a new one in RequestingTripId.
  const [search, send] = useReducer(nextSearch, ride, firstSearch);
  useGiveWay();

  const request = ride.request ?? booking.data;
  const dispatchId = request?.request_id;
  const vehicleId = vehicleGroup?.random ? undefined : vehicle?.id;
  const group_id = vehicleGroup?.id;
  const params = { payment_method: requestParam?.payment, vehicle_id: vehicleId, group_id };

  // The event goes first: Gone is final, so an answer that comes late can't start the search
  // again.
  const leave = () => {
    send({ type: "left" });
    forgetSearch();
    screen.close();
  };
  const cancelling = useCancelDispatch(dispatchId, { onCancelled: leave });

  async function onRefused(error: unknown) {
    // Nested lists become one text: [["a"], ["b", "c"]] reads "a,b,c".
    await inform({ title: "Oops", text: parseErrorSync(error).errors.flat().join(",") });
    // The reason may be a trip that runs already.
    void trip.refetch();
    leave();
  }

  // Once. None of the answers is heard when the screen has closed.
  const book = useEffectEvent(() => {
    if (!booked || ride.request) return;
    booking.mutate(
      { vehicleId, group_id, params: booked },
      {
        onSuccess: ({ request_id }) => send({ type: "asks", requestId: request_id, auto: true }),
        onError: (error) => void onRefused(error),
      },
    );
  });
  useEffect(() => book(), []);

  // The request is kept with the ride, so that a search taken up again skips the booking.
  const keep = useEffectEvent(() => keepSearch({ ...ride, request }));
  useEffect(() => {
    if (dispatchId) keep();
  }, [dispatchId]);

  // A running trip counts only if it has a driver and carries this request's id.
  const isOurs = (found: typeof trip.data) =>
    Boolean(found?.driver) && sameId(found?.request_id, dispatchId);
  const isTaken = isOurs(trip.data);
  // The lookup fetches anew, since the trip known so far may date from before the acceptance.
  const offer = useDriverOffer(search, send, async () => isOurs((await trip.refetch()).data));

  function onEvent({ event, driver_id, request_id }: TaxiEventMessage) {
    // A late push message may be about an earlier ride. Nobody can accept one without an id.
    if (request_id && !sameId(request_id, dispatchId)) return;
    if (event === TaxiStatus.TAXI_ACCEPT || event === TaxiStatus.TAXI_DRIVER_ACTIVE)
      send({ type: "accepted" });
    if (event !== TaxiStatus.TAXI_DECLINE) return;
    Analytics.logTaxiBookingFail({ params });
    // Only a decline from the driver with the open offer moves the search on. One that comes late
    // from the driver before is ignored, or the present offer would be cut short.
    if (search.state === "OfferOpen" && sameId(driver_id, search.answer.driver_info?.id))
      send({ type: "asks", requestId: search.requestId, auto: true });
  }
  useTaxiRealtime(request?.notification_channel, onEvent);

  // With cancelRefetch false, a lookup that is under way is used rather than started again.
  useAskAgain(() => void (dispatchId && trip.refetch({ cancelRefetch: false })));
  useEffect(() => {
    if (isTaken) send({ type: "accepted" });
  }, [isTaken]);

  // A cancellation that is on its way decides first.
  const isAccepted = search.state === "HandingOver" && !cancelling.isCancelling;
  const handOver = useEffectEvent(async () => {
    const found = isTaken ? trip : await within(patience, trip.refetch());
    // The screen may have closed during the wait, and then it must not navigate any more.
    if (isGone()) return;
    // A parcel's driver accepts in the same words.
    if (found?.isSuccess && !found.data) return send({ type: "mistaken" });
    // A lookup that failed or took longer than 5000 ms gets here too, because only a successful
    // answer without a trip speaks against the acceptance.
    forgetSearch();
    screen.replace("TaxiOnTripScreen", ride);
    if (found?.isSuccess && isOurs(found.data)) {
      // Not awaited, and a failure to store is dropped, so that it can't hold up the hand-over.
      void AsyncStorage.setItem(StorageKeys.OUTSTANDING, "1").catch(() => {});
      Analytics.logTaxiBookingSuccess({ params });
    } else Analytics.logTaxiBookingFail({ params });
  });
  // Starts also when a cancellation ends without success after a driver has accepted, as
  // isAccepted turns true only then.
  useEffect(() => {
    if (isAccepted) void handOver();
  }, [isAccepted]);

  return {
    ...offer,
    dispatchId,
    /** Nobody knows yet who is asked. */
    isAsking: search.state === "RequestingTripId" || search.state === "Dispatching",
    isAccepted,
    onRetryDispatch: () => dispatchId && send({ type: "asks", requestId: dispatchId, auto: false }),
    onCancelJob: () => {
      if (isAccepted) return;
      // Without an id, or with a request that has ended, nothing is left to cancel at the server.
      // Otherwise the sheet comes first.
      if (!dispatchId || offer.isOver) leave();
      else cancelling.askToCancel();
    },
    cancelSheet: cancelling.sheet,
  };
}
