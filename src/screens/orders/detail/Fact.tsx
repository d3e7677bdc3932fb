/*
 * Sets a translated label and a value at the two ends of a row. A long value shrinks and stays
 * aligned to the right.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

interface Props {
  label: TranslationKey;
  /**
   * Printed as it is, so the caller has to format and translate it.
   */
  value: string;
  isStrong?: boolean;
}

/** A label and its value. */
export const Fact = ({ label, value, isStrong = false }: Props) => (
  <View className="flex-row justify-between gap-4">
    <TextProximaSoft code={label} className="text-muted-foreground" />
    <TextProximaSoft className={cn("min-w-0 shrink text-right", isStrong && "font-bold")}>
      {value}
    </TextProximaSoft>
  </View>
);
