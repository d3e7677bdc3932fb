import { View } from "react-native";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import type { Banner } from "@/components/banners/Banner";
import { HotDealList } from "@/components/banners/HotDealList";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { useStoreBannerV2 } from "@/components/banners/useStoreBannerV2";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { FeaturedPromotionBannerStories } from "./FeaturedPromotionBannerStories";
import { FeatureStores } from "./FeatureStores";
import { ServiceButtons } from "./ServiceButtons";
import { StoreBannerList } from "./StoreBannerList";
import { StoreCuisineList } from "./StoreCuisineList";
import { StoreFeaturedGroup } from "./StoreFeaturedGroup";
import { storeFeatures } from "./storeFeatures";
import { TryNewECommerces } from "./TryNewECommerces";
import { useStoreFeatured } from "./useStoreFeatured";
import type { StoreHome } from "./useStoreHomeController";

interface Props {
  home: StoreHome;
  /** The mini-app of the online shops, which people are invited to. */
  shopUrl?: string;
  stories: Banner[];
  /** Scrolls to the stores. */
  onAllStoresPress(): void;
}

/** What stands above the stores of a service: ways to find some among them. */
export function StoreHomeSections({ home, shopUrl, stories, onAllStoresPress }: Props) {
  const { serviceId, deliveryMethod, location } = home;
  const translate = useTranslate();
  const place = { serviceId, deliveryMethod, location };
  const top = useStoreBanner({ ...place, filterPosition: ["top"] });
  const deals = useStoreBannerV2({ ...place, filterPosition: "special-offer", perPage: 14 });
  const storeFeature = storeFeatures(deliveryMethod, translate);
  const groups = useStoreFeatured({ ...place, storeFeature });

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
        <FeatureStores {...place} title="featured_stores" onPress={home.openBrand} />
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
          handleApplySortFilter={home.showStores}
        />
        {stories.length > 0 && (
          <FeaturedPromotionBannerStories data={stories} onPress={home.openBanner} />
        )}
        {home.list.first?.sort_listing && (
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
