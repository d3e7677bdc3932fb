/*
 * Draws an underlined text field whose label doubles as its placeholder and moves up when there is
 * focus or text. The caller holds the text, and the component holds the focus. Both feed one
 * raised-or-not flag, which drives a single spring value, and the label's position and size are
 * worked out from that value. The real placeholder appears only while the label is raised, so the
 * two never overlap.
 */
import { type ReactElement, useState } from "react";
import {
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import Animated, { useAnimatedStyle, useDerivedValue, withSpring } from "react-native-reanimated";

import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon } from "../pictures/Icon";
import { TextColor } from "../text/TextColor";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BaseTheme } from "../theme/BaseTheme";

type Props<Key extends string> = Omit<TextInputProps, "style" | "className" | "placeholder"> & {
  /** A translation key. */
  label: Code<Key> | ReactElement;
  /** Props of the field that win over all others. */
  inputProps?: TextInputProps;
  /**
   * A callback rather than a ref object; React passes null when the field goes away.
   */
  inputRef?(field: TextInput | null): void;
  /**
   * Keeps the label raised even when the field is empty and not in use, which also keeps the
   * placeholder visible.
   */
  alwayShowLabel?: boolean;
  maxlength?: number;
  /** Marks the field with a star. */
  require?: boolean;
  /** Of the label, which is otherwise smaller above the field than in it. */
  fontSize?: number;
  rightIcons?(): ReactElement;
  wrapperStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/**
 * Stops the spring at its target, so the label does not swing past its place and back.
 */
const spring = { overshootClamping: true };

/** A text field whose label stands in it, and rises above it when the field is in use. */
export function MaterialInput<Key extends string>({
  label,
  value = "",
  inputProps = {},
  inputRef,
  alwayShowLabel = false,
  maxlength,
  require: isRequired,
  fontSize,
  rightIcons,
  wrapperStyle,
  inputStyle,
  ...props
}: Props<Key>) {
  const translate = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  // Text keeps the label up after the focus is gone; otherwise it would drop onto what was typed.
  const isRaised = isFocused || value !== "" || alwayShowLabel;
  // Runs from 0, with the label in the field, to 1, with the label above it. Position and size
  // both read it and so move in step.
  const rise = useDerivedValue(() => withSpring(isRaised ? 1 : 0, spring));
  // Undefined when the label is an element, which can't be read out as a name;
  // `inputProps.placeholder` then names the field.
  const name = typeof label === "string" ? translate(label as string) : undefined;
  // A placeholder in `inputProps` goes before the label's text, so a raised label can be joined by
  // a different hint, such as a sample value.
  const hint = inputProps.placeholder ?? name;

  // The label sits 20 points lower at rest and at 0 when raised; halfway through, at 0.5, it is 10
  // lower.
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: 20 * (1 - rise.get()) }],
  }));
  // Without `fontSize` the label shrinks from 14 at rest to 12 when raised. A given `fontSize`
  // holds in both places.
  const size = useAnimatedStyle(() => ({ fontSize: fontSize ?? 14 - 2 * rise.get() }));

  return (
    <View style={wrapperStyle}>
      <Animated.View pointerEvents="none" style={[{ flexDirection: "row" }, position]}>
        <Animated.Text
          allowFontScaling={false}
          className="text-muted-foreground"
          style={[{ lineHeight: 18 }, size]}
        >
          <TextColor value="">{name ?? label}</TextColor>
        </Animated.Text>
        {isRequired && (
          <TextProximaSoft className="ml-0.5">
            <Icon set="Ionicons" name="star" size={7} color={BaseTheme.colors.danger} />
          </TextProximaSoft>
        )}
      </Animated.View>
      <View
        className={cn(
          "h-[50px] flex-row items-center border-b border-border",
          isFocused && "border-muted-foreground",
        )}
        style={{ marginTop: -8 }}
      >
        <TextInput
          aria-label={name ?? inputProps.placeholder}
          maxLength={maxlength}
          underlineColorAndroid="transparent"
          className="h-full min-w-0 flex-1 text-foreground web:outline-none"
          placeholderTextColorClassName="accent-muted-foreground/50"
          {...props}
          {...inputProps}
          ref={inputRef}
          value={value}
          placeholder={isRaised ? hint : ""}
          onFocus={(event) => {
            inputProps.onFocus?.(event);
            setIsFocused(true);
          }}
          onBlur={(event) => {
            inputProps.onBlur?.(event);
            setIsFocused(false);
          }}
          style={[{ paddingHorizontal: 0, paddingVertical: 0 }, inputProps.style, inputStyle]}
        />
        {rightIcons?.()}
      </View>
    </View>
  );
}
