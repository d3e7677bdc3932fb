import { CustomMarker } from "./CustomMarker";
import type { LoosePoint } from "./MapUtils";

export type PinPoint = LoosePoint & { image?: string | null; address?: string | null };

interface Props<Data extends PinPoint> {
  data: Data;
  onPress?(data: Data): void;
}

/** A place with a picture of its own, such as a taxi stand, beneath the other markers. */
export const PinPointMarker = <Data extends PinPoint>({ data, onPress }: Props<Data>) => (
  <CustomMarker
    coordinate={{ latitude: Number(data.latitude), longitude: Number(data.longitude) }}
    uri={data.image ?? undefined}
    accessibilityLabel={data.address ?? undefined}
    zIndex={-1}
    onPress={() => onPress?.(data)}
  />
);
