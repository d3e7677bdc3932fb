import { Easing } from "react-native-reanimated";

/** A carousel's drag starts only when it is clearly sideways, so that the page still scrolls. */
export const panGestureHandlerProps = { activeOffsetX: [-10, 10] as [number, number] };

export const withAnimation = {
  type: "timing" as const,
  config: { duration: 350, easing: Easing.linear },
};
