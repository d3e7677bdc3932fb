import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import { TaxiTripStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { dispatch, useTypedSelector } from "@/core/store";
import { taxiUpdateTripStatus } from "@/core/store/taxi";
import { useGetActiveTaxiTrip } from "@/screens/taxi/shared/useGetActiveTaxiTrip";

/** The taxi trip that is running, and the one place that keeps `taxi.checkStatus`. */
export function useRunningTrip() {
  const isFocused = useIsFocused();
  const { data, isSuccess, isFetching, refetch } = useGetActiveTaxiTrip();
  const found = isSuccess && data ? data : undefined;
  const mayRun = useTypedSelector(({ taxi }) => taxi.checkStatus !== TaxiTripStatus.NO_TRIP);

  // The timer outlives the effect: the next one says at once that there is no trip, and only this
  // look finds the one that was running before the app started.
  const look = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (isFocused && mayRun) look.current = setTimeout(() => void refetch(), 300);
  }, [isFocused, mayRun, refetch]);

  useEffect(() => {
    dispatch(taxiUpdateTripStatus(found ? TaxiTripStatus.ON_CURRENT_TRIP : TaxiTripStatus.NO_TRIP));
  }, [found]);

  useEffect(
    () => () => {
      clearTimeout(look.current);
      // Whoever signs in next may have a trip of their own.
      dispatch(taxiUpdateTripStatus(TaxiTripStatus.REQUIRE_CHECK));
    },
    [],
  );

  useAppStateChange({
    onResumeFromBackground() {
      if (mayRun) void refetch();
    },
  });

  return {
    /** As the server last told it, even when a push message has ended it since. */
    found,
    running: mayRun ? found : undefined,
    isFetching,
    refetch,
  };
}
