/*
 * Draws a store's menu with one category, or all items, at a time. The chosen category goes to
 * useMenuPages, and the pages that come back pass through the recommended items before the title,
 * the header and PagedList read them. The list writes its offset into scrollY, which the cover,
 * its buttons, the video controls and the top bar all receive, so they move without new renders of
 * this screen. The stored view decides between rows and tiles, and CategorySelector works on the
 * same categories object, so a choice there changes the query here.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ItemRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import { useCategory } from "../shared/menu/useCategory";
import { useRecommendItems } from "../shared/menu/useRecommendItems";
import { useStoredView } from "../shared/menu/useStoredView";
import { Product } from "../shared/product/Product";
import { CategorySelector } from "./CategorySelector";
import { CoverButtons } from "./CoverButtons";
import { MenuCover, useCoverVideo, VideoControls } from "./MenuCover";
import { PromotionBox } from "./PromotionBox";
import { CoverSpace, StoreBlock } from "./StoreBlock";
import { type LayoutProps, useMenu } from "./useMenu";
import { useMenuPages } from "./useMenuPages";

/**
 * useStoredView gets these as the possible values. The code below compares with "grid" and writes
 * both words, so a renamed entry has to change there too.
 */
const views = ["list", "grid"] as const;
const idOf = ({ id }: ItemRecord) => id;

/** One category at a time, as a list or as tiles. */
export function StoreItemListingScreen_LayoutTwo({ origin, params }: LayoutProps) {
  const { store, serviceId } = origin;
  // The category, recommendation and page hooks all get this same pair, so they ask about the same
  // store under the same service.
  const place = { serviceId, storeId: store.store_id };
  const menu = useMenu({ origin, params });
  const translate = useTranslate();
  const { locale } = useLocale();
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  // Whole points, at two fifths of the content width: a width of 393 gives 157. The cover, the
  // space for it in the list's header, the buttons and the bar's fade must all use this one number
  // to stay aligned.
  const cover = Math.floor(width * 0.4);
  const scrollY = useSharedValue(0);
  const video = useCoverVideo({ resumes: false });

  // The key holds the service and not the store, so a choice made in one store holds for the
  // others of that service. The list further down waits until view has a value, so it isn't built
  // with one column count and then switched to another.
  const { view, choose } = useStoredView(`@service_${serviceId}_viewType`, views);
  const isGrid = view === "grid";
  const categories = useCategory(place, params.category);
  const { category, setCategory } = categories;
  const [isChoosing, setIsChoosing] = useState(false);
  const best = useRecommendItems(place);
  // Without a category the id is undefined, which asks for the items of all categories.
  const list = best.before(useMenuPages({ ...place, categoryId: category?.id }));

  // Ends in an empty string when there is no category or no name, so that the button below can
  // fall back to "all" with ||.
  const nameOf = (one: typeof category) =>
    AppUtils.getLocaleField(one, "name", locale, one?.name_en) ?? "";
  // Recommended items stand on top only while no category is chosen, and only once the list has
  // loaded, so the heading doesn't change under the person.
  const hasBest = !category && !list.isLoading && best.items.length > 0;
  const title = category
    ? nameOf(category)
    : translate(hasBest ? "recommended" : "all").toUpperCase();
  // Tiles take half the width each, so a single recommended item would leave a gap beside it. One
  // item stays a row even in the grid view, two or more become tiles.
  const bestInGrid = isGrid && best.items.length > 1;

  // With a category open, the first press goes back to all items and the next one leaves the menu.
  // Both back buttons share this.
  const goBack = () => (category ? setCategory(undefined) : menu.goBack());

  const bar = useAnimatedStyle(() => {
    // Full after a third of the cover has scrolled by. With a cover of 150, an offset of 25 gives
    // 0.5 and one of 50 or more gives 1. Pulling the list down makes the offset negative, which is
    // held at 0.
    const opacity = Math.max(0, Math.min(1, (3 * scrollY.get()) / cover));
    // What can't be seen takes no taps.
    return { opacity, transform: [{ translateY: opacity ? 0 : -1000 }] };
  });

  // The tile flag is passed in, not read from isGrid, because the recommended items can be rows
  // while the list shows tiles.
  const card = (item: ItemRecord, isTile: boolean) => (
    <Product origin={origin} item={item} type={isTile ? "grid" : "list"} categoryWidth={0} />
  );

  // Scrolls as part of the list. The title row, promotions and recommended items wait for loading
  // to end, while the store block shows from the start.
  const header = (
    <View>
      <CoverSpace height={cover} />
      <StoreBlock origin={origin} offers={list.first} hasAddress isNoticeWhite />
      <View className="bg-background">
        {!list.isLoading && (
          <View className="min-h-14 flex-row items-center pr-2 pl-4">
            <TextProximaSoft role="heading" numberOfLines={1} className="flex-1 text-lg font-bold">
              {title}
            </TextProximaSoft>
            <IconButton
              set="Ionicons"
              icon={isGrid ? "list" : "grid-outline"}
              label="change_view"
              onPress={() => choose(isGrid ? "list" : "grid")}
            />
          </View>
        )}
        {!category && !list.isLoading && (
          <PromotionBox origin={origin} promotions={params.promotions} />
        )}
        {hasBest && (
          <>
            <View className={bestInGrid ? "flex-row flex-wrap gap-y-4" : undefined}>
              {best.items.map((item) => (
                <View key={item.id} className={bestInGrid ? "w-1/2 items-center" : undefined}>
                  {card(item, bestInGrid)}
                </View>
              ))}
            </View>
            <TextProximaSoft role="heading" className="px-4 pt-6 pb-2 text-lg font-bold">
              {translate("all").toUpperCase()}
            </TextProximaSoft>
          </>
        )}
      </View>
    </View>
  );

  // Later siblings are drawn above earlier ones. The cover comes first so that the list passes
  // over it, and the bar comes after the cover's buttons so that it hides them as it fades in.
  return (
    <View className="flex-1 bg-background">
      <MenuCover
        store={store}
        still={store.video_thumb}
        video={video}
        height={cover}
        scrollY={scrollY}
        speed={1 / 6}
      />
      <View className="flex-1">
        {view && (
          <PagedList
            list={list}
            idOf={idOf}
            columns={isGrid ? 2 : 1}
            skeleton={isGrid ? "tile" : "item"}
            canRefresh={false}
            header={header}
            contentContainerStyle={{ paddingBottom: 80 }}
            onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
            renderItem={({ item }) => (
              <View className={isGrid ? "items-center bg-background pb-4" : "bg-background"}>
                {card(item, isGrid)}
              </View>
            )}
          />
        )}
        <TouchableOpacity
          role="button"
          aria-label={`${translate("category")}: ${nameOf(category) || translate("all")}`}
          className="absolute bottom-5 h-11 max-w-[80%] flex-row items-center gap-2 self-center rounded-full border border-border bg-popover px-5"
          style={StyleHelper.shadow(3, 0.3)}
          onPress={() => setIsChoosing(true)}
        >
          <TextProximaSoft code="category" fontSize="big" className="text-brand" />
          <Icon set="Entypo" name="dots-two-vertical" size={14} className="text-brand" />
          <TextProximaSoft numberOfLines={1} fontSize="big" className="shrink text-brand">
            {nameOf(category) || translate("all")}
          </TextProximaSoft>
        </TouchableOpacity>
      </View>

      <CoverButtons
        height={cover}
        scrollY={scrollY}
        speed={2}
        onBack={goBack}
        menu={menu}
        hasFavorite={!store.is_wholesale}
        hasShare={!!store.is_wholesale}
        hasSearch
      />
      {!!store.video && <VideoControls video={video} height={cover} scrollY={scrollY} />}

      <Animated.View
        pointerEvents="box-none"
        className="absolute inset-x-0 top-0 border-b border-border bg-background"
        style={[{ paddingTop: top }, bar]}
      >
        <View className="h-14 flex-row items-center px-1" pointerEvents="box-none">
          <IconButton set="Ionicons" icon="arrow-back" label="back" onPress={goBack} />
          <TextProximaSoft numberOfLines={1} className="flex-1 text-lg font-bold">
            {store.company_name}
          </TextProximaSoft>
        </View>
      </Animated.View>

      <CartCheckoutFooter {...origin} enabledPrefetch />
      <CategorySelector
        visible={isChoosing}
        categories={categories}
        onRequestClose={() => setIsChoosing(false)}
      />
    </View>
  );
}
