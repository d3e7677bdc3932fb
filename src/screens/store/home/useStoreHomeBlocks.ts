/*
 * Loads the data of the blocks above the stores and works out which must still wait. Blocks are
 * numbered from the top, and one is held while itself or a block above it is loading, until the
 * patience runs out.
 */
import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { useStoreBannerV2 } from "@/components/banners/useStoreBannerV2";
import { usePatience } from "@/core/hooks/usePatience";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useFeaturedStoresApi } from "./FeatureStores";
import { useCuisines } from "./StoreCuisineList";
import { storeFeatures } from "./storeFeatures";
import { useStoreFeatured } from "./useStoreFeatured";
import { patience, type StoreHome } from "./useStoreHomeController";

export type StoreHomeBlocks = ReturnType<typeof useStoreHomeBlocks>;

/**
 * What stands above the stores of a service. Any block may turn out to have nothing to show, so those
 * below it wait with it: they would move under the finger.
 */
export function useStoreHomeBlocks({ serviceId, deliveryMethod, location }: StoreHome) {
  const place = { serviceId, deliveryMethod, location };
  const announcements = useGetAnnouncement({ screen: "listing", serviceId });
  const top = useStoreBanner({ ...place, filterPosition: ["top"] });
  const brands = useFeaturedStoresApi(place);
  const deals = useStoreBannerV2({ ...place, filterPosition: "special-offer", perPage: 14 });
  const storeFeature = storeFeatures(deliveryMethod, useTranslate());
  const groups = useStoreFeatured({ ...place, storeFeature });
  const cuisines = useCuisines({ serviceId, isFeatured: true });
  const others = useStoreBanner({
    ...place,
    filterPosition: ["listing", "featured-promotions"],
  });

  const { isOver: hasWaited } = usePatience("blocks", patience);
  // Announcements, top banners, brands and deals are 0 to 3. With the three groups of a delivery,
  // the groups are 4 to 6, cuisines 7 and the stores 8.
  const firstGroup = 4;
  const afterGroups = firstGroup + groups.length;
  // Must list the blocks in the order they are drawn. The result is the first one still loading,
  // or -1 when none is.
  const awaited = [
    announcements.isLoading,
    top.loading && !top.error,
    brands.isLoading,
    deals.isLoading,
    ...groups.map(({ isLoading }) => isLoading),
    cuisines.isLoading,
    others.loading && !others.error,
  ].indexOf(true);
  // If the brands (2) are the first still loading, isHeld(1) is false and the top banners show,
  // while isHeld(3) is true and the deals wait.
  const isHeld = (block: number) => !hasWaited && awaited !== -1 && awaited <= block;
  return {
    top: { ...top, loading: top.loading || isHeld(1) },
    areBrandsHeld: isHeld(2),
    deals: { ...deals, isLoading: deals.isLoading || isHeld(3) },
    groups: groups.map((group, index) => ({
      ...group,
      isLoading: group.isLoading || isHeld(firstGroup + index),
    })),
    areCuisinesHeld: isHeld(afterGroups),
    banners: others.banners,
    areStoresHeld: isHeld(afterGroups + 1),
  };
}
