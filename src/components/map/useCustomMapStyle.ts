/*
 * Holds one fixed list of style rules for the map and hands it out through a hook. Each rule names
 * a kind of feature, a part of it and the changes to make. The list is built once when the module
 * loads, so every render gets the same array and the map sees no new style.
 */
import type { MapStyle } from "@/platform/map/types";

/**
 * Order matters, as later rules win where they overlap: the green of `poi.park` must come after
 * the grey of `poi`, and `road.highway.controlled_access` after `road.highway`. The rule for
 * `poi.business` is written out because it has no `elementType`, and so covers all parts.
 */
const style: MapStyle = [
  rule("administrative", "geometry.fill", { color: "#d6e2e6" }),
  rule("administrative", "geometry.stroke", { color: "#cfd4d5" }),
  rule("administrative", "labels.text.fill", { color: "#7492a8" }),
  rule("administrative.neighborhood", "labels.text.fill", { lightness: 25 }),
  rule("landscape.man_made", "geometry.fill", { color: "#dde2e3" }),
  rule("landscape.man_made", "geometry.stroke", { color: "#cfd4d5" }),
  rule("landscape.natural", "geometry.fill", { color: "#dde2e3" }),
  rule("landscape.natural", "labels.text.fill", { color: "#7492a8" }),
  rule("landscape.natural.terrain", "all", { visibility: "on" }),
  { featureType: "poi.business", stylers: [{ visibility: "on" }] },
  rule("poi", "geometry.fill", { color: "#dde2e3" }),
  rule("poi", "labels.text.fill", { color: "#9FACAE" }),
  rule("poi", "labels.icon", { color: "#9FACAE" }),
  rule("poi.park", "geometry.fill", { color: "#a9de83" }),
  rule("poi.park", "geometry.stroke", { color: "#bae6a1" }),
  rule("poi.sports_complex", "geometry.fill", { color: "#c6e8b3" }),
  rule("poi.sports_complex", "geometry.stroke", { color: "#bae6a1" }),
  rule("road", "labels.text.fill", { color: "#000000" }),
  rule("road", "labels.icon", { saturation: -45 }, { visibility: "on" }),
  rule("road.highway", "geometry.fill", { color: "#c1d1d6" }),
  rule("road.highway", "geometry.stroke", { color: "#a6b5bb" }),
  rule("road.highway", "labels.icon", { visibility: "on" }),
  rule("road.highway.controlled_access", "geometry.fill", { color: "#9fb6bd" }),
  rule("road.arterial", "geometry.fill", { color: "#ffffff" }),
  rule("road.local", "geometry.fill", { color: "#ffffff" }),
  rule("transit", "labels.icon", { saturation: -70 }),
  rule("transit.line", "geometry.fill", { color: "#b4cbd4" }),
  rule("transit.line", "labels.text.fill", { color: "#588ca4" }),
  rule("transit.station", "all", { visibility: "on" }),
  rule("transit.station", "labels.text.fill", { color: "#008cb5" }, { visibility: "on" }),
  rule("transit.station.airport", "geometry.fill", { saturation: -100 }, { lightness: -5 }),
  rule("water", "geometry.fill", { color: "#a6cbe3" }),
];

/**
 * Must stay a function declaration: the list above calls it while the module loads, which works
 * only because declarations are hoisted. Further arguments gather into one list, so a saturation
 * and a visibility become two stylers of the same rule, in that order.
 */
function rule(featureType: string, elementType: string, ...stylers: object[]) {
  return { featureType, elementType, stylers };
}

/** The app's own look of maps, for `customMapStyle`. */
export const useCustomMapStyle = () => style;
