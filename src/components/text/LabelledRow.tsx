import type { ReactNode } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";

import { TextProximaSoft } from "./TextProximaSoft";

interface Props<Key extends string> {
  label: Code<Key>;
  value: ReactNode;
  isStrong?: boolean;
  className?: string;
  /** For both texts, such as on paper that is white in every theme. */
  textClassName?: string;
}

/** A label at the left, and its value at the right. For amounts in a bill there is `BillRow`. */
export const LabelledRow = <Key extends string>({
  label,
  value,
  isStrong = false,
  className,
  textClassName,
}: Props<Key>) => (
  <View className={cn("flex-row justify-between gap-4", className)}>
    <TextProximaSoft
      code={label}
      className={cn("max-w-3/5 text-muted-foreground", textClassName)}
    />
    <TextProximaSoft
      className={cn("min-w-0 shrink text-right", isStrong && "font-bold", textClassName)}
    >
      {value}
    </TextProximaSoft>
  </View>
);
