import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { inform } from "@/components/overlays/feedback";
import { TaxiStatus } from "@/core/AppConstants";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useCallNotifySocket } from "@/core/sockets/useCallNotifySocket";
import { type Id, sameId } from "@/core/utils/sameId";
import { refreshWallet } from "@/screens/payment/shared/walletBalance";

import { useAskAgain } from "../parts/useAskAgain";
import { useCancelDispatch } from "../parts/useCancelDispatch";
import { type TaxiEventMessage, useTaxiRealtime } from "../parts/useTaxiRealtime";
import { hasEnded } from "../shared/rideRules";
import { endRunningTrip, useGetActiveTaxiTrip } from "../shared/runningTrip";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { rideQuery } from "../shared/useRideHistory";
import { useRideExit } from "./useRideExit";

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
  const screen = useOwnScreen();
  const exit = useRideExit();
  const query = useGetActiveTaxiTrip();
  const isOver = useRef(false);
  const earlyEnding = useRef<TaxiEventMessage>(undefined);
  const [toldId, setToldId] = useState<Id>();
  const { data, error, errorUpdatedAt, refetch } = query;
  const [last, setLast] = useState<TaxiTrip>();
  if (data && data !== last) setLast(data);
  // It may also have ended while the app slept.
  const isAnswered = query.isSuccess && query.isFetchedAfterMount;
  const isGone = isAnswered && (!data || hasEnded(data));
  const endedId = toldId ?? (isGone ? last?.trip_id : undefined);
  // An ended ride still shows until its bill does.
  const trip = data ?? (endedId ? last : undefined);

  const cancelling = useCancelDispatch(trip?.request_id, {
    onCancelled() {
      isOver.current = true;
      // The form below has all that it takes to book another.
      screen.close();
    },
    onFailed: onCancelFailed,
  });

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

  useEffect(() => refresh(), []);
  useAskAgain(() => void reload());

  // What the server has failed to tell is asked for again; the ride that was known goes on.
  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => refresh(), retryPause);
    return () => clearTimeout(timer);
  }, [error, errorUpdatedAt]);

  function onEvent(message: TaxiEventMessage) {
    if (isOver.current || (trip && !isAbout(trip, message))) return;
    if (changes.includes(message.event)) {
      cancelling.sheet.onClose();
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
    if (event === TaxiStatus.TAXI_END_TRIP) return setToldId(trip_id ?? last?.trip_id);
    isOver.current = true;
    endRunningTrip();
    void inform({ title: vTitle, text: Message })
      .then(screen.untilOnTop)
      .then((isOpen) => isOpen && exit());
  }
  useTaxiRealtime(trip?.notification_channel, onEvent);
  useCallNotifySocket(trip?.enable_socket ? trip.calling_channel : undefined);

  /** Opens the bill, which loads itself, once the person is back from whatever lies above. */
  async function leaveForBill(tripId: Id) {
    if (isOver.current) return;
    isOver.current = true;
    refreshWallet(); // It may have paid the ride.
    endRunningTrip();
    if (!(await screen.untilOnTop())) return;
    // Such as from the message about the end.
    const wasOpened = cache.getQueryData(rideQuery(tripId).queryKey)?.is_finished;
    exit(wasOpened ? undefined : { data: { trip_id: tripId }, showRatingModal: true });
  }

  return {
    trip,
    query,
    reload,
    /** The ride that is over, and whose bill is to open. */
    endedId,
    leaveForBill,
    /** The ride goes on, and the home leads back to it. */
    leave: () => (trip ? exit() : screen.close()),
    cancelSheet: cancelling.sheet,
    askToCancel: cancelling.askToCancel,
  };
}
