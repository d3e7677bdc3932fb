/*
 * Draws a short text in a rounded pill, with an optional translated label before it, and a variant
 * for dollar amounts.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

interface Props {
  label?: TranslationKey;
  text: string;
}

/** A small fact about a card. */
export const Pill = ({ label, text }: Props) => (
  <View className="rounded-full bg-accent px-3 py-1">
    <TextProximaSoft fontSize={11} className="text-center font-bold">
      {label && <TextProximaSoft code={label} />}
      {text}
    </TextProximaSoft>
  </View>
);

export const Amount = ({
  label,
  value,
}: {
  label: TranslationKey;
  /**
   * Null, undefined and "" leave the label alone, while 0 still counts: it gives ": $ 0".
   */
  value?: string | number | null;
}) => <Pill label={label} text={value == null || value === "" ? "" : `: $ ${value}`} />;
