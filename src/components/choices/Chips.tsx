import { type ReactElement, useEffect, useRef } from "react";
import { type LayoutRectangle, ScrollView, View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { PictogramSource } from "../pictures/Pictogram";
import { Chip } from "./Chip";

export interface Option<Value extends string | number> {
  value: Value;
  /** A translation key, or a text that shows as it is. */
  label: string | ReactElement;
  icon?: PictogramSource;
}

interface Props<Value extends string | number> {
  options: readonly Option<Value>[];
  selected?: NoInfer<Value> | null;
  /** Also called for the chip that is selected, so that a press can take the choice back. */
  onSelect(value: NoInfer<Value>): void;
  /** What is chosen here, for people who listen: a translation key or a text. */
  label?: string;
  /** Of the row inside the scroller. */
  className?: string;
}

/** One choice of several, in a row that brings the chosen one to its middle. */
export function Chips<Value extends string | number>({
  options,
  selected,
  onSelect,
  label,
  className,
}: Props<Value>) {
  const translate = useTranslate();
  const scroller = useRef<ScrollView>(null);
  const places = useRef(new Map<Value, LayoutRectangle>());
  const width = useRef({ row: 0, window: 0 });
  const chosen = useRef(selected);

  const showChosen = (value: Value | null | undefined, animated: boolean) => {
    const place = value == null ? undefined : places.current.get(value);
    const { row, window } = width.current;
    if (!place || !window) return;
    const middle = place.x + place.width / 2 - window / 2;
    scroller.current?.scrollTo({ x: Math.max(0, Math.min(middle, row - window)), animated });
  };
  useEffect(() => {
    chosen.current = selected;
    showChosen(selected, true);
  }, [selected]);
  const keepPlace = (value: Value, place: LayoutRectangle) => {
    places.current.set(value, place);
    if (value === chosen.current) showChosen(value, false);
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // In a browser, the scroller's own style would win over a class.
      style={{ flexGrow: 0 }}
      onLayout={({ nativeEvent }) => {
        width.current.window = nativeEvent.layout.width;
        showChosen(selected, false);
      }}
      onContentSizeChange={(row) => {
        width.current.row = row;
        showChosen(selected, false);
      }}
    >
      <View
        role="radiogroup"
        aria-label={label && translate(label)}
        className={cn("flex-row gap-2 px-4", className)}
      >
        {options.map((option) => (
          <Choice
            key={option.value}
            option={option}
            isSelected={option.value === selected}
            onSelect={onSelect}
            onPlace={keepPlace}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface ChoiceProps<Value extends string | number> {
  option: Option<Value>;
  isSelected: boolean;
  onSelect(value: Value): void;
  onPlace(value: Value, place: LayoutRectangle): void;
}

/** A component of its own, so that of many chips only those that change render. */
const Choice = <Value extends string | number>({
  option: { value, ...option },
  isSelected,
  onSelect,
  onPlace,
}: ChoiceProps<Value>) => (
  <View onLayout={({ nativeEvent }) => onPlace(value, nativeEvent.layout)}>
    <Chip {...option} role="radio" isSelected={isSelected} onPress={() => onSelect(value)} />
  </View>
);
