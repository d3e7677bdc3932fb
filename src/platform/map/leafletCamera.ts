/*
 * Moves a Leaflet map by the calls of the app's MapHandle. Moves go through whenSized(), which
 * holds back the last one until resize() finds a size, and end in show(), by way of fit() if an
 * area has to be in view. The insets from open() and cover() are shared by all that reckons with
 * the visible part. A move of the app's sets movesByItself until settle() or touch() clears it,
 * and isGesture() reads that.
 */
import L from "leaflet";

import type { Coordinate } from "../location";
import { padPoints } from "./padPoints";
import type { Camera, Insets, MapHandle, Region } from "./types";

export const toLatLng = ({ latitude, longitude }: Coordinate) => L.latLng(latitude, longitude);

export const toCoordinate = ({ lat, lng }: L.LatLng): Coordinate => ({
  latitude: lat,
  longitude: lng,
});

export const noInsets: Insets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The deltas are whole spans, so half goes to each side: latitude 11.5 with a delta of 0.2 reaches
 * from 11.4 to 11.6.
 */
const toBounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) =>
  L.latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

/**
 * How far Leaflet's map reaches past the app's, so that both have the same centre: that of the part
 * which nothing covers. All of Leaflet's own zooming keeps it.
 */
export const overhang = ({ top, right, bottom, left }: Insets) => ({
  top: Math.min(0, top - bottom),
  bottom: Math.min(0, bottom - top),
  left: Math.min(0, left - right),
  right: Math.min(0, right - left),
});

export function createCamera(map: L.Map) {
  let covered = noInsets;
  let movesByItself = false;
  let isFlying = false;
  /** The last move that came before the map had a size, because another screen covers it. */
  let postponed: (() => void) | undefined;

  const whenSized = (move: () => void) => {
    if (map.getSize().x) move();
    else postponed = move;
  };

  /** The corners of what nothing covers, less further edges. */
  const corners = (edge = noInsets) => {
    // This size includes the overhang, so the larger inset counts on both sides. With 100 covered
    // above and 300 below, an app's map 800 high has a Leaflet map of 1000, reaching 200 higher.
    // The free part runs from 300 to 700 there, around the centre at 500.
    const { x, y } = map.getSize();
    const across = Math.max(covered.left, covered.right);
    const down = Math.max(covered.top, covered.bottom);
    return [
      L.point(across + edge.left, down + edge.top),
      L.point(x - across - edge.right, y - down - edge.bottom),
    ] as const;
  };

  function show(target: L.LatLng, zoom: number, duration: number) {
    // Set first, because setView() without animation fires its events before it returns.
    movesByItself = true;
    // No duration means a jump, the same zoom a slide, and another zoom a flight. Leaflet counts
    // in seconds, so 500 becomes 0.5.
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
    // All that the bounds may not use, both sides together: edges of 100 above and 300 below take
    // 400 from the height.
    const margin = map.getSize().subtract(bottomRight.subtract(topLeft));
    const zoom = Math.min(map.getBoundsZoom(bounds, false, margin), map.getMaxZoom());
    const [southWest, northEast] = [bounds.getSouthWest(), bounds.getNorthEast()];
    // The middle is taken in projected pixels, because latitudes aren't evenly spaced on the map.
    const place = map.project(southWest, zoom).add(map.project(northEast, zoom)).divideBy(2);
    // Shifts the map's centre so that the bounds land in the middle of the free part. At a height
    // of 1000 with those edges, the corners are at 100 and 700 and the offset is 100, which puts
    // the bounds' middle at 400.
    const offset = map.getSize().subtract(topLeft).subtract(bottomRight).divideBy(2);
    show(map.unproject(place.add(offset), zoom), zoom, duration);
  }

  const handle: MapHandle = {
    animateToRegion: (region, duration = 500) => whenSized(() => fit(toBounds(region), duration)),
    animateCamera: ({ center, zoom = map.getZoom() }, { duration = 500 } = {}) =>
      whenSized(() => show(center ? toLatLng(center) : map.getCenter(), zoom, duration)),
    getCamera: async () => ({ center: toCoordinate(map.getCenter()), zoom: map.getZoom() }),
    fitToCoordinates(coordinates, { edgePadding, animated = true } = {}) {
      // No coordinates give no bounds to fit, so the map stays where it is.
      if (!coordinates.length) return;
      const bounds = L.latLngBounds(padPoints(coordinates).map(toLatLng));
      whenSized(() => fit(bounds, animated ? 500 : 0, edgePadding));
    },
    async pointForCoordinate(coordinate) {
      const { x, y } = map.latLngToContainerPoint(toLatLng(coordinate));
      // Leaflet counts from its own corner, and the overhang is zero or negative: a y of 500 with
      // a top of -200 is 300 in the app's map.
      const { left, top } = overhang(covered);
      return { x: x + left, y: y + top };
    },
  };

  /** A map that another screen covers has no size, and keeps its last one. */
  const resize = () => {
    const { clientWidth, clientHeight } = map.getContainer();
    const { x, y } = map.getSize();
    if (!clientWidth || (clientWidth === x && clientHeight === y)) return;
    movesByItself = true;
    // Comes before the postponed move, which needs the new size for its reckoning.
    map.invalidateSize({ animate: false });
    postponed?.();
    postponed = undefined;
  };

  return {
    handle,
    resize,

    open(start: { initialCamera?: Camera; initialRegion?: Region }, insets: Insets) {
      covered = insets;
      // Leaflet has no centre or zoom before its first view, and the moves below read them. This
      // view also stays if neither start is given.
      map.setView([11.5565, 104.9282], 14, { animate: false });
      if (start.initialCamera) handle.animateCamera(start.initialCamera, { duration: 0 });
      else if (start.initialRegion) handle.animateToRegion(start.initialRegion, 0);
    },

    cover(insets: Insets) {
      covered = insets;
      resize();
    },

    region(): Region {
      // The deltas span only the uncovered part, while the centre can be the map's own, as both
      // are the same point.
      const [topLeft, bottomRight] = corners().map((corner) => map.containerPointToLatLng(corner));
      return {
        ...toCoordinate(map.getCenter()),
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

    // Belongs at the end of a move: from here until the next show() or resize(), a movement counts
    // as a person's gesture.
    settle() {
      movesByItself = false;
      isFlying = false;
    },
  };
}
