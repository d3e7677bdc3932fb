import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { TaxiStatus, TaxiTripStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useMainStackNavigation } from "@/core/navigation";
import { useCallNotifySocket } from "@/core/sockets/useCallNotifySocket";
import { dispatch } from "@/core/store";
import { taxiUpdateTripStatus } from "@/core/store/taxi";
import { isStillHere } from "@/core/user/isStillHere";
import { useUserInfo } from "@/core/user/useUserInfo";
import { type Id, sameId } from "@/core/utils/sameId";
import { refreshWallet } from "@/screens/payment/shared/walletBalance";

import { showTripFailure } from "../parts/showTripFailure";
import { useCancelTaxiRequest } from "../parts/tripChanges";
import { type TaxiEventMessage, useTaxiRealtime } from "../parts/useTaxiRealtime";
import { taxiKeys } from "../shared/keys";
import { hasEnded } from "../shared/rideRules";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { useGetActiveTaxiTrip } from "../shared/useGetActiveTaxiTrip";

const retryPause = 6000;

const changes: (string | undefined)[] = [
  TaxiStatus.TAXI_CHANGE_PRICE,
  TaxiStatus.TAXI_ACCEPT,
  TaxiStatus.TAXI_ACTIVE,
  TaxiStatus.TAXI_DRIVER_ACTIVE,
  TaxiStatus.TAXI_DRIVER_ARRIVED,
  TaxiStatus.TAXI_DRIVER_ONGOING_TRIP,
  TaxiStatus.TAXI_PAID,
];

const endings: (string | undefined)[] = [TaxiStatus.TAXI_END_TRIP, TaxiStatus.TRIPCANCELBYADMIN];

/** A late push message may be about an earlier ride. */
const isAbout = (trip: TaxiTrip, { trip_id, request_id }: TaxiEventMessage) =>
  (!trip_id || sameId(trip_id, trip.trip_id)) &&
  (!request_id || sameId(request_id, trip.request_id));

/** The running ride, kept up to date until it ends, which leads away from the screen once. */
export function useLiveTrip({ onCancelFailed }: { onCancelFailed(): void }) {
  const cache = useQueryClient();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const screen = useOwnScreen();
  const isGone = useIsGone();
  const userId = useUserInfo()?.id;
  const query = useGetActiveTaxiTrip();
  const { mutateAsync: cancelRequest } = useCancelTaxiRequest();
  const cancelling = useSubmit();
  const isOver = useRef(false);
  const lastId = useRef<Id>(undefined);
  const earlyEnding = useRef<TaxiEventMessage>(undefined);
  const [endedId, setEndedId] = useState<Id>();
  const [isCancelOpen, setIsCancelOpen] = useState(false);
  const { data, error, errorUpdatedAt, refetch } = query;
  const trip = data ?? undefined;

  /** Gives nothing when the server doesn't answer. */
  async function reload() {
    const { data: fresh, isSuccess } = await refetch();
    if (!isSuccess) return undefined;
    const ending = earlyEnding.current;
    earlyEnding.current = undefined;
    if (ending && (!fresh || isAbout(fresh, ending))) end(ending);
    return fresh;
  }
  const refresh = useEffectEvent(() => void reload());
  const forget = () => cache.resetQueries({ queryKey: taxiKeys.activeTrip });

  useEffect(() => refresh(), []);
  useAppStateChange({ onResumeFromBackground: () => void reload() });

  // What the server has failed to tell is asked for again; the ride that was known goes on.
  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => refresh(), retryPause);
    return () => clearTimeout(timer);
  }, [error, errorUpdatedAt]);

  const isAnswered = query.isSuccess && query.isFetchedAfterMount;
  const followTrip = useEffectEvent(() => {
    if (trip?.trip_id && !lastId.current)
      dispatch(taxiUpdateTripStatus(TaxiTripStatus.ON_CURRENT_TRIP));
    lastId.current = trip?.trip_id ?? lastId.current;
    // It may also have ended while the app slept.
    if (isAnswered && lastId.current && (!trip || hasEnded(trip))) setEndedId(lastId.current);
  });
  useEffect(() => followTrip(), [trip, isAnswered]);

  function onEvent(message: TaxiEventMessage) {
    if (isOver.current || (trip && !isAbout(trip, message))) return;
    if (changes.includes(message.event)) {
      setIsCancelOpen(false);
      void reload();
    } else if (endings.includes(message.event)) {
      if (trip) return end(message);
      // It may be about an earlier ride.
      earlyEnding.current = message;
      void reload();
    }
  }

  function end({ event, trip_id, vTitle, Message }: TaxiEventMessage) {
    if (isOver.current) return;
    if (event === TaxiStatus.TAXI_END_TRIP) return setEndedId(trip_id ?? lastId.current);
    isOver.current = true;
    dispatch(taxiUpdateTripStatus(TaxiTripStatus.NO_TRIP));
    void inform({ title: vTitle, text: Message }).then(() => {
      if (!isGone()) navigation.navigate("HomeScreen");
      void forget();
    });
  }
  useTaxiRealtime(trip?.notification_channel, onEvent);
  useCallNotifySocket(trip?.enable_socket ? trip.calling_channel : undefined);

  /** Opens the bill, which loads itself. */
  function leaveForBill(tripId: Id) {
    if (isOver.current) return;
    isOver.current = true;
    refreshWallet(); // It may have paid the ride.
    void screen.untilOnTop().then(
      (isOpen) =>
        isOpen &&
        screen.replace("TaxiHistoryDetailScreen", {
          data: { trip_id: tripId },
          showRatingModal: true,
        }),
    );
    void forget();
  }

  async function cancel(reason: string) {
    const dispatchId = trip?.request_id;
    if (!dispatchId) return screen.close();
    if (isOver.current) return;
    try {
      await cancelRequest({ dispatchId, reason });
    } catch (failure) {
      onCancelFailed();
      return showTripFailure(failure);
    }
    isOver.current = true;
    if (!isStillHere(userId)) return;
    dispatch(taxiUpdateTripStatus(TaxiTripStatus.NO_TRIP));
    void forget();
    screen.close();
    Analytics.logTaxiBookingPressCancel({ dispatch_id: dispatchId, cancel_reason: reason });
  }

  return {
    trip,
    query,
    reload,
    /** The ride that is over, and whose bill is to open. */
    endedId,
    leaveForBill,
    cancelSheet: {
      open: isCancelOpen,
      onClose: () => setIsCancelOpen(false),
      isSubmitting: cancelling.isBusy,
      onCancelDispatch: (reason: string) => void cancelling.submit(() => cancel(reason)),
    },
    askToCancel: () => setIsCancelOpen(true),
  };
}
