/*
 * Colours the map dark, as a list of style rules. The first four name no feature and hold for the
 * whole map; the others replace the geometry colour of one feature, and so must come after them.
 */
import type { MapStyle } from "./types";

export const darkStyle: MapStyle = [
  { elementType: "geometry", stylers: [{ color: "#20262b" }] },
  { elementType: "labels.text.fill", stylers: [{ color: "#8d9ba6" }] },
  { elementType: "labels.text.stroke", stylers: [{ color: "#1a1f23" }] },
  { elementType: "labels.icon", stylers: [{ saturation: -60 }, { lightness: -30 }] },
  { featureType: "poi.park", elementType: "geometry", stylers: [{ color: "#223529" }] },
  { featureType: "road", elementType: "geometry", stylers: [{ color: "#343d45" }] },
  { featureType: "road.arterial", elementType: "geometry", stylers: [{ color: "#3d4851" }] },
  { featureType: "road.highway", elementType: "geometry", stylers: [{ color: "#4a5761" }] },
  { featureType: "transit", elementType: "geometry", stylers: [{ color: "#2a3238" }] },
  { featureType: "water", elementType: "geometry", stylers: [{ color: "#13242f" }] },
];
