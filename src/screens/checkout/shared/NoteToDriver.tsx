import { View } from "react-native";

import { TextArea } from "@/components/fields/TextArea";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  value: string;
  onChange(note: string): void;
  onFocus?(): void;
}

export const NoteToDriver = ({ value, onChange, onFocus }: Props) => (
  <View className="gap-2">
    <TextProximaSoft role="heading" code="note_to_driver" fontSize={16} className="font-bold" />
    <TextArea
      value={value}
      onChangeText={onChange}
      placeholder="delivery_instructions"
      maxLength={250}
      onFocus={onFocus}
    />
  </View>
);
