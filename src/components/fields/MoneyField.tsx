import type { ReactElement, Ref } from "react";
import type { TextInput, TextInputProps } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";
import { acceptAmount, toAmount } from "@/core/utils/money";

import { TextProximaSoft } from "../text/TextProximaSoft";
import { useField } from "./FieldContext";
import { Input } from "./Input";

interface Props extends Pick<
  TextInputProps,
  "autoFocus" | "editable" | "maxLength" | "placeholder"
> {
  /** As it was typed, which may be "12." on the way to "12.5": `toAmount` reads it. */
  value: string;
  onChange(text: string): void;
  /** 0 for whole amounts. */
  decimals?: number;
  /** A smaller amount becomes this when the field is left. */
  min?: number;
  /** More can't be typed. */
  max?: number;
  /** The edit was no amount, and changes nothing. */
  onRefuse?(): void;
  onBlur?(): void;
  /** At the right end. */
  unit?: string;
  /** After the unit, such as a button. */
  right?: ReactElement;
  /** For people who listen, where no `FormField` names it: a translation key or a text. */
  label?: string;
  inputRef?: Ref<TextInput>;
}

/** An amount of money, which takes digits and one decimal point or comma. */
export function MoneyField({
  value,
  onChange,
  decimals = 2,
  min = 0,
  max,
  onRefuse,
  onBlur,
  unit = "USD",
  right,
  label = "amount",
  placeholder = "0.00",
  editable,
  inputRef,
  ...props
}: Props) {
  const translate = useTranslate();
  const field = useField();
  return (
    <Input
      value={value}
      onChangeText={(text) => {
        const accepted = acceptAmount(text, { decimals, max });
        if (accepted === undefined) onRefuse?.();
        else onChange(accepted);
      }}
      placeholder={placeholder}
      editable={editable}
      wrapperStyle={{ margin: 0 }}
      inputRef={inputRef}
      otherRightComponent={
        <>
          <TextProximaSoft className="pr-4 text-muted-foreground">{unit}</TextProximaSoft>
          {right}
        </>
      }
      inputProps={{
        ...props,
        "aria-label": field.label ?? translate(label),
        keyboardType: decimals ? "decimal-pad" : "number-pad",
        onBlur: () => {
          if (value) onChange(String(Math.max(toAmount(value), min)));
          onBlur?.();
        },
      }}
    />
  );
}
