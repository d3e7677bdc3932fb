/*
 * Draws a labelled field of several lines for a note. It keeps no text itself: value comes from
 * the parent, and each edit goes back through onChange, so the parent must store it for typing to
 * last.
 */
import { View } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { useTranslate } from "@/core/i18n/useTranslate";

/** A note for the kitchen. */
export function Instructions({
  value,
  onChange,
}: {
  value: string;
  onChange(value: string): void;
}) {
  const translate = useTranslate();
  return (
    <View className="px-4">
      <FormField label="special_instructions">
        <Input
          multiline
          numberOfLines={3}
          size={84}
          wrapperStyle={{ margin: 0 }}
          value={value}
          placeholder={translate("special_instructions")}
          onChangeText={onChange}
        />
      </FormField>
    </View>
  );
}
