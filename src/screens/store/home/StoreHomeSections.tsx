/*
 * Draws the list's header from top to bottom: announcement, invitation to the mini-app, service
 * buttons, banners, brands, deals, store groups, cuisines, stories and the link to all stores. It
 * keeps no state: loading and held flags come from blocks, and presses go to the actions of home.
 * The order here has to match the block numbers in useStoreHomeBlocks, because a block is held for
 * those that stand above it. Moving one here alone would let content shift after it is shown.
 */
import { View } from "react-native";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import type { Banner } from "@/components/banners/Banner";
import { HotDealList } from "@/components/banners/HotDealList";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { FeaturedPromotionBannerStories } from "./FeaturedPromotionBannerStories";
import { FeatureStores } from "./FeatureStores";
import { ServiceButtons } from "./ServiceButtons";
import { StoreBannerList } from "./StoreBannerList";
import { StoreCuisineList } from "./StoreCuisineList";
import { StoreFeaturedGroup } from "./StoreFeaturedGroup";
import { TryNewECommerces } from "./TryNewECommerces";
import type { StoreHomeBlocks } from "./useStoreHomeBlocks";
import type { StoreHome } from "./useStoreHomeController";

interface Props {
  /**
   * Supplies the actions, and the list whose sortListing decides whether the "all_stores" button
   * shows.
   */
  home: StoreHome;
  /**
   * Made by the caller, which also needs areStoresHeld for the rows under this header, so both
   * change together.
   */
  blocks: StoreHomeBlocks;
  /** The mini-app of the online shops, which people are invited to. */
  shopUrl?: string;
  /**
   * May be empty, in which case the stories take no room.
   */
  stories: Banner[];
  /** Scrolls to the stores. */
  onAllStoresPress(): void;
}

/** What stands above the stores of a service: ways to find some among them. */
export function StoreHomeSections({ home, blocks, shopUrl, stories, onAllStoresPress }: Props) {
  // FeatureStores gets all three of these, the same values that useStoreHomeBlocks used to ask for
  // the brands.
  const { serviceId, deliveryMethod, location } = home;
  // A group has two headings: its code is the one shown here, while its title goes with filterName
  // to the result screen when someone asks for all its stores.
  const { top, deals, groups } = blocks;

  // Until home.isSettled, a skeleton stands in for the service buttons. After that, a service
  // without pickup gets no onMethodChange, so the method can't be changed from there.
  return (
    <>
      <View>
        <BlockBoundary>
          <AnnouncementMarque screen="listing" serviceId={serviceId} />
        </BlockBoundary>
        {shopUrl && (
          <TryNewECommerces
            serviceBaseUrl={shopUrl}
            reloadServiceList={home.reloadServiceMenuList}
          />
        )}
      </View>
      <View className="gap-5 py-2">
        {home.isSettled ? (
          <ServiceButtons
            serviceId={serviceId}
            deliveryMethod={deliveryMethod}
            onMethodChange={home.allowsPickup ? home.setDeliveryMethod : undefined}
            cloud={home.cloud}
          />
        ) : (
          <Skeleton className="mx-[15px] h-11 rounded-full" />
        )}
        <StoreBannerList
          banners={top.banners?.data}
          interval={top.banners?.interval}
          loading={top.loading}
          onPress={home.openBanner}
        />
        <FeatureStores
          {...{ serviceId, deliveryMethod, location }}
          title="featured_stores"
          isHeld={blocks.areBrandsHeld}
          onPress={home.openBrand}
        />
        <HotDealList
          data={deals.entries}
          loading={deals.isLoading}
          numberOfRows={2}
          onPress={home.openBanner}
          onEndReached={deals.loadMore}
        />
        {groups.map(({ code, title, filterName, stores, isLoading }) => (
          <StoreFeaturedGroup
            key={code}
            title={code}
            dataList={stores}
            isLoading={isLoading}
            onPress={(store) => home.openFeatured(store, code)}
            onShowAllPress={() => home.showStores(filterName, title)}
          />
        ))}
        <StoreCuisineList
          isFeatured
          serviceId={serviceId}
          isHeld={blocks.areCuisinesHeld}
          handleApplySortFilter={home.showStores}
        />
        {!blocks.areStoresHeld && stories.length > 0 && (
          <FeaturedPromotionBannerStories data={stories} onPress={home.openBanner} />
        )}
        {!blocks.areStoresHeld && home.list.sortListing && (
          <TouchableOpacity
            role="button"
            className="mx-auto min-h-11 w-full max-w-2xl justify-center px-[15px]"
            onPress={onAllStoresPress}
          >
            <TextProximaSoft
              code="all_stores"
              className="text-base font-bold"
              textTransform="uppercase"
            />
          </TouchableOpacity>
        )}
      </View>
    </>
  );
}
