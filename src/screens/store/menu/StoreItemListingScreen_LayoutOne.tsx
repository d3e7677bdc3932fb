import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import { toRows, toSections } from "../shared/menu/menuRows";
import { MenuRowView, MenuSkeleton } from "../shared/menu/MenuRowView";
import { ScrollableSectionHeader } from "../shared/menu/ScrollableSectionHeader";
import { useSectionList } from "../shared/menu/useSectionList";
import { useStoreItemListApi } from "../shared/menu/useStoreItemListApi";
import { MenuButtons } from "./MenuButtons";
import { MenuCover, useCoverVideo, VideoControls } from "./MenuCover";
import { PromotionBox } from "./PromotionBox";
import { CoverSpace, StoreBlock } from "./StoreBlock";
import { type LayoutProps, useMenu } from "./useMenu";

/** The name's row and the chips. */
const barHeight = 107;

/** The whole menu on one page, in sections that chips lead to. */
export function StoreItemListingScreen_LayoutOne({ origin, params }: LayoutProps) {
  const { store, serviceId } = origin;
  const menu = useMenu({ origin, params });
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  const cover = Math.round(width * 0.4);
  const scrollY = useSharedValue(0);
  const video = useCoverVideo({ resumes: false });

  const list = useStoreItemListApi({ serviceId, storeId: store.store_id });
  const sections = toSections(list.first?.data ?? []);
  const { rows, starts } = toRows(sections);

  const { scroller, chips, follow, jumpTo } = useSectionList({ starts, covered: top + barHeight });

  const bar = useAnimatedStyle(() => {
    const share = Math.max(0, Math.min(1, scrollY.get() / 50));
    return { opacity: share, transform: [{ translateY: -cover * (1 - share) }] };
  });
  const buttons = useAnimatedStyle(() => ({
    transform: [{ translateY: -1.5 * Math.max(0, scrollY.get()) }],
  }));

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
          renderItem={({ item: row }) => <MenuRowView row={row} origin={origin} />}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            scrollY.set(nativeEvent.contentOffset.y);
            follow(nativeEvent.contentOffset.y);
          }}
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
              <MenuSkeleton />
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
