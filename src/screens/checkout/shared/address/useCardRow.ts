import { useRef } from "react";
import type { ScrollView } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";

const [gap, margin] = [10, 16];

/** A row of cards of which a good one fits the screen, and that moves to the one that is chosen. */
export function useCardRow() {
  const content = useContentWidth();
  const cardWidth = Math.floor(content * 0.7);
  const scroller = useRef<ScrollView>(null);
  const lastIndex = useRef(0);

  return {
    cardWidth,
    /** Of the `ScrollView`. */
    props: {
      ref: scroller,
      snapToInterval: cardWidth + gap,
      contentContainerStyle: { gap, paddingHorizontal: margin },
    },
    /** To the near edge, so that the next cards on the way show. */
    scrollTo(index: number, animated = true) {
      if (index < 0) return;
      const start = index * (cardWidth + gap);
      const x = lastIndex.current > index ? start - (content - cardWidth - 2 * margin) : start;
      lastIndex.current = index;
      scroller.current?.scrollTo({ x: Math.max(0, x), animated });
    },
    scrollToEnd() {
      scroller.current?.scrollToEnd();
      lastIndex.current = 0;
    },
  };
}
