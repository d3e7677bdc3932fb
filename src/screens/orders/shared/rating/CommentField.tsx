/*
 * Shows a remark in one of two ways: as centred text when it can't be edited, or as a text area
 * with a counter beneath it. A read-only remark that is empty takes no room.
 */
import { View } from "react-native";

import { TextArea } from "@/components/fields/TextArea";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/**
 * Limits the typing and feeds the counter, so 12 letters read "12 / 255".
 */
const longest = 255;

interface Props {
  value: string;
  onChange(comment: string): void;
  placeholder: string;
  isReadOnly?: boolean;
}

/** A few words about a store or a driver, and how many letters they have. */
export const CommentField = ({ value, onChange, placeholder, isReadOnly = false }: Props) =>
  isReadOnly ? (
    !!value && <TextProximaSoft className="text-center">{value}</TextProximaSoft>
  ) : (
    <View className="gap-1">
      <TextArea
        value={value}
        maxLength={longest}
        placeholder={placeholder}
        onChangeText={onChange}
      />
      <TextProximaSoft fontSize="small" className="text-right text-muted-foreground">
        {`${value.length} / ${longest}`}
      </TextProximaSoft>
    </View>
  );
