/*
 * Draws the labelled note field. The parent owns the text and must store what onChange hands it,
 * or typing won't last.
 */
import { View } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { TextArea } from "@/components/fields/TextArea";

/** A note for the kitchen. */
export const SpecialInstructions = ({
  value,
  onChange,
}: {
  value: string;
  onChange(value: string): void;
}) => (
  <View className="px-4">
    <FormField label="special_instructions">
      <TextArea value={value} onChangeText={onChange} placeholder="special_instructions" />
    </FormField>
  </View>
);
