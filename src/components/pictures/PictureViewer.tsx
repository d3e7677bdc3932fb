/*
 * Pages through pictures in a full-screen modal, each as wide as the window. A page reports
 * through onZoom whether it is enlarged, and the list stops scrolling for that time, so that a
 * drag moves the picture instead of turning the page. Each page keeps its scale and offset in
 * shared values, which three simultaneous gestures write and one animated style reads.
 */
import { useState } from "react";
import { FlatList, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "../buttons/CloseButton";
import { Modal } from "../overlays/Modal";
import { NetworkFastImage } from "./NetworkFastImage";

interface Props {
  images: string[];
  /** The picture to begin with; nothing while the viewer is closed. */
  index?: number;
  onClose(): void;
}

/** Pictures over the whole screen, which two fingers or a double tap enlarge. */
export function PictureViewer({ images, index, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [isZoomed, setIsZoomed] = useState(false);
  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={index !== undefined}
      animationType="fade"
      onRequestClose={onClose}
    >
      <View className="flex-1 bg-black">
        <FlatList
          horizontal
          pagingEnabled
          scrollEnabled={!isZoomed}
          showsHorizontalScrollIndicator={false}
          data={images}
          initialScrollIndex={index ?? 0}
          getItemLayout={(_, place) => ({ length: width, offset: width * place, index: place })}
          keyExtractor={(image, place) => `${place}-${image}`}
          renderItem={({ item }) => (
            <ZoomablePicture
              image={item}
              width={width}
              height={height}
              onZoom={setIsZoomed}
              onClose={onClose}
            />
          )}
        />
        <CloseButton
          look="overlay"
          className="absolute right-3"
          style={{ top: Math.max(top, height * 0.05) }}
          onPress={onClose}
        />
      </View>
    </Modal>
  );
}

interface PictureProps {
  image: string;
  width: number;
  height: number;
  onZoom(isZoomed: boolean): void;
  onClose(): void;
}

function ZoomablePicture({ image, width, height, onZoom, onClose }: PictureProps) {
  const scale = useSharedValue(1);
  const start = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  // A pinch and a double tap both end here, so the list is locked and released in step with the
  // scale. Going back to 1 also clears the offset, or the picture would stay away from the middle
  // at its normal size.
  const settle = (to: number) => {
    scale.set(withTiming(to));
    if (to === 1) {
      x.set(withTiming(0));
      y.set(withTiming(0));
    }
    onZoom(to > 1);
  };
  // event.scale starts from 1 with each pinch, so it multiplies the scale saved at the start: 2
  // spread by 3 would be 6 and is held at 5. It may shrink to 0.8 under the fingers, and returns
  // to 1 when they lift.
  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(() => start.set(scale.get()))
    .onUpdate((event) => scale.set(Math.max(0.8, Math.min(5, start.get() * event.scale))))
    .onEnd(() => settle(Math.max(1, scale.get())));
  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .onEnd(() => settle(scale.get() > 1 ? 1 : 2.5));
  // Waits for 20 points up or down, which leaves level swipes to the list.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY([-20, 20])
    .onChange((event) => {
      if (scale.get() > 1) x.set(x.get() + event.changeX);
      y.set(y.get() + event.changeY);
    })
    .onEnd(() => {
      // An enlarged picture stays where it was dragged. At normal size, more than 100 points down
      // closes the viewer, and a shorter or upward drag slides back.
      if (scale.get() > 1) return;
      if (y.get() > 100) onClose();
      y.set(withTiming(0));
    });
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, drag, doubleTap)}>
      <Animated.View style={[{ width, height }, place]}>
        <NetworkFastImage
          source={{ uri: image, width }}
          contentFit="contain"
          style={{ width, height }}
        />
      </Animated.View>
    </GestureDetector>
  );
}
