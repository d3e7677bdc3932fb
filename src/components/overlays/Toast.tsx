import { useEffect, useState } from "react";
import { Pressable, type StyleProp, useWindowDimensions, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Paragraph } from "../text/Paragraph";
import { BaseTheme } from "../theme/BaseTheme";
import { StyleHelper } from "../theme/StyleHelper";

/** Milliseconds. A toast shown `FOREVER` stays until its screen removes it. */
export const DURATIONS = { FOREVER: 0, SHORT: 1000, NORMAL: 3000, LONG: 5000 } as const;
export const POSITIONS = { TOP: "TOP", CENTER: "CENTER", BOTTOM: "BOTTOM" } as const;
export const TYPES = {
  INFO: "info",
  ERROR: "error",
  WARN: "warn",
  SUCCESS: "success",
  NORMAL: "normal",
} as const;

const { danger, success, warn, info, grey, white } = BaseTheme.colors;
const colors = { info, error: danger, warn, success, normal: grey };

export interface ToastProps {
  text?: string;
  type?: keyof typeof colors;
  duration?: number;
  position?: keyof typeof POSITIONS;
  /** The time is over: the screen removes the toast. */
  onDismiss?(): void;
  onPress?(): void;
  /** Leaves out the room for the phone's own bars. */
  hideSafeView?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** A message over the screen that renders it, which also takes it away in `onDismiss`. */
export function Toast({
  text = "",
  type = TYPES.NORMAL,
  duration = DURATIONS.NORMAL,
  position = POSITIONS.BOTTOM,
  onDismiss,
  onPress,
  hideSafeView = false,
  wrapperStyle,
}: ToastProps) {
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  useFirstTimer(duration, onDismiss);

  const place = {
    TOP: { top: 0 },
    CENTER: { top: window.height / 2 - 30 },
    BOTTOM: { bottom: 0 },
  }[position];

  return (
    <View
      className="absolute inset-x-0 z-1 items-center"
      style={[place, wrapperStyle]}
      pointerEvents="box-none"
    >
      {/* What lies under the toast must not show through its text. */}
      <View className="absolute inset-0 bg-background" />
      <View
        role="alert"
        aria-live="polite"
        className="w-full py-[15px]"
        style={[{ backgroundColor: colors[type] ?? grey, opacity: 0.95 }, StyleHelper.shadow(5)]}
      >
        <View
          style={{
            paddingTop: position === "TOP" && !hideSafeView ? insets.top : 0,
            paddingBottom: position === "BOTTOM" && !hideSafeView ? insets.bottom : 0,
          }}
        >
          <Pressable
            role={onPress && "button"}
            tabIndex={onPress ? 0 : -1}
            className="px-4"
            onPress={onPress}
          >
            <Paragraph className="text-center" style={{ color: white }}>
              {text}
            </Paragraph>
          </Pressable>
        </View>
      </View>
    </View>
  );
}

Toast.durations = DURATIONS;
Toast.positions = POSITIONS;
Toast.types = TYPES;

/** Runs once, with what was given first: a new message in a toast that shows gets no new time. */
function useFirstTimer(duration: number, onEnd?: () => void) {
  const [first] = useState({ duration, onEnd });

  useEffect(() => {
    if (!first.duration) return;
    const timer = setTimeout(() => first.onEnd?.(), first.duration);
    return () => clearTimeout(timer);
  }, [first]);
}
