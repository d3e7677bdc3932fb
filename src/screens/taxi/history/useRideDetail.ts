/*
 * Loads a ride and asks for it again when something suggests that it has changed: the screen gains
 * focus, the app returns from the background, or a socket frame or push message names one of the
 * listed events. Events serve only as a signal; their content is never merged into the ride, which
 * comes from the query alone.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { TaxiStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { useNotificationSocket } from "@/core/sockets/useNotificationSocket";
import { type Id, sameId } from "@/core/utils/sameId";

import { type TaxiEventMessage, useTaxiRealtime } from "../parts/useTaxiRealtime";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { useQueryTaxHistoryDetail } from "../shared/useRideHistory";

/**
 * Typed as unknown so that includes accepts whatever an event carries, undefined too.
 */
const changes: unknown[] = [
  TaxiStatus.TRIPCANCELBYADMIN,
  TaxiStatus.TAXI_FINISH_EVENT,
  TaxiStatus.TAXI_COLLECT_PAYMENT,
  TaxiStatus.TAXI_CHANGE_PAYMENT,
  TaxiStatus.TAXI_CANCEL,
  TaxiStatus.TAXI_PAID,
];

interface Frame {
  message?: TaxiEventMessage;
}

const isOver = ({ trip_status }: TaxiTrip) =>
  trip_status === TaxiStatus.TAXI_CANCEL || trip_status === TaxiStatus.TAXI_COMPLETED;

/** A ride that keeps itself up to date while its screen is open. */
export function useRideDetail(tripId: Id | undefined) {
  const query = useQueryTaxHistoryDetail(tripId);
  const { data: trip, refetch } = query;
  const [channel, setChannel] = useState<string>();
  // Set during render, once a running ride names its channel. It is then kept, so the socket goes
  // on listening after the ride is over; a ride that was over from the start gets none.
  if (!channel && trip?.notification_channel && !isOver(trip))
    setChannel(trip.notification_channel);

  // Focus, return and events often come together, and are one question.
  const reload = () => refetch({ cancelRefetch: false });
  // Refetches with the default that cancels a request under way, as that one may have been
  // answered before the change. An event without a request id, or one that comes before the ride
  // has loaded, counts as this ride's.
  const onEvent = ({ event, request_id }: TaxiEventMessage) => {
    const isOther = request_id && trip && !sameId(request_id, trip.request_id);
    if (changes.includes(event) && !isOther) void refetch();
  };
  const { lastMessageData: frame } = useNotificationSocket<Frame>(channel);
  // Compares the frame with the latest ride, while the effect below runs for new frames only.
  const onFrame = useEffectEvent(() => {
    if (frame?.message) onEvent(frame.message);
  });
  useEffect(() => onFrame(), [frame]);
  useOnFocus(() => void (tripId && reload()));
  useAppStateChange({ onResumeFromBackground: () => void reload() });
  useTaxiRealtime(undefined, onEvent); // By push message.
  useFirebaseMessagingListener({
    onMessage({ data }) {
      if (changes.includes(data?.event)) void refetch();
    },
  });

  return {
    query,
    /** Gives nothing when the server doesn't answer. */
    reload: async () => {
      // A failed refetch resolves rather than throws and may still hold the earlier data, so
      // success is checked before the data is handed out.
      const { data, isSuccess } = await refetch();
      return isSuccess ? data : undefined;
    },
  };
}
