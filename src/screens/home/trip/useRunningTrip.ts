import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { TaxiTripStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useInterval } from "@/core/hooks/useInterval";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { dispatch } from "@/core/store";
import { taxiUpdateTripStatus } from "@/core/store/taxi";
import { second } from "@/core/utils/durations";
import { isAboutRide } from "@/screens/taxi/shared/isAboutRide";
import { forgetSearch, resumeSearch } from "@/screens/taxi/shared/keptSearch";
import { prefetchRunningTrip, useGetActiveTaxiTrip } from "@/screens/taxi/shared/runningTrip";

/** Milliseconds after which people may try without an answer. The server refuses a second ride. */
const patience = 3000;

const { REQUIRE_CHECK, ON_CURRENT_TRIP, NO_TRIP } = TaxiTripStatus;

/**
 * The taxi trip that is running, asked for whenever that may have changed. This is the one place that
 * writes `taxi.checkStatus`.
 */
export function useRunningTrip() {
  const isFocused = useIsFocused();
  const { data: trip, isPending, refetch } = useGetActiveTaxiTrip();

  const isFirst = useRef(true);
  const look = useEffectEvent(() => {
    if (isFirst.current) void prefetchRunningTrip();
    else void refetch({ cancelRefetch: false });
    isFirst.current = false;
  });
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => look(), 300);
    return () => clearTimeout(timer);
  }, [isFocused]);
  useAppStateChange({ onResumeFromBackground: () => void refetch({ cancelRefetch: false }) });
  useFirebaseMessagingListener({
    onMessage({ data }) {
      if (isAboutRide(data)) void refetch();
    },
  });

  // The home may have opened without a network.
  useInterval(
    () => void refetch({ cancelRefetch: false }),
    6 * second,
    isFocused && trip === undefined,
  );

  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const limit = setTimeout(() => setIsLate(true), patience);
    return () => clearTimeout(limit);
  }, []);

  const status = trip ? ON_CURRENT_TRIP : trip === null ? NO_TRIP : REQUIRE_CHECK;
  useEffect(() => void dispatch(taxiUpdateTripStatus(status)), [status]);

  useEffect(() => {
    if (status === ON_CURRENT_TRIP) forgetSearch(); // It has found a driver.
    else if (status === NO_TRIP && isFocused) void resumeSearch();
  }, [status, isFocused]);

  return {
    running: trip ?? undefined,
    /** Until the server has answered, failed or taken too long: then people may book. */
    isChecking: isPending && !isLate,
    refetch,
  };
}
