import type { Ref } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useSharedValue, withTiming } from "react-native-reanimated";
import type {
  CarouselPanGesture,
  CarouselProps,
  CarouselRef,
} from "react-native-reanimated-carousel";
import { scheduleOnRN } from "react-native-worklets";

import { Carousel, panGestureHandlerProps, withAnimation } from "./Carousel";

interface Props<Item> extends Pick<
  CarouselProps<Item>,
  "data" | "renderItem" | "keyExtractor" | "renderWindowSize" | "contentContainerStyle"
> {
  ref?: Ref<CarouselRef>;
  layout?: CarouselProps<Item>["layout"];
  width: number;
  height: number;
  onSnapToItem(index: number): void;
}

/** Keeps the carousel's own drag from ever beginning: switched off, it still takes the first one. */
function rest(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-1e6, 1e6]);
  gesture.config.touchAction = "pan-y";
}

/**
 * A carousel with a first and a last page. It also turns where a finger or a mouse has come to rest
 * before it lets go; the carousel's own drag would go back.
 */
export function Pages<Item>({ width, height, ...props }: Props<Item>) {
  const { data, onSnapToItem } = props;
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const last = data.length - 1;

  /**
   * Reports the page when the animation ends, also when new data has interrupted it. Another drag
   * leaves the offset between two pages, and reports itself.
   */
  function settle() {
    const page = Math.round(-offset.get() / width);
    if (Math.abs(offset.get() + page * width) < 1) onSnapToItem(page);
  }

  const pan = Gesture.Pan()
    .activeOffsetX(panGestureHandlerProps.activeOffsetX)
    .onStart(() => start.set(offset.get()))
    .onUpdate(({ translationX }) =>
      offset.set(Math.min(0, Math.max(-last * width, start.get() + translationX))),
    )
    .onEnd(({ translationX, velocityX }) => {
      // A flick counts as the way that it would still have gone.
      const isFlick = Math.sign(velocityX) === Math.sign(translationX);
      const way = translationX + (isFlick ? 0.2 * velocityX : 0);
      const step = Math.abs(way) > width / 4 ? -Math.sign(way) : 0;
      const page = Math.round(-start.get() / width) + step;
      const next = Math.min(last, Math.max(0, page));
      offset.set(withTiming(-next * width, withAnimation.config, () => scheduleOnRN(settle)));
    });

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View>
        <Carousel
          {...props}
          loop={false}
          onConfigurePanGesture={rest}
          scrollOffsetValue={offset}
          style={{ width, height, alignSelf: "center", overflow: "visible" }}
        />
      </View>
    </GestureDetector>
  );
}
