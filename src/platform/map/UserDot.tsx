/*
 * Draws the person's position on the map with two effects: the first follows the state of the
 * browser's permission, and the second watches the position while that is granted. Nothing is
 * drawn before the first position arrives.
 */
import { useEffect, useState } from "react";

import { clearWatcherIdFallback, type Coordinate, watchPositionFallback } from "../location";
import { Marker } from "./leafletLayers";

/** Like a phone's, it shows once the position may be used, and doesn't ask for that. */
export function UserDot() {
  const [isPermitted, setPermitted] = useState(false);
  const [position, setPosition] = useState<Coordinate>();

  useEffect(() => {
    // One signal does two things: it removes the change listener, and keeps a query that answers
    // after the unmount from setting state.
    const stop = new AbortController();
    void navigator.permissions?.query({ name: "geolocation" }).then((permission) => {
      const read = () => !stop.signal.aborted && setPermitted(permission.state === "granted");
      permission.addEventListener("change", read, { signal: stop.signal });
      read();
    });
    return () => stop.abort();
  }, []);

  useEffect(() => {
    // Watching without the permission would make the browser ask for it.
    if (!isPermitted) return;
    const watch = watchPositionFallback(
      ({ coords }) => setPosition(coords),
      () => {},
      { enableHighAccuracy: true },
    );
    // Runs when the permission is withdrawn too, not only at the unmount.
    return () => clearWatcherIdFallback(watch);
  }, [isPermitted]);

  return (
    position && (
      <Marker coordinate={position} anchor={{ x: 0.5, y: 0.5 }} glide={500} zIndex={-2}>
        <div className="h-4 w-4 rounded-full border-2 border-white bg-[#4285f4] shadow-[0_0_0_10px_#4285f433]" />
      </Marker>
    )
  );
}
