import { useEffect, useEffectEvent, useRef } from "react";

import type { DriverLocation } from "@/core/api/TrackingApi";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import type { Id } from "@/core/utils/sameId";

import type { DriverPoint } from "./DriverMarker";
import { playDriver, type PlaybackEvents, type PlaybackSettings } from "./playDriver";

interface Options extends PlaybackEvents {
  /** The driver's channel at the tracking service. Nothing is asked without it. */
  channel?: Id | null;
  /** One of those beside `playDriver`. */
  settings: PlaybackSettings;
}

/** Follows a driver for as long as the screen is there. */
export function useDriverTracking({ channel, settings, ...events }: Options) {
  const player = useRef<ReturnType<typeof playDriver>>(undefined);
  const onMove = useEffectEvent((point: DriverPoint) => events.onMove?.(point));
  const onLocationFetched = useEffectEvent((fix: DriverLocation) =>
    events.onLocationFetched?.(fix),
  );
  const onLocationInitiated = useEffectEvent((fix: DriverLocation) =>
    events.onLocationInitiated?.(fix),
  );
  const onMissing = useEffectEvent(() => events.onMissing?.());

  useEffect(() => {
    if (!channel) return;
    player.current = playDriver(channel, settings, {
      onMove: (point) => onMove(point),
      onLocationFetched: (fix) => onLocationFetched(fix),
      onLocationInitiated: (fix) => onLocationInitiated(fix),
      onMissing: () => onMissing(),
    });
    return () => player.current?.stop();
  }, [channel, settings]);

  // What happens while the app is away is not played. A mere interruption is no absence.
  const wasAway = useRef(false);
  useAppStateChange({
    onAppBackground() {
      wasAway.current = true;
      player.current?.forget();
    },
    onResumeFromBackground() {
      if (wasAway.current) player.current?.forget();
      wasAway.current = false;
    },
  });
}
