import type { ReactNode } from "react";
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

/** A label, and what it tells at the right. */
export const Line = ({ label, children }: { label: TranslationKey; children: ReactNode }) => (
  <View className="flex-row justify-between gap-3">
    <TextProximaSoft code={label} className="text-muted-foreground" />
    <TextProximaSoft>{children}</TextProximaSoft>
  </View>
);
