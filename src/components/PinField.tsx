import type { TextInputProps } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { Input } from "./Input";

interface Props extends Pick<TextInputProps, "autoFocus" | "editable" | "onBlur"> {
  value: string;
  onChange(pin: string): void;
  /** The last digit was typed. */
  onComplete?(pin: string): void;
  length?: number;
  /** For people who listen: a translation key or a text. */
  label?: string;
}

/** A payment PIN: digits that nobody else reads. */
export function PinField({
  value,
  onChange,
  onComplete,
  length = 4,
  label = "pin_confirmation",
  ...props
}: Props) {
  const translate = useTranslate();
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
      wrapperStyle={{ margin: 0 }}
      inputStyle={{ textAlign: "center", fontSize: 22, letterSpacing: 8 }}
      inputProps={{
        ...props,
        "aria-label": translate(label),
        secureTextEntry: true,
        keyboardType: "number-pad",
        // A password manager would offer the account's password.
        autoComplete: "off",
      }}
    />
  );
}
