import { type PropsWithChildren, useId } from "react";
import { View } from "react-native";

import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TextProximaSoft } from "../text/TextProximaSoft";
import { FieldContext } from "./FieldContext";
import { RequiredMark } from "./RequiredMark";

type Props<Key extends string> = PropsWithChildren<{
  label: Code<Key>;
  /** Marks the label with a star. */
  isRequired?: boolean;
  /** A translation key or a text, which stands after the label. */
  error?: string | false;
  className?: string;
}>;

/** A field under its label, which also names it, with what is wrong with it. */
export function FormField<Key extends string>({
  label,
  isRequired,
  error,
  className,
  children,
}: Props<Key>) {
  const translate = useTranslate();
  const errorId = useId();
  const name = translate(label as string);
  const message = error ? translate(error) : undefined;
  return (
    <View className={className}>
      <TextProximaSoft className="mb-1.5">
        {name}
        {isRequired && <RequiredMark />}
        {message && (
          <TextProximaSoft id={errorId} fontSize="small" className="text-destructive">
            {` ${message}`}
          </TextProximaSoft>
        )}
      </TextProximaSoft>
      <FieldContext value={{ label: name, error: message, errorId }}>{children}</FieldContext>
    </View>
  );
}
