import { View } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { MessengerNumber } from "./messenger";

interface Props {
  name: string;
  icon: IconName<"Ionicons">;
  value: MessengerNumber;
  /** A pasted number may change its country too, in the same moment. */
  onChange(changes: Partial<MessengerNumber>): void;
  onFocus(): void;
}

/** A number on a messenger, which need not be the account's. */
export function MessengerField({ name, icon, value, onChange, onFocus }: Props) {
  const translate = useTranslate();
  return (
    <View className="flex-row items-end gap-3">
      <Icon set="Ionicons" name={icon} size={24} className="mb-3 text-muted-foreground" />
      <FormField label={name} className="flex-1">
        <PhoneInputWithCountryCode
          // The input reads its number on mount only: a new key remounts it.
          key={value.stored}
          defaultPhoneCode={value.country}
          phoneValue={value.phone}
          onChangeText={(phone) => phone !== value.phone && onChange({ phone, isTouched: true })}
          onSelectCountryCode={(country) => onChange({ country, isTouched: true })}
          placeholder={translate("phone_number")}
          keyboardType="number-pad"
          autoCorrect={false}
          onFocus={onFocus}
        />
      </FormField>
    </View>
  );
}
