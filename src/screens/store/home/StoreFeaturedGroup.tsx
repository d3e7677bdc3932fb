/*
 * Shows a titled row of stores that scrolls sideways, each with its cover, name and a footer of
 * facts. While loading, two skeletons stand in for the cards; with nothing to show and nothing
 * awaited, the whole block disappears, title included. The caller supplies the stores and handles
 * the presses.
 */
import { FlatList, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Skeleton } from "@/components/lists/Skeleton";
import { BlockTitle } from "@/components/text/BlockTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { StoreRecord } from "@/core/store/records";

import { StoreCover } from "../shared/card/StoreCover";
import { StoreInfoFooter } from "../shared/card/StoreInfoFooter";

interface Props {
  /** A translation key. */
  title: string;
  dataList?: StoreRecord[];
  /**
   * Takes precedence over the stores: while it is true the skeletons show, even if dataList has
   * entries.
   */
  isLoading?: boolean;
  onPress(store: StoreRecord): void;
  /**
   * The title gets it only once there are stores, so no button shows above the first skeletons.
   */
  onShowAllPress?(): void;
}

/**
 * Used between the skeletons, between the cards and in the snapping distance, which must agree
 * with the cards' spacing for them to line up.
 */
const gap = 10;

/** Stores beside each other, such as the new ones. */
export function StoreFeaturedGroup({
  title,
  dataList = [],
  isLoading,
  onPress,
  onShowAllPress,
}: Props) {
  // Three quarters of the width, so that part of the next card shows: 390 gives cards of 292.5,
  // which snap every 302.5.
  const width = 0.75 * useContentWidth();
  // Shared by skeleton and cover, so the picture takes exactly the place held for it. For a card
  // of 292.5 it is 117 high.
  const cover = { width, height: 0.4 * width };
  // An empty list alone isn't enough to hide the block, as it is also empty during the first load.
  if (!dataList.length && !isLoading) return null;
  return (
    <View className="gap-3">
      <BlockTitle title={title} onShowAllPress={dataList.length ? onShowAllPress : undefined} />
      {isLoading ? (
        <View className="flex-row overflow-hidden px-[15px]" style={{ gap }}>
          {[0, 1].map((index) => (
            <View key={index} className="gap-2">
              <Skeleton className="rounded-xl" style={cover} />
              <Skeleton className="h-5 w-1/2" />
              <Skeleton className="h-[15px] w-3/4" />
            </View>
          ))}
        </View>
      ) : (
        <FlatList
          horizontal
          data={dataList}
          keyExtractor={({ store_id, latitude }) => `${store_id} ${latitude}`}
          renderItem={({ item }) => (
            <TouchableOpacity
              role="button"
              aria-label={item.company_name ?? undefined}
              className="gap-1"
              style={{ width }}
              onPress={() => onPress(item)}
            >
              <StoreCover store={item} {...cover} />
              <TextProximaSoft fontSize={16} numberOfLines={1} className="mt-1 font-medium">
                {item.company_name}
              </TextProximaSoft>
              <StoreInfoFooter hideFilterIcons store={item} fontSize={12} />
            </TouchableOpacity>
          )}
          contentContainerStyle={{ gap, paddingHorizontal: 15 }}
          showsHorizontalScrollIndicator={false}
          snapToInterval={width + gap}
          decelerationRate="fast"
          initialNumToRender={3}
        />
      )}
    </View>
  );
}
