/*
 * Puts the pickup and drop-off pins on a map, with coordinates converted to numbers first.
 */
import { covertLatLng, type LoosePoint } from "@/core/utils/LocationUtils";

import { CustomMarker } from "./CustomMarker";
import { DropMarker, PickupMarker } from "./pins";

interface Props {
  /** The name shows when the marker is pressed. */
  coordinate: LoosePoint & { name?: string };
}

/**
 * Null and undefined both leave the pin out, while a latitude of 0 still shows one.
 */
export const PickUpMarker = ({ coordinate }: Props) =>
  coordinate.latitude == null ? null : (
    <CustomMarker coordinate={covertLatLng(coordinate)} title={coordinate.name}>
      <PickupMarker />
    </CustomMarker>
  );

export const DropOffMarker = ({ coordinate }: Props) => (
  <CustomMarker coordinate={covertLatLng(coordinate)} title={coordinate.name}>
    <DropMarker />
  </CustomMarker>
);
