/*
 * Gives the app its location functions on top of the browser's Geolocation API. Positions and
 * errors are copied into plain objects before a callback gets them, and the options pass through
 * unchanged. The id that watchPositionFallback() returns is what clearWatcherIdFallback() needs to
 * end that watch.
 */
import type * as Native from "./location";

/** The browser's own record has its values behind getters, which a spread would lose. */
const toPosition = ({ coords, timestamp }: GeolocationPosition): Native.Position => {
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
  return {
    coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed },
    timestamp,
  };
};

/**
 * Code 1 is a refused permission, and only that carries the flag: a timeout, code 3, comes without
 * it.
 */
const toError = ({ code, message }: GeolocationPositionError): Native.PositionError =>
  code === 1 ? { code, message, permission_denied: true } : { code, message };

/**
 * A permission still to be asked for has the state "prompt" and counts as not permitted. The query
 * itself opens no dialog.
 */
export const isLocationPermitted: typeof Native.isLocationPermitted = async () =>
  (await navigator.permissions.query({ name: "geolocation" })).state === "granted";

/** The browser asks for the permission by itself. */
export const getCurrentLocationFallback: typeof Native.getCurrentLocationFallback = async (
  onPosition,
  onError,
  options,
) =>
  navigator.geolocation.getCurrentPosition(
    (position) => onPosition(toPosition(position)),
    (error) => onError(toError(error)),
    options,
  );

export const watchPositionFallback: typeof Native.watchPositionFallback = (
  onPosition,
  onError,
  options,
) =>
  navigator.geolocation.watchPosition(
    (position) => onPosition(toPosition(position)),
    (error) => onError(toError(error)),
    options,
  );

export const clearWatcherIdFallback: typeof Native.clearWatcherIdFallback = (watch) =>
  navigator.geolocation.clearWatch(watch);
