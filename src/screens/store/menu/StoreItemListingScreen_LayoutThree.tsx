/*
 * Shows one category's items in a paged list, with the categories in a column at the left and a
 * header that docks under the bar. The chosen category and subcategory feed the item query, and
 * its first page also brings the offers in the store block. That block's measured height goes to
 * useDocking, which tells where the column begins and where the list starts after a choice. The
 * cover, the column and the bar follow the same scrollY.
 */
import { useState } from "react";
import { Platform, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import { CatgoryHeader } from "../shared/menu/CatgoryHeader";
import { useCategory } from "../shared/menu/useCategory";
import { useRecommendItems } from "../shared/menu/useRecommendItems";
import { columnViews, useStoredView } from "../shared/menu/useStoredView";
import { useStoreItemListApi } from "../shared/menu/useStoreItemListApi";
import { Product } from "../shared/product/Product";
import { MenuBar } from "./MenuBar";
import { MenuCover, useCoverVideo } from "./MenuCover";
import { PartnerBanner } from "./partner/PartnerBanner";
import { PartnerPopup } from "./partner/PartnerPopup";
import { PromotionBox } from "./PromotionBox";
import { Sidebar } from "./Sidebar";
import { CoverSpace, StoreBlock } from "./StoreBlock";
import { useDocking } from "./useDocking";
import { type LayoutProps, useMenu } from "./useMenu";

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const idOf = ({ id }: ItemRecord) => id;

/** Categories at the left, and the items of one of them in one to three columns. */
export function StoreItemListingScreen_LayoutThree({ origin, params }: LayoutProps) {
  const { store, serviceId, deliveryMethod } = origin;
  // The service and store that the categories, the best sellers and the items are all asked for.
  const place = { serviceId, storeId: store.store_id };
  const menu = useMenu({ origin, params });
  const translate = useTranslate();
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  const cover = Math.floor(0.4 * width);
  // About a quarter of the width, at most 110: a width of 390 gives 93, and from 459 on it stays
  // 110.
  const sidebar = Math.min(110, Math.floor(0.24 * width));
  // The bar's 50 and the safe area. The column and the docked header stop at this height, right
  // under the bar.
  const navbar = 50 + top;
  // A quarter of the width, which counts up to 480: 390 gives 97.5, and wider screens 120.
  const rowPicture = Math.min(width, 480) / 4;
  const docking = useDocking({ cover, bar: navbar });
  const { scrollY } = docking;
  // There are no video controls in this layout, so the film has to go on by itself when the screen
  // is back in focus.
  const video = useCoverVideo({ resumes: true });

  // There may be no view yet. Until there is, the category header is left out and the list counts
  // as one column.
  const { view: columns, choose } = useStoredView(columnViews.key, columnViews.views);
  const categories = useCategory(place, params.category);
  // A category from the route is shown but not chosen, so the list starts at the top. After a
  // choice it starts at the docking offset, with the menu in view.
  const { category, isChosen, setCategory } = categories;
  // Kept with the category it was picked in, because the ids of one category mean nothing in
  // another.
  const [subCategory, setSubCategory] = useState<{ of?: Id; id?: Id }>({});
  // With 12 picked in category 5, a change to category 7 gives undefined in that same render, so
  // no request pairs 7 with 12. Nothing has to be reset.
  const subCategoryId = subCategory.of === category?.id ? subCategory.id : undefined;
  const best = useRecommendItems(place);
  // The rest of the screen works with what before returns, not with the item query itself.
  const list = best.before(
    useStoreItemListApi({
      ...place,
      categoryId: category?.id,
      subCategoryId,
      deliveryMethod,
      perPage: 20,
    }),
  );

  // The list's content is padded by the column's width. The negative margin takes that back, so
  // the cover space and the store block span the whole screen: at 390 they start 93 further left.
  const wide = { width, marginLeft: -sidebar };

  // Rendered twice, in the list and in the docked view above it. Both get the same values and
  // handlers, so they agree whichever one is used.
  const categoryHeader = columns && (
    <CatgoryHeader
      category={category}
      subCategoryId={subCategoryId}
      onSubCategoryChange={(id) => {
        // Makes a category that came from the route the chosen one.
        setCategory(category);
        // Stores the category along with the id, which is what the comparison above relies on.
        setSubCategory({ of: category?.id, id });
      }}
      columns={columns}
      onLayoutChange={choose}
    />
  );
  // Serves the best sellers and the one-column view. The key is needed for the former, which are
  // mapped without a list component.
  const asRow = (item: ItemRecord) => (
    <Product key={item.id} origin={origin} item={item} type="list" listImageSize={rowPicture} />
  );

  // The column and the docked header lie over the list as siblings, so scrolling doesn't carry
  // them off by itself. The column appears once the docking is ready, and while items load it gets
  // an empty list marked as loading. Offers and best sellers show when no category is set and
  // loading is over.
  return (
    <View className="flex-1 bg-background">
      <MenuCover
        store={store}
        still={store.video_thumb}
        video={video}
        height={cover}
        scrollY={scrollY}
        speed={1}
      />
      <View className="flex-1">
        <PagedList
          list={list}
          idOf={idOf}
          columns={Number(columns ?? 1)}
          skeleton={Number(columns) > 1 ? "tile" : "item"}
          // The browser's refresh button would stand above the cover picture.
          canRefresh={Platform.OS !== "web"}
          startAt={isChosen ? docking.offset : 0}
          contentContainerStyle={{
            minHeight: docking.minHeight,
            paddingLeft: sidebar,
            paddingBottom: 100,
          }}
          onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
          header={
            <View>
              <View style={wide}>
                <CoverSpace height={cover} />
                <View onLayout={docking.onLayoutBetween}>
                  <StoreBlock
                    origin={origin}
                    offers={list.first}
                    isBadgeColoured
                    hasAnnouncements
                    hasPickupNote
                    footer={<PartnerBanner store={store} />}
                  />
                </View>
              </View>
              {!category && !list.isLoading && (
                <>
                  <PromotionBox
                    origin={origin}
                    promotions={params.promotions}
                    listImageSize={rowPicture}
                  />
                  {best.items.length > 0 && (
                    <>
                      <TextProximaSoft role="heading" fontSize={16} className="px-4 pt-3 font-bold">
                        {translate("best_selling_2").toUpperCase()}
                      </TextProximaSoft>
                      {best.items.map(asRow)}
                    </>
                  )}
                </>
              )}
              {!list.isLoading && categoryHeader}
            </View>
          }
          renderItem={({ item }) =>
            columns === "1" ? (
              asRow(item)
            ) : (
              <View className="pb-4">
                <Product
                  origin={origin}
                  item={item}
                  numberColumn={Number(columns)}
                  categoryWidth={sidebar}
                />
              </View>
            )
          }
        />

        {docking.isReady && (
          <Sidebar
            width={sidebar}
            scrollY={scrollY}
            top={docking.top}
            dockedTop={navbar}
            // The first items bring the store's offers, which push the menu down: nothing is chosen before.
            categories={list.isLoading ? { ...categories, list: [], isLoading: true } : categories}
          />
        )}
        <Animated.View
          className="absolute right-0"
          style={[{ top: navbar, left: sidebar }, docking.header]}
        >
          {categoryHeader}
        </Animated.View>
      </View>

      <MenuBar menu={menu} store={store} height={navbar} scrollY={scrollY} />

      <CartCheckoutFooter {...origin} enabledPrefetch />
      <PartnerPopup store={store} />
    </View>
  );
}
