import L from "leaflet";

import type { Coordinate } from "../location";
import type { Camera, Insets, MapHandle, Region } from "./types";

export const toLatLng = ({ latitude, longitude }: Coordinate) => L.latLng(latitude, longitude);

export const toCoordinate = ({ lat, lng }: L.LatLng): Coordinate => ({
  latitude: lat,
  longitude: lng,
});

export const noInsets: Insets = { top: 0, right: 0, bottom: 0, left: 0 };

const toBounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) =>
  L.latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

/** Leaflet's centre is that of the whole map, the app's that of the part which nothing covers. */
export function createCamera(map: L.Map) {
  let covered = noInsets;
  let movesByItself = false;
  let isFlying = false;

  const corners = (edge = noInsets) => {
    const { x, y } = map.getSize();
    return [
      L.point(covered.left + edge.left, covered.top + edge.top),
      L.point(x - covered.right - edge.right, y - covered.bottom - edge.bottom),
    ] as const;
  };

  const middle = (edge?: Insets) => {
    const [topLeft, bottomRight] = corners(edge);
    return topLeft.add(bottomRight).divideBy(2);
  };

  /** Leaflet's points are whole pixels, each of them a street wide on a map of the country. */
  const centre = () => {
    const offset = map.getSize().divideBy(2).subtract(middle());
    return map.unproject(map.project(map.getCenter()).subtract(offset));
  };

  /** Brings a place to the middle of what is left between the edges. */
  function show(place: L.LatLng, zoom: number, duration: number, edge?: Insets) {
    const offset = map.getSize().divideBy(2).subtract(middle(edge));
    const target = map.unproject(map.project(place, zoom).add(offset), zoom);
    movesByItself = true;
    if (!duration) map.setView(target, zoom, { animate: false });
    else if (zoom === map.getZoom())
      map.panTo(target, { animate: true, duration: duration / 1000, easeLinearity: 0.5 });
    else {
      isFlying = true;
      map.flyTo(target, zoom, { duration: duration / 1000 });
    }
  }

  function fit(bounds: L.LatLngBounds, duration: number, edge?: Insets) {
    const [topLeft, bottomRight] = corners(edge);
    const margin = map.getSize().subtract(bottomRight.subtract(topLeft));
    const zoom = Math.min(map.getBoundsZoom(bounds, false, margin), map.getMaxZoom());
    const [southWest, northEast] = [bounds.getSouthWest(), bounds.getNorthEast()];
    const place = map.project(southWest, zoom).add(map.project(northEast, zoom)).divideBy(2);
    show(map.unproject(place, zoom), zoom, duration, edge);
  }

  const handle: MapHandle = {
    animateToRegion: (region, duration = 500) => fit(toBounds(region), duration),
    animateCamera: ({ center, zoom = map.getZoom() }, { duration = 500 } = {}) =>
      show(center ? toLatLng(center) : centre(), zoom, duration),
    getCamera: async () => ({ center: toCoordinate(centre()), zoom: map.getZoom() }),
    fitToCoordinates(coordinates, { edgePadding, animated = true } = {}) {
      if (!coordinates.length) return;
      fit(L.latLngBounds(coordinates.map(toLatLng)), animated ? 500 : 0, edgePadding);
    },
    pointForCoordinate: async (coordinate) => map.latLngToContainerPoint(toLatLng(coordinate)),
  };

  return {
    handle,

    open({ initialCamera, initialRegion }: { initialCamera?: Camera; initialRegion?: Region }) {
      map.setView([11.5565, 104.9282], 14, { animate: false });
      if (initialCamera) handle.animateCamera(initialCamera, { duration: 0 });
      else if (initialRegion) handle.animateToRegion(initialRegion, 0);
    },

    cover(insets: Insets) {
      const kept = centre();
      covered = insets;
      show(kept, map.getZoom(), 0);
    },

    region(): Region {
      const [topLeft, bottomRight] = corners().map((corner) => map.containerPointToLatLng(corner));
      return {
        ...toCoordinate(centre()),
        latitudeDelta: topLeft!.lat - bottomRight!.lat,
        longitudeDelta: bottomRight!.lng - topLeft!.lng,
      };
    },

    isGesture: () => !movesByItself,

    /** A finger stops the app's own move. Leaflet would leave a flight without an end. */
    touch() {
      movesByItself = false;
      if (isFlying) map.setView(map.getCenter(), map.getZoom());
    },

    settle() {
      movesByItself = false;
      isFlying = false;
    },

    /** A map that another screen covers has no size, and keeps its last one. */
    resize() {
      if (!map.getContainer().clientWidth) return;
      movesByItself = true;
      map.invalidateSize({ animate: false });
    },
  };
}
