import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions } from "react-native";
import {
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";

import type { MapSheetHandle } from "@/components/map/MapSheet";
import { useKeyboardHeight } from "@/core/hooks/useKeyboardHeight";

/** From one value to another, while the sheet goes from one height to the next. */
function slide(index: number, from: number, to: number, [start, end] = [0, 1]) {
  "worklet";
  return interpolate(index, [start!, end!], [from, to], Extrapolation.CLAMP);
}

/** The sheet over the map of an address, and how what lies around it moves with it. */
export function useEditorSheet() {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const snapPoints = [height * 0.3, height * 0.65, height - top - 20] as const;
  const sheet = useRef<MapSheetHandle>(null);
  const sheetIndex = useSharedValue(0);
  const [isLifted, setIsLifted] = useState(false);
  const snapTo = (index: number) => sheet.current?.snapToIndex(index);
  useSheetAboveKeyboard(snapTo);

  // The sheet itself doesn't always tell that it has moved, when one move follows another.
  useAnimatedReaction(
    () => sheetIndex.get() > 0.95,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setIsLifted, isNow);
    },
  );

  // The pin stays in the middle of what the sheet leaves of the map.
  const map = useAnimatedStyle(() => ({
    transform: [{ translateY: slide(sheetIndex.get(), -snapPoints[0] / 2, -snapPoints[0]) }],
  }));
  const locate = useAnimatedStyle(() => ({
    bottom: slide(sheetIndex.get(), snapPoints[0] + 15, snapPoints[1] + 15),
  }));
  const back = useAnimatedStyle(() => ({
    opacity: slide(sheetIndex.get(), 1, 0, [1.99, 2]),
  }));
  // The folded sheet would show a slice of the form.
  const form = useAnimatedStyle(() => ({
    opacity: slide(sheetIndex.get(), 0, 1, [0.1, 0.6]),
  }));

  return {
    /** Of the `MapSheet`. */
    props: { ref: sheet, snapPoints: [...snapPoints], animatedIndex: sheetIndex },
    /** It is higher than its lowest. */
    isLifted,
    snapTo,
    styles: { map, locate, back, form },
  };
}

/** Lifts the sheet while the keyboard shows, and brings it to the middle afterwards. */
function useSheetAboveKeyboard(snapTo: (index: number) => void) {
  const keyboardHeight = useKeyboardHeight();
  const isFirst = useRef(true);
  const snap = useEffectEvent(snapTo);

  useEffect(() => {
    if (!isFirst.current) snap(keyboardHeight ? 2 : 1);
    isFirst.current = false;
  }, [keyboardHeight]);
}
