import { type ReactElement, useState } from "react";
import { View } from "react-native";

import { Segments } from "@/components/choices/Segments";
import { SwipeArea } from "@/components/choices/SwipeArea";

interface Props {
  /** The labels are translation keys. */
  tabs: { label: string; content: ReactElement }[];
  /** The tab that shows first. */
  first?: number;
  look?: "pill" | "underline";
}

/** Lists side by side. Each is made when it first shows, and keeps its place from then on. */
export function HistoryTabs({ tabs, first = 0, look }: Props) {
  const [active, setActive] = useState(tabs[first] ? first : 0);
  const [seen, setSeen] = useState([active]);
  const show = (index: number) => {
    if (!tabs[index]) return;
    setActive(index);
    setSeen((before) => (before.includes(index) ? before : [...before, index]));
  };
  return (
    <View className="flex-1 bg-background">
      <Segments
        options={tabs.map(({ label }, value) => ({ label, value }))}
        value={active}
        onChange={show}
        look={look}
        className="mx-4 my-2"
      />
      <SwipeArea onSwipe={(step) => show(active + step)}>
        {tabs.map(
          ({ label, content }, index) =>
            seen.includes(index) && (
              <View key={label} className="flex-1" style={index !== active && { display: "none" }}>
                {content}
              </View>
            ),
        )}
      </SwipeArea>
    </View>
  );
}
