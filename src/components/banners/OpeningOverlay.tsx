import Animated, { FadeIn } from "react-native-reanimated";

import { Spinner } from "../layout/tinted";

/** Lies on a banner whose destination must be looked up first. Most open at once, without it. */
export const OpeningOverlay = () => (
  <Animated.View
    entering={FadeIn.delay(150)}
    className="absolute inset-0 items-center justify-center bg-black/40"
  >
    <Spinner className="text-white" />
  </Animated.View>
);
