/*
 * Shows the ways to hand over an order as a sideways row of radio cards. The choice isn't kept
 * here: a press reports the option's id through onChoose, and the mark moves once the parent
 * passes another chosen option. The scroller's negative margin and the equal padding inside it
 * cancel out, so the first card lines up with the heading while the row can scroll past that
 * margin.
 */
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import type { DeliveryOption } from "@/screens/store/shared/estimation";

interface Props {
  options: DeliveryOption[];
  chosen?: DeliveryOption;
  onChoose(id: Id): void;
}

/** How the order is handed over. */
export function DeliveryOptions({ options, chosen, onChoose }: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // Without options the heading goes too, so no empty group is left on the page.
  if (!options.length) return null;
  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" code="delivery_option" fontSize={16} className="font-bold" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} className="-mx-4">
        <View
          role="radiogroup"
          aria-label={translate("delivery_option")}
          className="flex-row gap-2 px-4"
        >
          {options.map((option) => {
            // Compared by id, so chosen may be another object than the entry in options.
            const isChosen = sameId(option.id, chosen?.id);
            // Picks the text for the current locale and hands over the English field with it: for
            // "title" that is title_en. A card whose descritpion comes out empty shows its title
            // alone.
            const textOf = (field: "title" | "descritpion") =>
              AppUtils.getLocaleField(option, field, locale, option[`${field}_en`]);
            return (
              <TouchableOpacity
                key={option.id}
                role="radio"
                aria-checked={isChosen}
                className={cn(
                  "min-h-14 max-w-64 flex-row items-center gap-2 rounded-xl border px-3 py-2",
                  isChosen ? "border-brand" : "border-border",
                )}
                onPress={() => onChoose(option.id)}
              >
                <Icon
                  set="Ionicons"
                  name={isChosen ? "radio-button-on" : "radio-button-off"}
                  size={20}
                  className={isChosen ? "text-brand" : "text-muted-foreground"}
                />
                <View className="shrink">
                  <TextProximaSoft>{textOf("title")}</TextProximaSoft>
                  {!!textOf("descritpion") && (
                    <TextProximaSoft fontSize="small" className="text-muted-foreground">
                      {textOf("descritpion")}
                    </TextProximaSoft>
                  )}
                </View>
              </TouchableOpacity>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}
