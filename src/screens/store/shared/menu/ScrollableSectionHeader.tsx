import { type Ref, useImperativeHandle, useState } from "react";

import { Chips } from "@/components/choices/Chips";
import { useTranslate } from "@/core/i18n/useTranslate";

import { recommended } from "./menuRows";

export interface SectionHandle {
  /** Selects the section that shows now. */
  scrollToIndex(index: number): void;
}

interface Props {
  titles?: string[];
  ref?: Ref<SectionHandle>;
  /** The list goes there, and then tells by the handle where it is. */
  onPress(index: number): void;
}

/**
 * A menu's sections, as chips that follow its list. They know themselves which one is selected, so
 * that the list needn't be drawn again.
 */
export function ScrollableSectionHeader({ titles = [], ref, onPress }: Props) {
  const translate = useTranslate();
  const [selected, setSelected] = useState(0);
  useImperativeHandle(ref, () => ({ scrollToIndex: setSelected }), []);
  return (
    <Chips
      label="category"
      options={titles.map((title, value) => ({
        value,
        label: (title === recommended ? translate("recommended") : title).toUpperCase(),
      }))}
      selected={selected}
      onSelect={onPress}
    />
  );
}
