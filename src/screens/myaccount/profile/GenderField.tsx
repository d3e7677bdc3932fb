/*
 * Offers two radio buttons side by side and reports the text of the pressed one. The choice lives
 * with the parent, so a button looks selected only after the new value comes back as a prop.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

/** Shown and sent alike. */
const genders = ["Male", "Female"];

interface Props {
  /**
   * Compared exactly, capitals included: "male" would select neither button, and neither would
   * undefined.
   */
  value?: string;
  /**
   * Also called when the button that is already selected is pressed again.
   */
  onChange(value: string): void;
}

export function GenderField({ value, onChange }: Props) {
  const translate = useTranslate();
  return (
    <View>
      <TextProximaSoft code="gender" />
      <View role="radiogroup" aria-label={translate("gender")} className="flex-row gap-6">
        {genders.map((gender) => (
          <TouchableOpacity
            key={gender}
            role="radio"
            aria-checked={gender === value}
            className="min-h-11 flex-row items-center gap-2"
            onPress={() => onChange(gender)}
          >
            <Icon
              set="Ionicons"
              name={gender === value ? "radio-button-on" : "radio-button-off"}
              size={22}
              className={gender === value ? "text-brand" : "text-muted-foreground"}
            />
            <TextProximaSoft className={gender === value ? "font-semibold" : ""}>
              {gender}
            </TextProximaSoft>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}
