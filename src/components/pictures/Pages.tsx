import type { Ref } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useSharedValue, withTiming } from "react-native-reanimated";
import type { CarouselProps, CarouselRef } from "react-native-reanimated-carousel";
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

/**
 * A carousel with a first and a last page. It also turns where a finger or a mouse has come to rest
 * before it lets go; the carousel's own drag would go back.
 */
export function Pages<Item>({ width, height, ...props }: Props<Item>) {
  const { data, onSnapToItem } = props;
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const last = data.length - 1;

  const pan = Gesture.Pan()
    .activeOffsetX(panGestureHandlerProps.activeOffsetX)
    .onStart(() => start.set(offset.get()))
    .onUpdate(({ translationX }) =>
      offset.set(Math.min(0, Math.max(-last * width, start.get() + translationX))),
    )
    .onEnd(({ translationX, velocityX }) => {
      // A flick counts as the way that it would still have gone.
      const step = Math.round((-translationX - 0.2 * velocityX) / width);
      const page = Math.round(-start.get() / width) + Math.min(1, Math.max(-1, step));
      const next = Math.min(last, Math.max(0, page));
      offset.set(
        withTiming(-next * width, withAnimation.config, (isFinished) => {
          if (isFinished) scheduleOnRN(onSnapToItem, next);
        }),
      );
    });

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View>
        <Carousel
          {...props}
          loop={false}
          scrollEnabled={false}
          scrollOffsetValue={offset}
          style={{ width, height, alignSelf: "center", overflow: "visible" }}
        />
      </View>
    </GestureDetector>
  );
}
