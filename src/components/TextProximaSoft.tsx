/*
 * Renders text with a default colour class and font scaling off, and lets common text styles be
 * given as plain props. Those props become an inline style, which the caller's own style follows
 * and can override.
 */
import type { Ref } from "react";
import { Text, type TextProps, type TextStyle } from "react-native";

import { cn } from "@/core/cn";

export type TextProximaSoftProps = TextProps &
  Pick<
    TextStyle,
    "color" | "fontWeight" | "lineHeight" | "textAlign" | "textAlignVertical" | "textTransform"
  > & { fontSize?: keyof typeof sizes | number; ref?: Ref<Text> };

const sizes = { small: 12, normal: 14, big: 16 };

/** The text of every screen, in the platform's own font. */
export function TextProximaSoft({
  fontSize,
  color,
  fontWeight,
  lineHeight,
  textAlign,
  textAlignVertical,
  textTransform,
  className,
  style,
  ...props
}: TextProximaSoftProps) {
  const own = {
    fontSize: typeof fontSize === "string" ? sizes[fontSize] : fontSize,
    color,
    fontWeight,
    lineHeight,
    textAlign,
    textAlignVertical,
    textTransform,
  };
  // Drops what is unset, zero or empty: a size of "big" alone leaves just a fontSize of 16.
  const given = Object.fromEntries(Object.entries(own).filter(([, value]) => value));
  return (
    <Text
      allowFontScaling={false}
      {...props}
      className={cn("text-foreground", className)}
      style={[given, style]}
    />
  );
}
