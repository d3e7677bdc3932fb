/*
 * Offers two answers as a radio group and reports the one pressed. The parent holds the answer and
 * passes it back as chosen, which decides which button is marked.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { OrderNotAvailableOptions } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { AlternateItem } from "@/core/store/variantId";

import { SelectItemOption } from "./SelectItemOption";

/**
 * Each choice carries a single flag, and that flag is also what marks its button as checked.
 */
const options: { label: string; choice: AlternateItem }[] = [
  { label: OrderNotAvailableOptions.CANCEL_ITEM, choice: { cancelItem: true } },
  { label: OrderNotAvailableOptions.CANCEL_ENTIRE_ORDER, choice: { cancelOrder: true } },
];

interface Props {
  /**
   * Undefined until something is chosen; then neither button is checked.
   */
  chosen?: AlternateItem;
  onChoose(choice: AlternateItem): void;
}

/** Asks what the store is to do when the item isn't there. */
export function IfNotAvailable({ chosen, onChoose }: Props) {
  const translate = useTranslate();
  // With { cancelItem: true } only the first button is checked. A press hands over the whole
  // choice whatever the button's state, so pressing the checked one again doesn't clear it.
  return (
    <View role="radiogroup" aria-label={translate("if_not_available")} className="gap-2 px-4">
      <TextProximaSoft className="font-medium text-destructive">
        {translate("if_not_available").toUpperCase()}
      </TextProximaSoft>
      <View className="flex-row flex-wrap gap-2">
        {options.map(({ label, choice }) => (
          <SelectItemOption
            key={label}
            title={translate(label)}
            isChecked={Object.keys(choice).some((flag) => chosen?.[flag as keyof AlternateItem])}
            onPress={() => onChoose(choice)}
          />
        ))}
      </View>
    </View>
  );
}
