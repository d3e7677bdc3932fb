/*
 * Draws a labelled button on TouchableOpacity, with its look picked by `tone` and its height by
 * `size`. A tone gives one class for the box and one for the label, and the label's class also
 * goes to the spinner and to the TextColor around icon and label. Loading swaps the content for a
 * spinner and disables the button, while a string title still names it.
 */
import type { ReactElement } from "react";
import { type StyleProp, type TextStyle, type TouchableOpacityProps } from "react-native";

import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Row } from "../layout/Row";
import { Spinner } from "../layout/tinted";
import { Pictogram, type PictogramSource } from "../pictures/Pictogram";
import { TextColor } from "../text/TextColor";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { StyleHelper } from "../theme/StyleHelper";
import { TouchableOpacity } from "./TouchableOpacity";

export type ButtonProps<Key extends string> = TouchableOpacityProps & {
  /** A translation key. Without a title the button shows its children. */
  title?: Code<Key> | ReactElement;
  /** With a tone it is a pill. A screen has one "brand" button: what it is for. */
  tone?: keyof typeof tones;
  /** Before the title, in its colour. */
  icon?: PictogramSource;
  /**
   * A name from `heights` or a height of its own. Below 40 the label gets one line, otherwise two:
   * "sm" is 30 and has one, "normal" is 50 and has two.
   */
  size?: keyof typeof heights | number;
  /** Shows a spinner instead of the label, and takes no presses. */
  loading?: boolean;
  /** Of the label. */
  color?: string;
  /**
   * Goes into the inline style, apart from the tone's class. `style` comes later and can replace
   * it.
   */
  backgroundColor?: string;
  shadowElevation?: number;
  /**
   * 0 counts as not given, which leaves the corners to the classes.
   */
  borderRadius?: number;
  /**
   * Comes after `color`, so a colour in here wins.
   */
  labelStyle?: StyleProp<TextStyle>;
  labelClassName?: string;
};

/**
 * Each pair belongs together: the label's class has to be readable on its box.
 */
const tones = {
  brand: { box: "bg-brand", label: "text-brand-foreground" },
  primary: { box: "bg-primary", label: "text-primary-foreground" },
  // Grey would read as "switched off".
  secondary: { box: "bg-brand/15", label: "text-foreground" },
  outline: { box: "border border-brand", label: "text-foreground" },
  danger: { box: "bg-destructive", label: "text-destructive-foreground" },
};
const heights = { sm: 30, normal: 50, lg: 60 };

export function Button<Key extends string>({
  title,
  tone,
  icon,
  size = "normal",
  loading = false,
  disabled = false,
  color,
  backgroundColor,
  shadowElevation,
  borderRadius,
  style,
  className,
  labelStyle,
  labelClassName,
  children,
  ...props
}: ButtonProps<Key>) {
  const translate = useTranslate();
  const height = typeof size === "string" ? heights[size] : size;
  // Without a tone the colours are those of "primary", but the corners are "rounded-md", not a
  // pill.
  const { box, label: labelColor } = tones[tone ?? "primary"];
  // An empty title counts as none, so the children show in its place.
  const label = title ? (
    <TextProximaSoft
      numberOfLines={height < 40 ? 1 : 2}
      className={cn("shrink font-bold", labelColor, labelClassName)}
      style={[{ textAlign: "center" }, color ? { color } : null, labelStyle]}
    >
      {typeof title === "string" ? translate(title as string) : title}
    </TextProximaSoft>
  ) : (
    children
  );
  // The spread sits in the middle on purpose. A caller can replace the role and the name set
  // before it, but not `disabled`, the classes or the style after it, which already include the
  // caller's values.
  return (
    <TouchableOpacity
      role="button"
      aria-label={typeof title === "string" && title ? translate(title as string) : undefined}
      aria-busy={loading}
      {...props}
      disabled={disabled || loading}
      className={cn(tone ? "rounded-full" : "rounded-md", box, className)}
      style={[
        {
          justifyContent: "center",
          alignItems: "center",
          paddingHorizontal: 15,
          height,
        },
        backgroundColor ? { backgroundColor } : null,
        borderRadius ? { borderRadius } : null,
        shadowElevation ? StyleHelper.shadow(shadowElevation) : null,
        disabled || loading ? { opacity: 0.5 } : null,
        style,
      ]}
    >
      {loading ? (
        <Spinner color={color} className={cn(labelColor, labelClassName)} />
      ) : (
        <TextColor value={cn(labelColor, labelClassName)}>
          {icon ? (
            <Row center className="gap-2">
              <Pictogram source={icon} />
              {label}
            </Row>
          ) : (
            label
          )}
        </TextColor>
      )}
    </TouchableOpacity>
  );
}
