/*
 * Puts the asked driver on the map in layers: waves at the back, a pale disc, the vehicle's
 * picture if there is one, and the countdown on top. The marker keeps tracking its content because
 * that moves for as long as the offer is shown.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { PulseAnimation } from "@/components/map/PulseAnimation";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { covertLatLng, type LoosePoint } from "@/core/utils/LocationUtils";
import { Marker } from "@/platform/map";

import { AnimatedCircleTimeout } from "./AnimatedCircleTimeout";

const { lightGrey, whiteTransparent } = BaseTheme.colors;

/**
 * A timeout that is missing or isn't a number counts as 0, and the text "15" as 15.
 */
interface Props {
  /**
   * The marker's middle stands here, as the anchor is half its width and height.
   */
  coordinate: LoosePoint;
  /** Picture of the vehicle. */
  uri?: string | null;
  /**
   * Turns the marker; 0 when the caller gives none.
   */
  driverBearing?: number;
  /** Seconds for which the offer stands. */
  timeout?: number | string | null;
}

/** The driver who is thinking about the ride. */
export const DriverOfferMarker = ({ coordinate, uri, driverBearing = 0, timeout }: Props) => (
  <Marker
    coordinate={covertLatLng(coordinate)}
    anchor={{ x: 0.5, y: 0.5 }}
    rotation={driverBearing}
    zIndex={99}
    tracksViewChanges
  >
    <View className="size-20 items-center justify-center">
      <PulseAnimation
        state={0}
        loop
        color={lightGrey}
        numPulses={3}
        diameter={80}
        speed={2500}
        duration={1500}
        style={{ position: "absolute", inset: 0 }}
      />
      <View
        className="absolute inset-1 rounded-full"
        style={{ backgroundColor: whiteTransparent }}
      />
      {!!uri && (
        <Image
          source={uri}
          contentFit="contain"
          style={{ width: 40, height: 40, marginBottom: 18 }}
        />
      )}
      <AnimatedCircleTimeout timeoutSeconds={Number(timeout) || 0} />
    </View>
  </Marker>
);
