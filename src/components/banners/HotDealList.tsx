/*
 * Renders banners as a horizontal list whose entries are columns, with one picture per row in a
 * column. toColumns does the grouping; the component shows a skeleton while loading, nothing for
 * an empty list, and otherwise the pictures under an optional title. Presses go out through
 * onPress, and onEndReached lets the owner fetch more.
 */
import type { ReactNode } from "react";
import { FlatList, View } from "react-native";

import { useContentWidth } from "../layout/useContentWidth";
import { ShowAll } from "../text/BlockTitle";
import { SectionTitle } from "../text/SectionTitle";
import type { Banner } from "./Banner";
import { BannerPicture } from "./BannerPicture";
import { HotDealListSkeleton } from "./HotDealListSkeleton";

interface Props {
  data?: Banner[];
  title?: ReactNode;
  loading?: boolean;
  numberOfRows?: number;
  /** Of one picture; two and a bit of the next fit beside each other. */
  width?: number;
  height?: number;
  onPress(banner: Banner): void;
  onShowAllPress?(): void;
  onEndReached?(): void;
}

/**
 * Separates columns and the pictures within them, pads the sides, and is part of the snap
 * interval, so one value keeps scrolling aligned with the columns.
 */
const gap = 15;

/** A few items stay in one row; many fill every column, the last one from the front again. */
export function toColumns<Item>(items: Item[], numberOfRows: number) {
  // Several rows need at least three items per row: with 2 rows, 5 items stay in one row and 6
  // fill two.
  const rows = items.length / numberOfRows >= 3 ? numberOfRows : 1;
  const count = Math.ceil(items.length / rows);
  // 7 items in 2 rows need 4 × 2 = 8 places, so the first item is repeated at the end. The same
  // banner can thus appear twice, which is why the list's keys are indexes and not banner ids.
  const full = [...items, ...items.slice(0, count * rows - items.length)];
  return Array.from({ length: count }, (_, column) =>
    full.slice(column * rows, (column + 1) * rows),
  );
}

/** Pictures in one or more rows, which scroll together. */
export function HotDealList({
  data = [],
  title,
  loading,
  numberOfRows = 1,
  onPress,
  onShowAllPress,
  onEndReached,
  ...size
}: Props) {
  // On a content width of 375 this is 330 / 2.85, about 116. The hook must run before the early
  // returns below.
  const usual = (useContentWidth() - 45) / 2.85;
  // A missing height falls back to the usual size, not to a width that was passed, so a caller who
  // wants another square passes both.
  const { width = usual, height = usual } = size;
  // Loading wins over data: setting it while a further page is fetched would replace the pictures
  // already on show.
  if (loading) return <HotDealListSkeleton title={title} width={width} height={height} />;
  if (!data.length) return null;

  return (
    <View className="gap-3">
      {title && (
        <View className="flex-row items-center justify-between px-[15px]">
          <SectionTitle>{title}</SectionTitle>
          {onShowAllPress && <ShowAll onPress={onShowAllPress} />}
        </View>
      )}
      <FlatList
        horizontal
        data={toColumns(data, numberOfRows)}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: column }) => (
          <View style={{ gap }}>
            {column.map((banner, row) => (
              <BannerPicture
                key={row}
                banner={banner}
                width={width}
                height={height}
                onPress={onPress}
              />
            ))}
          </View>
        )}
        contentContainerStyle={{ gap, paddingHorizontal: gap }}
        showsHorizontalScrollIndicator={false}
        snapToInterval={width + gap}
        decelerationRate="fast"
        initialNumToRender={3}
        windowSize={5}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.8}
      />
    </View>
  );
}
