/*
 * Draws the pickup's pin and, while animate is true, two looping waves around it. The view takes
 * no touches, so they reach what lies beneath.
 */
import { useWindowDimensions, View } from "react-native";

import { PickupMarker } from "@/components/map/pins";
import { PulseAnimation } from "@/components/map/PulseAnimation";
import { BaseTheme } from "@/components/theme/BaseTheme";

/** The pickup, from which waves spread while drivers are asked. Its foot stands on its middle. */
export function AnimatedWavePickUpMarker({ animate }: { animate: boolean }) {
  // Follows the window, so a rotation resizes the waves: a width of 400 gives 280, far wider than
  // the pin's box.
  const diameter = 0.7 * useWindowDimensions().width;
  return (
    <View className="size-10 items-center justify-center" pointerEvents="none">
      {animate && (
        <PulseAnimation
          state={0}
          loop
          color={BaseTheme.colors.primary}
          numPulses={2}
          diameter={diameter}
          speed={2000}
          duration={1000}
          style={{ position: "absolute" }}
        />
      )}
      <View className="absolute bottom-1/2">
        <PickupMarker width={40} height={50} />
      </View>
    </View>
  );
}
