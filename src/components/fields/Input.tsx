/*
 * Draws a framed one-line text field with an optional label, icons and a clear button. The text
 * belongs to the caller: edits and the clear button both go out through `onChangeText`, and the
 * field shows whatever `value` comes back. Its own state is just the focus, which colours the
 * frame. A surrounding `FormField` supplies the spoken name and the error through context.
 */
import { type ReactElement, type Ref, useState } from "react";
import {
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { useTheme } from "../theme/ThemeProvider";
import { BareInput } from "./BareInput";
import { useField } from "./FieldContext";

type Props = Omit<TextInputProps, "style" | "className"> & {
  /** Above the field. A text also takes the placeholder's place. */
  label?: string | ReactElement;
  labelStyle?: StyleProp<TextStyle>;
  labelClassName?: string;
  /** While there is text, a cross that clears it stands in the place of `iconRight`. */
  showClearButton?: boolean;
  iconLeft?: ReactElement;
  iconRight?: ReactElement;
  /**
   * Stays at the far right whatever else is shown, whereas `iconRight` gives way to the clear
   * button.
   */
  otherRightComponent?: ReactElement;
  /** The field's height. */
  size?: number;
  /**
   * Becomes the native `maxLength` unless `inputProps` has its own: with 9 here and 7 there, the
   * field takes 7.
   */
  maxLenght?: number;
  inputRef?: Ref<TextInput>;
  /**
   * Can replace the frame's default margin of 15, but not its height, because `size` is applied
   * last.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after `inputProps.style`, so it wins where both set the same property.
   */
  inputStyle?: StyleProp<TextStyle>;
  /** Of the frame. */
  inputClassName?: string;
  /** Props of the text field that win over all others. */
  inputProps?: TextInputProps;
};

/** A text of one line, which the screen holds. */
export function Input({
  value = "",
  onChangeText,
  placeholder = "",
  label,
  labelStyle,
  labelClassName,
  showClearButton = true,
  iconLeft,
  iconRight,
  otherRightComponent,
  size = 50,
  editable = true,
  maxLenght,
  inputRef,
  wrapperStyle,
  inputStyle,
  inputClassName,
  inputProps = {},
  ...props
}: Props) {
  const translate = useTranslate();
  const { theme } = useTheme();
  // Outside a `FormField` there is no label and no error here, and the spoken name falls back to
  // `inputProps.placeholder`, then to `hint`.
  const field = useField();
  const [focused, setFocused] = useState(false);
  // A label that is an element can't serve as a placeholder, so `placeholder` is used then, and
  // also when the label is an empty text.
  const hint = typeof label === "string" && label ? label : placeholder;
  return (
    <View>
      {typeof label === "string" && label ? (
        <TextProximaSoft
          className={labelClassName}
          style={[{ marginLeft: 15, marginBottom: -7 }, labelStyle]}
        >
          {label}
        </TextProximaSoft>
      ) : (
        label
      )}
      <View
        className={cn(
          "rounded-md border border-border bg-input",
          focused && "border-brand",
          field.isWrong && "border-destructive",
          !editable && "opacity-40",
          inputClassName,
        )}
        style={[
          { flexDirection: "row", alignItems: "center", margin: 15 },
          wrapperStyle,
          { height: size },
        ]}
      >
        {iconLeft && <View style={{ marginLeft: 15 }}>{iconLeft}</View>}
        <BareInput
          {...props}
          ref={inputRef}
          value={value}
          onChangeText={onChangeText}
          placeholder={hint}
          aria-label={field.label ?? inputProps.placeholder ?? hint}
          {...field.errorProps}
          editable={editable}
          maxLength={maxLenght}
          {...inputProps}
          onFocus={(event) => {
            // The handler stands after the spread props, so a caller's own `onFocus` can't keep
            // the frame from changing colour.
            setFocused(true);
            // Just one caller's handler runs: the one in `inputProps` if it exists, else the one
            // given directly.
            (inputProps.onFocus ?? props.onFocus)?.(event);
          }}
          onBlur={(event) => {
            // Mirrors the focus handler, with the same choice between the two callers' handlers.
            setFocused(false);
            (inputProps.onBlur ?? props.onBlur)?.(event);
          }}
          keyboardAppearance={theme === "light" ? "light" : "dark"}
          underlineColorAndroid="transparent"
          className="text-foreground web:outline-none"
          placeholderTextColorClassName="accent-muted-foreground/50"
          style={[
            { flex: 1, minWidth: 0, paddingHorizontal: 15, paddingVertical: 0 },
            inputProps.style,
            inputStyle,
          ]}
        />
        {showClearButton && value ? (
          <TouchableOpacity
            role="button"
            aria-label={translate("clear_all")}
            className="w-11 -ml-4 items-center justify-center self-stretch"
            onPress={() => onChangeText?.("")}
          >
            <Icon set="Ionicons" name="close" size={15} className="text-muted-foreground" />
          </TouchableOpacity>
        ) : (
          iconRight && <View style={{ marginRight: 15 }}>{iconRight}</View>
        )}
        {otherRightComponent}
      </View>
    </View>
  );
}
