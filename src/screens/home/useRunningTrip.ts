import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

import { TaxiTripStatus } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { dispatch, useTypedSelector } from "@/core/store";
import { taxiUpdateTripStatus } from "@/core/store/taxi";
import { useGetActiveTaxiTrip } from "@/screens/taxi/shared/useGetActiveTaxiTrip";

/** The taxi trip that is running, and the one place that keeps `taxi.checkStatus`. */
export function useRunningTrip() {
  const isFocused = useIsFocused();
  const { data, isFetching, refetch } = useGetActiveTaxiTrip();
  const found = data ?? undefined;
  const mayRun = useTypedSelector(({ taxi }) => taxi.checkStatus !== TaxiTripStatus.NO_TRIP);

  useEffect(() => {
    if (!isFocused || !mayRun) return;
    const look = setTimeout(() => void refetch(), 300);
    return () => clearTimeout(look);
  }, [isFocused, mayRun, refetch]);

  useEffect(() => {
    // Until the server has said whether there is a trip, it is asked again at every return.
    if (data === undefined) return;
    dispatch(taxiUpdateTripStatus(data ? TaxiTripStatus.ON_CURRENT_TRIP : TaxiTripStatus.NO_TRIP));
  }, [data]);

  useEffect(
    () => () => {
      // Whoever signs in next may have a trip of their own.
      dispatch(taxiUpdateTripStatus(TaxiTripStatus.REQUIRE_CHECK));
    },
    [],
  );

  useAppStateChange({
    onResumeFromBackground() {
      if (mayRun) void refetch({ cancelRefetch: false });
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
