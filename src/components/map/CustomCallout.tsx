/*
 * Shows an address card near a pin and slides it there. The parent passes the pin's screen point
 * to `handleAnimateX` through the ref, which writes shared values; the animated style adds
 * `animateY` to them and moves the card without a React render. The handle exists even while no
 * card is drawn, so a position given early is kept.
 */
import { type Ref, useImperativeHandle } from "react";
import { useWindowDimensions, View } from "react-native";
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { ScreenPoint } from "@/platform/map/types";

export interface CalloutHandle {
  /** Brings the card to its pin, inside the screen's edges. */
  handleAnimateX(pin: ScreenPoint): void;
}

interface Props {
  ref?: Ref<CalloutHandle>;
  label: "pickup" | "dropoff";
  /**
   * Without an address nothing is drawn, whatever `isVisible` says.
   */
  address?: string;
  /** Of the address's kind. */
  addressType?: TranslationKey;
  isVisible: boolean;
  calloutWidth: number;
  /** How far below its pin the card stands. */
  animateY: SharedValue<number>;
  onPress?(): void;
}

const { primary, black, whiteTransparent } = BaseTheme.colors;
/**
 * `name` is the heading where no `addressType` is given. `shift` is how far left of its pin the
 * card begins when the pin is near the left edge.
 */
const kinds = {
  pickup: { color: primary, title: "start", name: "pick_up", shift: 30 },
  dropoff: { color: black, title: "end", name: "drop_off_taxi", shift: 20 },
} as const;
const move = { duration: 200, easing: Easing.linear };

/** The card beside a pin of a route, with its address. */
export function CustomCallout({
  ref,
  label,
  address,
  addressType,
  isVisible,
  calloutWidth,
  animateY,
  onPress,
}: Props) {
  const { width } = useWindowDimensions();
  const left = useSharedValue(0);
  const top = useSharedValue(0);
  const shift = useSharedValue(0);
  // Renamed, because `shift` is the shared value here.
  const { color, title, name, shift: inset } = kinds[label];

  // Without a dependency list the handle is renewed with each render, so it works with the current
  // `width` and `calloutWidth`.
  useImperativeHandle(ref, () => ({
    handleAnimateX({ x, y }) {
      // With a screen of 375 and a card of 200, a pin at 300 is past 195: the card spans 130 to
      // 330. A pickup pin at 100 gets a shift of 170, so the card begins at 70, 30 left of the
      // pin.
      if (x > width - calloutWidth + 20) shift.set(30);
      else if (x < calloutWidth) shift.set(calloutWidth - inset);
      // Before the shift, the card's right edge is at the pin.
      left.set(x - calloutWidth);
      top.set(y);
    },
  }));

  // Runs again when a shared value changes, the parent's `animateY` included.
  const place = useAnimatedStyle(() => ({
    transform: [
      { translateX: withTiming(left.get() + shift.get(), move) },
      { translateY: withTiming(top.get() + animateY.get(), move) },
    ],
  }));

  // Has to stay below the hooks, which must run in every render.
  if (!isVisible || !address) return null;
  return (
    <Animated.View style={[{ position: "absolute", top: 0, left: 0 }, place]}>
      <TouchableOpacity
        role="button"
        activeOpacity={0.8}
        className="h-[42px] flex-row items-center overflow-hidden rounded"
        style={{ width: calloutWidth, backgroundColor: whiteTransparent }}
        onPress={onPress}
      >
        <View
          className="size-[42px] items-center justify-center"
          style={{ backgroundColor: color }}
        >
          <TextProximaSoft fontSize={10} fontWeight="600" className="text-white">
            <TextI18n code={title} />
          </TextProximaSoft>
        </View>
        <View className="ml-1 min-w-0 flex-1">
          <TextProximaSoft numberOfLines={1} fontSize={10} fontWeight="bold" color={black}>
            <TextI18n code={addressType ?? name} />
          </TextProximaSoft>
          <TextProximaSoft numberOfLines={1} fontSize={11} color={black}>
            {address}
          </TextProximaSoft>
        </View>
        <Icon set="Feather" name="chevron-right" size={16} color={BaseTheme.colors.grey} />
      </TouchableOpacity>
    </Animated.View>
  );
}
