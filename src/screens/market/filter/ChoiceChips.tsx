import { View } from "react-native";

import { Chip } from "@/components/choices/Chip";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props<Value extends string | number> {
  /** A translation key or a text. Without it the chips belong to those above them. */
  title?: string;
  options: readonly { value: Value; label: string }[];
  isChosen(value: Value): boolean;
  onSelect(value: Value): void;
  className?: string;
}

/** All choices at once, row below row. */
export function ChoiceChips<Value extends string | number>({
  title,
  options,
  isChosen,
  onSelect,
  className,
}: Props<Value>) {
  const translate = useTranslate();
  return (
    <View className={cn("gap-1.5", className)}>
      {title && (
        <TextProximaSoft
          fontSize={17}
          className="font-bold"
        >{`${translate(title)}:`}</TextProximaSoft>
      )}
      <View
        role="group"
        aria-label={title && translate(title)}
        className="flex-row flex-wrap gap-x-2"
      >
        {options.map(({ value, label }) => (
          <Chip
            key={value}
            // The server's own words, one of which may also be a translation key.
            label={<>{label}</>}
            isSelected={isChosen(value)}
            onPress={() => onSelect(value)}
          />
        ))}
      </View>
    </View>
  );
}
