import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useSharedValue, withTiming } from "react-native-reanimated";
import type { CarouselPanGesture, CarouselProps } from "react-native-reanimated-carousel";
import { scheduleOnRN } from "react-native-worklets";

import { Carousel, panGestureHandlerProps, withAnimation } from "./Carousel";

interface Props<Item> extends Pick<
  CarouselProps<Item>,
  "data" | "renderItem" | "keyExtractor" | "renderWindowSize" | "contentContainerStyle"
> {
  layout?: CarouselProps<Item>["layout"];
  width: number;
  height: number;
  /** The page that shows. Several rows with the same one stay in step. */
  index: number;
  /** A finger or a mouse has turned to another page. */
  onTurn(index: number): void;
  /** The page has come to its place, whoever turned it. */
  onRest?(index: number): void;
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
export function Pages<Item>({ width, height, index, onTurn, onRest, ...props }: Props<Item>) {
  const { data } = props;
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const isDragged = useSharedValue(false);
  const last = data.length - 1;

  const arrive = useEffectEvent((page: number) => onRest?.(page));
  // New data ends the carousel's movement at the nearest page, so it is sent on its way again.
  useEffect(() => {
    const report = () => arrive(index);
    offset.set(
      withTiming(-index * width, withAnimation.config, (isThere) => {
        if (isThere) scheduleOnRN(report);
      }),
    );
  }, [index, width, data, offset]);

  const pan = Gesture.Pan()
    .activeOffsetX(panGestureHandlerProps.activeOffsetX)
    .onStart(() => {
      isDragged.set(true);
      start.set(offset.get());
    })
    .onUpdate(({ translationX }) =>
      offset.set(Math.min(0, Math.max(-last * width, start.get() + translationX))),
    )
    .onEnd(({ translationX, velocityX }) => {
      isDragged.set(false);
      // A flick counts as the way that it would still have gone.
      const isFlick = Math.sign(velocityX) === Math.sign(translationX);
      const way = translationX + (isFlick ? 0.2 * velocityX : 0);
      const step = Math.abs(way) > width / 4 ? -Math.sign(way) : 0;
      const page = Math.round(-start.get() / width) + step;
      const next = Math.min(last, Math.max(0, page));
      offset.set(
        withTiming(-next * width, withAnimation.config, () => {
          // Another drag reports itself.
          if (!isDragged.get()) scheduleOnRN(onTurn, next);
        }),
      );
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
