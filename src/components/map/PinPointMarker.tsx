import { covertLatLng, type LoosePoint } from "@/core/utils/LocationUtils";

import { CustomMarker } from "./CustomMarker";

export type PinPoint = LoosePoint & { image?: string | null; address?: string | null };

interface Props<Data extends PinPoint> {
  data: Data;
  onPress?(data: Data): void;
}

/** A place with a picture of its own, such as a taxi stand, beneath roads and other markers. */
export const PinPointMarker = <Data extends PinPoint>({ data, onPress }: Props<Data>) => (
  <CustomMarker
    coordinate={covertLatLng(data)}
    uri={data.image ?? undefined}
    accessibilityLabel={data.address ?? undefined}
    zIndex={-1}
    isOnGround
    onPress={() => onPress?.(data)}
  />
);
