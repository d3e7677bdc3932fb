import type { PropsWithChildren } from "react";
import { View } from "react-native";

import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TextProximaSoft } from "./TextProximaSoft";

type Props<Key extends string> = PropsWithChildren<{
  label: Code<Key>;
  /** Marks the label with a star. */
  isRequired?: boolean;
  /** A translation key or a text, which stands after the label. */
  error?: string | false;
  className?: string;
}>;

/** A field under its label, with what is wrong with it. */
export function FormField<Key extends string>({
  label,
  isRequired,
  error,
  className,
  children,
}: Props<Key>) {
  const translate = useTranslate();
  return (
    <View className={className}>
      <TextProximaSoft className="mb-1.5">
        {translate(label as string)}
        {isRequired && <TextProximaSoft className="text-destructive"> *</TextProximaSoft>}
        {error && (
          <TextProximaSoft fontSize="small" className="text-destructive">
            {` ${translate(error)}`}
          </TextProximaSoft>
        )}
      </TextProximaSoft>
      {children}
    </View>
  );
}
