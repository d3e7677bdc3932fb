/*
 * Turns the channels into one position watch whose callback uploads to each of them, and ends that
 * watch when the channels change or the component unmounts.
 */
import { useEffect } from "react";

import { shareMyLocation } from "@/core/api/TrackingApi";
import { clearWatcherIdFallback, watchPositionFallback } from "@/platform/location";

const uploadPeriod = 15_000;

/** Shows the person's position to drivers on their way, at most every 15 seconds. */
export function useShareMyLocation({
  channels,
}: {
  channels: (string | number | null | undefined)[];
}) {
  // As text, equal channels in a new array keep the running watch: `[7, null]` gives `["7"]` each
  // time.
  const wanted = JSON.stringify(channels.filter(Boolean).map(String));

  useEffect(() => {
    const drivers = JSON.parse(wanted) as string[];
    if (!drivers.length) return;
    // Counts from the start of the watch, so the first 15 seconds upload nothing.
    let lastUpload = Date.now();
    const watch = watchPositionFallback(
      ({ coords, timestamp }) => {
        if (Date.now() - lastUpload <= uploadPeriod) return;
        lastUpload = Date.now();
        for (const channel of drivers)
          shareMyLocation({ channel, time: timestamp, ...coords }).catch(() => {});
      },
      () => {},
      { distanceFilter: 1, enableHighAccuracy: true },
    );
    return () => clearWatcherIdFallback(watch);
  }, [wanted]);
}
