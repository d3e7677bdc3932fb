import type { FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";

import { useDelay } from "@/core/hooks/useDelay";

import { type MenuRow, type Section, toRows } from "./menuRows";
import type { SectionHandle } from "./ScrollableSectionHeader";

interface Options {
  sections: Section[];
  /** What lies over the list's upper edge, in layout units. */
  covered: number;
}

/** A menu in sections, and the chips that lead to them and follow the list. */
export function useSectionList({ sections, covered }: Options) {
  const { rows, starts } = toRows(sections);
  const scroller = useRef<FlashListRef<MenuRow>>(null);
  const chips = useRef<SectionHandle>(null);
  const shown = useRef(0);
  const target = useRef(0);
  const delay = useDelay();

  return {
    rows,
    scroller,
    chips,

    /** The chips follow what stands right below them. */
    follow(offset: number) {
      const rowsStart = scroller.current?.getFirstItemOffset() ?? 0;
      const line = offset + covered + 10 - rowsStart;
      const isAbove = (row: number) => (scroller.current?.getLayout(row)?.y ?? Infinity) <= line;
      const section = Math.max(0, starts.findLastIndex(isAbove));
      if (section === shown.current) return;
      shown.current = section;
      chips.current?.scrollToIndex(section);
    },

    /** The list's own way to an index draws several screens on its way there. */
    async jumpTo(section: number) {
      const go = () => {
        const list = scroller.current;
        const row = list?.getLayout(starts[section]!);
        if (!list || !row) return;
        const offset = list.getFirstItemOffset() + row.y - covered;
        list.scrollToOffset({ offset, animated: false, skipFirstItemOffset: true });
      };
      target.current = section;
      go();
      // Rows that weren't drawn before are a little higher or lower than expected.
      await delay(100);
      if (target.current === section) go();
    },
  };
}
