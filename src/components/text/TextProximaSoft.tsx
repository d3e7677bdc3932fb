/*
 * Turns props such as size, colour and weight into a style, and renders a translated code or,
 * without one, the children. The colour class comes from TextColor. Children of type object are
 * wrapped in an empty TextColor, so that texts among them add no colour class and inherit the
 * outer look.
 */
import { type Ref, use } from "react";
import { Text, type TextProps, type TextStyle } from "react-native";

import { cn } from "@/core/cn";
import type { TranslationOptions } from "@/core/i18n/I18n";
import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TextColor } from "./TextColor";

export type TextProximaSoftProps<Key extends string = string> = TextProps &
  Pick<
    TextStyle,
    "color" | "fontWeight" | "lineHeight" | "textAlign" | "textAlignVertical" | "textTransform"
  > & {
    /** A translation key, in place of children. */
    code?: Code<Key>;
    params?: TranslationOptions["params"];
    /**
     * A name is looked up in fontSizes, so "big" gives 16; a number is used as it is.
     */
    fontSize?: keyof typeof fontSizes | number;
    ref?: Ref<Text>;
  };

export const fontSizes = { small: 12, normal: 14, big: 16 };

/** The text of every screen, in the platform's own font. Inside another text it looks like that. */
export function TextProximaSoft<Key extends string>({
  code,
  params,
  fontSize,
  color,
  fontWeight,
  lineHeight,
  textAlign,
  textAlignVertical,
  textTransform,
  className,
  style,
  children,
  ...props
}: TextProximaSoftProps<Key>) {
  const own = {
    fontSize: typeof fontSize === "string" ? fontSizes[fontSize] : fontSize,
    color,
    fontWeight,
    lineHeight,
    textAlign,
    textAlignVertical,
    textTransform,
  };
  // Keeps truthy values only: an unset prop, 0 or "" leaves no key in the style.
  const given = Object.fromEntries(Object.entries(own).filter(([, value]) => value));
  return (
    <Text
      allowFontScaling={false}
      {...props}
      className={cn(use(TextColor), className)}
      style={[given, style]}
    >
      {code ? (
        <Translation code={code} params={params} />
      ) : typeof children === "object" ? (
        <TextColor value="">{children}</TextColor>
      ) : (
        children
      )}
    </Text>
  );
}

/**
 * A component of its own, so that useTranslate runs only for texts with a code.
 */
const Translation = ({ code, params }: { code: string } & Pick<TranslationOptions, "params">) =>
  useTranslate()(code, params);
