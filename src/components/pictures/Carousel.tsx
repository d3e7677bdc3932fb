import type { Ref } from "react";
import { Easing } from "react-native-reanimated";
import {
  Carousel as BaseCarousel,
  type CarouselPanGesture,
  type CarouselProps,
  type CarouselRef,
} from "react-native-reanimated-carousel";

/** A drag turns the page only when it is clearly sideways, so that the screen still scrolls. */
export const panGestureHandlerProps = { activeOffsetX: [-10, 10] as [number, number] };

export const withAnimation = {
  type: "timing" as const,
  config: { duration: 350, easing: Easing.linear },
};

function configurePan(gesture: CarouselPanGesture) {
  gesture.activeOffsetX(panGestureHandlerProps.activeOffsetX);
  gesture.config.touchAction = "pan-y";
}

/** Pages that turn by a drag, and with `autoplay` by themselves. Its size goes into `style`. */
export const Carousel = <Item,>(props: CarouselProps<Item> & { ref?: Ref<CarouselRef> }) => (
  <BaseCarousel
    animation={{ type: withAnimation.type, ...withAnimation.config }}
    onConfigurePanGesture={configurePan}
    {...props}
  />
);
