import type { Ref } from "react";
import type { TextInput, TextInputProps } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { BareInput } from "./BareInput";
import { useField } from "./FieldContext";

interface Props extends Pick<
  TextInputProps,
  "autoFocus" | "editable" | "maxLength" | "onFocus" | "onBlur"
> {
  value: string;
  onChangeText(text: string): void;
  /** A translation key or a text, which also names the field where no `FormField` does. */
  placeholder: string;
  lines?: number;
  /** The keyboard's return key sends the text, in place of beginning a new line. */
  onSend?(): void;
  inputRef?: Ref<TextInput>;
  className?: string;
}

// Phones read the second, browsers the third.
const sendKey = { returnKeyType: "send", submitBehavior: "submit", blurOnSubmit: true } as const;

/** A text of several lines. */
export function TextArea({ placeholder, lines = 3, onSend, inputRef, className, ...props }: Props) {
  const translate = useTranslate();
  const field = useField();
  return (
    <BareInput
      {...props}
      ref={inputRef}
      {...field.errorProps}
      {...(onSend && sendKey)}
      onSubmitEditing={onSend}
      multiline
      numberOfLines={lines}
      placeholder={translate(placeholder)}
      aria-label={field.label ?? translate(placeholder)}
      textAlignVertical="top"
      placeholderTextColorClassName="accent-muted-foreground/50"
      className={cn(
        "rounded-md border border-border bg-input px-[15px] py-3 text-foreground web:resize-none web:outline-none",
        field.isWrong && "border-destructive",
        props.editable === false && "opacity-40",
        className,
      )}
      style={{ minHeight: lines * 20 + 24 }}
    />
  );
}
