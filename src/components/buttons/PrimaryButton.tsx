/*
 * Draws the wide brand button on BottomSheetButton, so it also takes presses inside sheets. The
 * label is translated once, for both the visible text and the accessible name. `disabled` greys
 * the button and stops its presses, while `loading` changes only the content and the announced
 * state.
 */
import type { ReactElement } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Row } from "../layout/Row";
import { Spinner } from "../layout/tinted";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BottomSheetButton } from "./BottomSheetButton";

interface Props<Key extends string> {
  label: Code<Key>;
  /** Takes the place of "{n}" in the label. */
  param?: string | number;
  onPress?(): void;
  disabled?: boolean;
  /** Shows a spinner in place of the label. The button still takes presses unless `disabled`. */
  loading?: boolean;
  /**
   * Stands after the label, and gives way to the spinner along with it while loading.
   */
  rightIcon?: ReactElement;
  /** Adds to the button's own style, which wins. */
  style?: StyleProp<ViewStyle>;
  /** While the button is enabled. */
  activeStyle?: StyleProp<ViewStyle>;
  className?: string;
  labelClassName?: string;
}

/**
 * Comes after the caller's `style`, so a height of 60 there still gives 48. `activeStyle` comes
 * later still and can change these values while the button is enabled.
 */
const ownStyle: ViewStyle = {
  height: 48,
  paddingHorizontal: 4,
  marginHorizontal: 4,
  borderRadius: 100,
  justifyContent: "center",
  alignItems: "center",
};

export function PrimaryButton<Key extends string>({
  label,
  param,
  onPress,
  disabled = false,
  loading,
  rightIcon,
  style,
  activeStyle,
  className,
  labelClassName,
}: Props<Key>) {
  // `param` is handed over as `n`. The name stays even while the spinner hides the label.
  const text = useTranslate()(label, { n: param });
  // BottomSheetButton spreads its props over its own accessibility state, so this object replaces
  // that one whole. That is why `disabled` is repeated here next to `busy`.
  return (
    <BottomSheetButton
      accessibilityLabel={text}
      accessibilityState={{ disabled, busy: loading }}
      disabled={disabled}
      onPress={onPress}
      className={cn("bg-brand", disabled && "bg-muted", className)}
      style={[style, ownStyle, !disabled && activeStyle]}
    >
      {loading ? (
        <Spinner className={disabled ? "text-muted-foreground" : "text-primary-foreground"} />
      ) : (
        <Row middle paddingHorizontal={16} style={{ gap: 8, maxWidth: "100%" }}>
          <TextProximaSoft
            fontSize={16}
            numberOfLines={1}
            ellipsizeMode="tail"
            className={cn(
              "shrink font-bold text-white",
              disabled && "text-muted-foreground",
              labelClassName,
            )}
          >
            {text}
          </TextProximaSoft>
          {rightIcon}
        </Row>
      )}
    </BottomSheetButton>
  );
}
