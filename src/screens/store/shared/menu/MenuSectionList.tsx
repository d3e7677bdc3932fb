/*
 * Draws the rows of a sectioned menu in a FlashList and reports how far it has scrolled. The rows
 * arrive ready made, while the query behind them is asked only when there are none, to choose
 * between skeletons, an error and an empty state. Titles, list rows and grids are told apart by
 * type, so that a recycled view is used again for its own kind.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { Fragment, type ReactElement, type Ref } from "react";
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { skeletons } from "@/components/lists/skeletons";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { ItemRecord } from "@/core/store/records";

import type { MenuOrigin } from "../product/MenuOrigin";
import type { MenuRow } from "./menuRows";
import { MenuRowView } from "./MenuRowView";

interface Props {
  /**
   * Through it `useSectionList` measures rows and jumps to a section.
   */
  ref: Ref<FlashListRef<MenuRow>>;
  origin: MenuOrigin;
  /**
   * Its error stays unseen as long as there are rows to show. A retry refreshes it.
   */
  rows: MenuRow[];
  /** Where the rows come from. */
  list: PagedQuery<ItemRecord>;
  header?: ReactElement;
  /**
   * Gets the vertical offset of the whole content, header included.
   */
  onScroll(offset: number): void;
}

/** A whole menu, section by section. `useSectionList` ties it to its chips. */
export const MenuSectionList = ({ ref, origin, rows, list, header, onScroll }: Props) => (
  <View className="flex-1">
    <FlashList
      ref={ref}
      data={rows}
      keyExtractor={({ key }) => key}
      getItemType={(row) => ("title" in row ? "title" : row.type)}
      renderItem={({ item: row }) => <MenuRowView row={row} origin={origin} />}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
      maintainVisibleContentPosition={{ disabled: true }}
      ListHeaderComponent={header}
      ListEmptyComponent={
        list.isLoading ? (
          <View role="progressbar" className="py-4">
            {[0, 1, 2, 3].map((row) => (
              <Fragment key={row}>{skeletons.item}</Fragment>
            ))}
          </View>
        ) : list.error ? (
          <LoadError error={list.error} onRetry={() => void list.refresh()} />
        ) : (
          <EmptyState text="no_data" />
        )
      }
      ListFooterComponent={<View className="h-10" />}
    />
  </View>
);
