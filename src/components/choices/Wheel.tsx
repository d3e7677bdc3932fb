import { useRef } from "react";
import { ScrollView, View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  /** A translation key or a text, for people who listen. */
  label: string;
  options: string[];
  /** The place of the chosen one. */
  selected: number;
  onSelect(index: number): void;
}

const [height, row] = [132, 44];

/** One of many values in a row, such as times: the one in the middle is chosen. */
export function Wheel({ label, options, selected, onSelect }: Props) {
  const translate = useTranslate();
  const scroller = useRef<ScrollView>(null);

  function follow(offset: number) {
    const index = Math.min(options.length - 1, Math.max(0, Math.round(offset / row)));
    if (index !== selected) onSelect(index);
  }

  return (
    <View style={{ height }}>
      <View
        pointerEvents="none"
        className="absolute inset-x-0 rounded-lg bg-muted"
        style={{ top: (height - row) / 2, height: row }}
      />
      <ScrollView
        ref={scroller}
        role="radiogroup"
        aria-label={translate(label)}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={row}
        decelerationRate="fast"
        scrollEventThrottle={16}
        className="snap-y snap-mandatory"
        contentContainerStyle={{ paddingVertical: (height - row) / 2 }}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      >
        {options.map((option, index) => (
          <TouchableOpacity
            key={option}
            role="radio"
            aria-checked={index === selected}
            className="snap-center items-center justify-center"
            style={{ height: row }}
            onPress={() => {
              onSelect(index);
              // Not animated, as each value on the way would be chosen for a moment.
              scroller.current?.scrollTo({ y: index * row, animated: false });
            }}
          >
            <TextProximaSoft
              fontSize={16}
              className={cn(index === selected ? "font-bold" : "text-muted-foreground")}
            >
              {option}
            </TextProximaSoft>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}
