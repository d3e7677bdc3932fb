/*
 * Draws a round dot whose middle lies on the coordinate, and hands that same coordinate back when
 * pressed. The dot does not change, so the marker need not track its view, which saves work where
 * many are shown.
 */
import { View } from "react-native";

import { BaseTheme } from "@/components/theme/BaseTheme";
import type { Coordinate } from "@/platform/location";
import { Marker } from "@/platform/map";

interface Props {
  coordinate: Coordinate;
  onPress?(coordinate: Coordinate): void;
}

/** A point where taxis like to pick people up. */
export const TaxiGreenDotMarker = ({ coordinate, onPress }: Props) => (
  <Marker
    coordinate={coordinate}
    anchor={{ x: 0.5, y: 0.5 }}
    tracksViewChanges={false}
    onPress={() => onPress?.(coordinate)}
  >
    <View
      style={{
        width: 15,
        height: 15,
        borderRadius: 8,
        borderWidth: 2,
        borderColor: BaseTheme.colors.bgLightGrey,
        backgroundColor: BaseTheme.colors.primary,
      }}
    />
  </Marker>
);
