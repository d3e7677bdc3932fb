import { useRef, useState } from "react";
import type { LayoutChangeEvent, ScrollView } from "react-native";

/**
 * Shows the person which choices an item still waits for: the page scrolls to the first, and all flash.
 * @param missing The titles of their blocks; "" is the one at the top.
 */
export function useMissingChoices(missing: string[]) {
  const scroller = useRef<ScrollView>(null);
  const places = useRef<Record<string, number>>({});
  const [flashes, setFlashes] = useState<Record<string, number>>({});

  return {
    /** Of the page. */
    scroller,
    /** For each block but the one at the top. */
    placeOf: (title: string) => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        void (places.current[title] = nativeEvent.layout.y),
    }),
    /** How often each block has flashed. What has been chosen since flashes no more. */
    flashes: Object.fromEntries(missing.map((title) => [title, flashes[title] ?? 0])),
    showMissing() {
      const next = missing.map((title) => [title, (flashes[title] ?? 0) + 1]);
      setFlashes({ ...flashes, ...Object.fromEntries(next) });
      const [first = ""] = missing;
      const y = first === "" ? 0 : places.current[first];
      if (y !== undefined) scroller.current?.scrollTo({ y, animated: true });
    },
  };
}
