import { Dimensions } from "react-native";

import {
  covertLatLng,
  type LoosePoint,
  radians,
  startNavigateUsingGoogleMap,
} from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { Region } from "@/platform/map/types";

const { width, height } = Dimensions.get("window");
const windowAspect = width / height;

/** A point at the zoom with which the app shows an address. */
function latLngToRegion({ latitude, longitude }: Coordinate, aspect = windowAspect): Region {
  return { longitude, latitude, latitudeDelta: 0.003, longitudeDelta: 0.0005 * aspect };
}

const cityCentre = { latitude: 11.556490500012801, longitude: 104.92822453379632 };

const defaultRegion = (point: LoosePoint = cityCentre) => latLngToRegion(covertLatLng(point));

/** The compass direction in which b lies from a: 0 to 360 degrees. */
function bearing(a: Coordinate, b: Coordinate) {
  const turn = radians(b.longitude - a.longitude);
  const [from, to] = [radians(a.latitude), radians(b.latitude)];
  const east = Math.sin(turn) * Math.cos(to);
  const north = Math.cos(from) * Math.sin(to) - Math.sin(from) * Math.cos(to) * Math.cos(turn);
  return ((Math.atan2(east, north) * 180) / Math.PI + 360) % 360;
}

/** Whose maps phones show. */
const getProvider = () => "google" as const;

export const MapUtils = {
  latLngToRegion,
  defaultRegion,
  bearing,
  getProvider,
  startNavigateUsingGoogleMap,
};
