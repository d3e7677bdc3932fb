/*
 * A text field for the driver, at most 250 characters long, whose value the parent holds; on focus
 * it scrolls the parent's page down so that the field stays in view.
 */
import type { RefObject } from "react";
import { type ScrollView, View } from "react-native";

import { TextArea } from "@/components/fields/TextArea";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useDelay } from "@/core/hooks/useDelay";

interface Props {
  value: string;
  onChange(note: string): void;
  /** The note stands at its end, which the keyboard would cover. */
  page: RefObject<ScrollView | null>;
}

export function NoteToDriver({ value, onChange, page }: Props) {
  const delay = useDelay();

  /** The keyboard takes a while to come. */
  async function show() {
    // Scrolling at once would measure the page before the keyboard has taken its space.
    await delay(600);
    // The page may have been closed during the wait, and then the ref is null.
    page.current?.scrollToEnd();
  }

  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" code="note_to_driver" fontSize={16} className="font-bold" />
      <TextArea
        value={value}
        onChangeText={onChange}
        placeholder="delivery_instructions"
        maxLength={250}
        onFocus={() => void show()}
      />
    </View>
  );
}
