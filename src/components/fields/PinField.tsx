import type { TextInputProps } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { useField } from "./FieldContext";
import { Input } from "./Input";

interface Props extends Pick<TextInputProps, "autoFocus" | "editable" | "onBlur"> {
  value: string;
  onChange(pin: string): void;
  /** The last digit was typed. */
  onComplete?(pin: string): void;
  length?: number;
  /** For people who listen, where no `FormField` names it: a translation key or a text. */
  label?: string;
}

/** A payment PIN: digits that nobody else reads. */
export function PinField({
  value,
  onChange,
  onComplete,
  length = 4,
  label = "pin_confirmation",
  editable,
  ...props
}: Props) {
  const translate = useTranslate();
  const field = useField();
  return (
    <Input
      value={value}
      onChangeText={(text) => {
        if (!/^\d*$/.test(text) || text.length > length) return;
        onChange(text);
        if (text.length === length) onComplete?.(text);
      }}
      placeholder={"*".repeat(length)}
      showClearButton={false}
      editable={editable}
      wrapperStyle={{ margin: 0 }}
      inputStyle={{ textAlign: "center", fontSize: 22, letterSpacing: 8 }}
      inputProps={{
        ...props,
        "aria-label": field.label ?? translate(label),
        secureTextEntry: true,
        keyboardType: "number-pad",
        // A password manager would offer the account's password.
        autoComplete: "off",
      }}
    />
  );
}
