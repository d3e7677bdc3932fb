/*
 * A rounded search box whose text the parent holds: typing goes out through `onChangeText` and
 * comes back as `value`. `isBusy` only swaps the magnifier on the left for a spinner. The
 * remaining props reach the native input ahead of the search role, the return key and the submit
 * handler, so a caller cannot replace those three.
 */
import type { Ref } from "react";
import { type TextInput, type TextInputProps, View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { Spinner } from "../layout/tinted";
import { Icon } from "../pictures/Icon";
import { Input } from "./Input";

interface Props extends Pick<
  TextInputProps,
  "autoFocus" | "autoCapitalize" | "maxLength" | "onFocus" | "onBlur"
> {
  value: string;
  onChangeText(text: string): void;
  /** The keyboard's search key was pressed. */
  onSubmit?(text: string): void;
  /** A translation key or a text. */
  placeholder?: string;
  /** Answers are on their way. */
  isBusy?: boolean;
  inputRef?: Ref<TextInput>;
  className?: string;
}

export function SearchField({
  value,
  onChangeText,
  onSubmit,
  placeholder = "search",
  isBusy = false,
  inputRef,
  className,
  ...props
}: Props) {
  const translate = useTranslate();
  return (
    <View className={className}>
      <Input
        value={value}
        onChangeText={onChangeText}
        placeholder={translate(placeholder)}
        size={44}
        wrapperStyle={{ margin: 0 }}
        inputClassName={"rounded-full bg-card"}
        inputRef={inputRef}
        iconLeft={
          isBusy ? (
            <Spinner size={18} className="text-muted-foreground" />
          ) : (
            <Icon set="Ionicons" name="search" size={18} className="text-muted-foreground" />
          )
        }
        inputProps={{
          ...props,
          role: "searchbox",
          returnKeyType: "search",
          autoCorrect: false,
          // Sends the `value` of the last render, not the event's text, so a parent that alters
          // the typing gets its own version back. An empty value is sent too.
          onSubmitEditing: () => onSubmit?.(value),
        }}
      />
    </View>
  );
}
