/*
 * Shows a store's menu as one flat FlashList of titles and products, with a cover behind it and a
 * bar of section chips that fades in on scrolling. One scroll handler, follow, drives both: it
 * writes the offset to scrollY, which the animated styles read, and moves the chips to the section
 * in view. The other way round, jumpTo scrolls the list to the section of a pressed chip. Both
 * rely on `starts`, which gives the row where each section begins, and on the bar's height, so
 * their sums have to agree.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { EmptyState } from "@/components/EmptyState";
import { IconButton } from "@/components/IconButton";
import { LoadError } from "@/components/LoadError";
import { Skeleton } from "@/components/Skeleton";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { useContentWidth } from "@/components/useContentWidth";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import { type MenuRow, recommended, toRows, toSections } from "../shared/menu/menuRows";
import {
  ScrollableSectionHeader,
  type SectionHandle,
} from "../shared/menu/ScrollableSectionHeader";
import { useStoreItemListApi } from "../shared/menu/useStoreItemListApi";
import { Product } from "../shared/product/Product";
import { MenuButtons } from "./MenuButtons";
import { MenuCover, useCoverVideo, VideoControls } from "./MenuCover";
import { PromotionBox } from "./PromotionBox";
import { CoverSpace, StoreBlock } from "./StoreBlock";
import { type LayoutProps, useMenu } from "./useMenu";

/** The name's row and the chips. */
const barHeight = 107;

/** The whole menu on one page, in sections that chips lead to. */
export function LayoutOne({ origin, params }: LayoutProps) {
  const { store, serviceId } = origin;
  const menu = useMenu({ origin, params });
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  // Shared by the cover, the space left for it in the list's header, the floating buttons and the
  // bar's way in; they have to use the same height to line up.
  const cover = Math.round(width * 0.4);
  const scrollY = useSharedValue(0);
  const video = useCoverVideo({ resumes: false });

  const list = useStoreItemListApi({ serviceId, storeId: store.store_id });
  // Before the first answer there are no rows, so the list draws its empty component, which then
  // tells waiting, failure and an empty menu apart.
  const sections = toSections(list.first?.data ?? []);
  const { rows, starts } = toRows(sections);

  const scroller = useRef<FlashListRef<MenuRow>>(null);
  const chips = useRef<SectionHandle>(null);
  // The section the chips were last moved to. A ref, since follow runs on scroll events and a
  // state would render the whole menu at each change.
  const shown = useRef(0);
  // The section asked for last, by which an older jump sees that it has been overtaken.
  const target = useRef(0);
  const delay = useDelay();

  /** The chips follow what stands right below them. */
  function follow(offset: number) {
    scrollY.set(offset);
    const rowsStart = scroller.current?.getFirstItemOffset() ?? 0;
    // Row positions count from the first row, while the scroll offset includes the header, so the
    // header's height is taken off. With an offset of 700, top 47 and rows starting at 500, the
    // line is 700 + 47 + 107 + 10 - 500 = 364. The extra 10 lets a title count slightly before it
    // reaches the bar, and makes up for small differences after a jump.
    const line = offset + top + barHeight + 10 - rowsStart;
    // A row without a layout counts as infinitely far down, so it is never taken for the current
    // section.
    const isAbove = (row: number) => (scroller.current?.getLayout(row)?.y ?? Infinity) <= line;
    // The last section whose title is above the line. While the header is still in view none is,
    // and -1 becomes 0, the first section.
    const section = Math.max(0, starts.findLastIndex(isAbove));
    // Without this the chips would be scrolled again on each scroll event, also against a user who
    // is moving them.
    if (section === shown.current) return;
    shown.current = section;
    chips.current?.scrollToIndex(section);
  }

  /** The list's own way to an index draws several screens on its way there. */
  async function jumpTo(section: number) {
    // Reads the layout afresh on each call, so the second call works with the positions measured
    // after the first. If the list or the row's layout isn't there, it does nothing.
    const go = () => {
      const list = scroller.current;
      const row = list?.getLayout(starts[section]!);
      if (!list || !row) return;
      // The reverse of the sum in follow: a title at 354 with rows starting at 500 and top 47
      // gives 500 + 354 - 47 - 107 = 700, where it sits right below the bar. The header is already
      // counted in, hence skipFirstItemOffset.
      const offset = list.getFirstItemOffset() + row.y - top - barHeight;
      list.scrollToOffset({ offset, animated: false, skipFirstItemOffset: true });
    };
    target.current = section;
    go();
    // Rows that weren't drawn before are a little higher or lower than expected.
    await delay(100);
    // If another chip was pressed during the wait, a second scroll would pull the list back to the
    // older section.
    if (target.current === section) go();
  }

  // Comes in over the first 50 points of scrolling: with a cover of 156, at 25 it is half opaque
  // and still 78 too high. The clamp keeps it hidden when the list is pulled down past its start.
  const bar = useAnimatedStyle(() => {
    const share = Math.max(0, Math.min(1, scrollY.get() / 50));
    return { opacity: share, transform: [{ translateY: -cover * (1 - share) }] };
  });
  // Leaves faster than the list scrolls, 60 up after 40 of scrolling, and holds still while the
  // list is pulled down.
  const buttons = useAnimatedStyle(() => ({
    transform: [{ translateY: -1.5 * Math.max(0, scrollY.get()) }],
  }));

  // Later siblings are drawn on top, so the order matters: the list slides over the cover, and the
  // bar covers the floating buttons.
  return (
    <View className="flex-1 bg-background">
      <MenuCover
        store={store}
        still={store.cover_thumb}
        video={video}
        height={cover}
        scrollY={scrollY}
        speed={0.4}
      />
      <View className="flex-1">
        <FlashList
          ref={scroller}
          data={rows}
          keyExtractor={({ key }) => key}
          getItemType={(row) => ("title" in row ? "title" : row.type)}
          renderItem={({ item: row }) => <Row row={row} origin={origin} />}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
          maintainVisibleContentPosition={{ disabled: true }}
          ListHeaderComponent={
            <>
              <CoverSpace height={cover} />
              <StoreBlock
                origin={origin}
                offers={list.first}
                hasAddress
                hasPickupNote
                button={
                  <IconButton
                    set="Ionicons"
                    icon="search"
                    label="search"
                    look="round"
                    onPress={menu.search}
                  />
                }
              />
              <PromotionBox origin={origin} promotions={params.promotions} />
            </>
          }
          ListEmptyComponent={
            list.isLoading ? (
              <Waiting />
            ) : list.error ? (
              <LoadError error={list.error} onRetry={() => void list.refresh()} />
            ) : (
              <EmptyState text="no_data" />
            )
          }
          ListFooterComponent={<View className="h-10" />}
        />
      </View>

      <Animated.View
        pointerEvents="box-none"
        className="absolute inset-x-2 flex-row justify-between"
        style={[{ top: cover - 50 }, buttons]}
      >
        <IconButton
          set="Ionicons"
          icon="arrow-back"
          label="back"
          look="overlay"
          onPress={menu.goBack}
        />
        <MenuButtons menu={menu} hasFavorite={!store.is_wholesale} hasShare={!store.is_wholesale} />
      </Animated.View>
      {!!store.video && <VideoControls video={video} height={cover} scrollY={scrollY} />}

      <Animated.View
        className="absolute inset-x-0 top-0 border-b border-border bg-background"
        style={[{ paddingTop: top }, bar]}
      >
        <View className="h-[55px] flex-row items-center px-1">
          <IconButton set="Ionicons" icon="arrow-back" label="back" onPress={menu.goBack} />
          <TextProximaSoft numberOfLines={1} className="flex-1 text-lg font-bold">
            {store.company_name}
          </TextProximaSoft>
          <IconButton
            set="Ionicons"
            icon="search"
            label="search"
            look="round"
            onPress={menu.search}
          />
        </View>
        {sections.length > 0 && (
          <ScrollableSectionHeader
            ref={chips}
            titles={sections.map(({ title }) => title)}
            onPress={(section) => void jumpTo(section)}
          />
        )}
      </Animated.View>
      <CartCheckoutFooter {...origin} enabledPrefetch />
    </View>
  );
}

/**
 * Draws one of three kinds of row: a section's title, a single product across the full width, or
 * several products side by side. The list's getItemType tells them apart too, so that views are
 * recycled within one kind.
 */
function Row({ row, origin }: { row: MenuRow; origin: LayoutProps["origin"] }) {
  const translate = useTranslate();
  // `recommended` is a marker and not a text to show, so it is replaced by a translation; other
  // titles appear as they are.
  if ("title" in row)
    return (
      <TextProximaSoft
        role="heading"
        numberOfLines={2}
        className="px-4 pt-5 pb-2 text-lg font-bold"
      >
        {row.title === recommended ? translate("recommended") : row.title}
      </TextProximaSoft>
    );
  // The outer margin insets only the dividing line; the negative inner one gives the product its
  // full width back. The first row has no line and needs neither.
  if (row.type === "list")
    return (
      <View className={row.isFirst ? undefined : "mx-[15px] border-t border-border"}>
        <View className={row.isFirst ? undefined : "-mx-[15px]"}>
          <Product origin={origin} item={row.items[0]!} type="list" />
        </View>
      </View>
    );
  return (
    <View className="flex-row px-2 pb-4">
      {row.items.map((item) => (
        <Product key={item.id} origin={origin} item={item} categoryWidth={0} />
      ))}
    </View>
  );
}

/**
 * Placeholder rows for the time in which the list is loading and has nothing to show.
 */
const Waiting = () => (
  <View role="progressbar" className="gap-4 p-4">
    {[0, 1, 2, 3].map((row) => (
      <View key={row} className="flex-row justify-between gap-4">
        <View className="flex-1 gap-2">
          <Skeleton className="h-4 w-4/5" />
          <Skeleton className="h-3 w-3/5" />
          <Skeleton className="h-4 w-1/4" />
        </View>
        <Skeleton className="size-24" />
      </View>
    ))}
  </View>
);
