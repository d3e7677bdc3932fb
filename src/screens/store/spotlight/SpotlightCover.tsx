import { useWindowDimensions } from "react-native";
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

interface Props {
  image: string;
  width: number;
  imageHeight: number;
  /** How far the list below is scrolled; less than 0 while it is pulled down. */
  scrollY: SharedValue<number>;
  /** Tells the picture's own height at that width. */
  onLoad(height: number): void;
}

/** A picture that grows while the list is pulled down (parallax). */
export function SpotlightCover({ image, width, imageHeight, scrollY, onLoad }: Props) {
  const { height } = useWindowDimensions();
  const growing = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(scrollY.get(), [-height, 0], [-0.6 * height, 0], "clamp") },
      { scale: interpolate(scrollY.get(), [-height, 0], [4, 1], "clamp") },
    ],
  }));
  return (
    <Animated.View
      className="self-center bg-muted"
      style={[{ width, height: imageHeight }, growing]}
    >
      <NetworkFastImage
        source={{ uri: image, width }}
        contentFit="cover"
        style={{ width, height: imageHeight }}
        onLoad={({ source }) => onLoad((source.height / source.width) * width)}
      />
    </Animated.View>
  );
}
