/*
 * Gathers what the home of a service needs: the place, the service's settings, the paged stores,
 * favorites and the actions behind each press. The place comes first, since the location taken
 * from it enables the store list. The delivery method chosen here goes into the list, the
 * favorites, the store menu and the parameters of the screens opened from here. Blocks get the
 * whole result as home and call its actions instead of navigating themselves.
 */
import { useNavigation } from "@react-navigation/native";
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import type { Banner } from "@/components/banners/Banner";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { Analytics } from "@/core/analytics/Analytics";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { usePatience } from "@/core/hooks/usePatience";
import type { ScreenProps } from "@/core/navigation";
import { slugs } from "@/core/serviceMenu/services";
import { useServiceListApi } from "@/core/serviceMenu/useServiceListApi";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { StoreRecord } from "@/core/store/records";
import { second } from "@/core/utils/durations";
import { pointOf } from "@/core/utils/LocationUtils";

import { type FilterSet, toSortOptions } from "../filter/filterSet";
import { useStoreListApi } from "../lists/useStoreListApi";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreTap } from "../shared/open/useStoreTap";
import { useKnownPlace } from "./useKnownPlace";

/** The names under which the blocks above the stores are cached. */
const blocks =
  /^(store-banners|infiniteQueryStoreBannerV2|feature-store|store-feauture.*|cuisine-list)$/;

/** For what would change or move the rest if it came later. */
export const patience = 5 * second;

export type StoreHome = ReturnType<typeof useStoreHomeController>;

/** What the home of a service shows and does, for all its blocks. */
export function useStoreHomeController({ params }: ScreenProps<"StoreHomeScreen">["route"]) {
  const { serviceId, serviceSlug, isFood } = params;
  const navigation = useNavigation();
  const [deliveryMethod, setDeliveryMethod] = useState<DeliveryMethod>("delivery");
  const { place, isLocating } = useKnownPlace();
  const { answer: settings, isFetched } = useAppSettingApi({ service_id: serviceId });
  // Bounds the wait for the settings: after this, isSettled is true even if they haven't come.
  const { isOver: hasWaited } = usePatience("settings", patience);
  const services = useServiceListApi(place);
  const location = pointOf(place);
  const isAcceptPickup = deliveryMethod === "pickup";
  // Without a location the list isn't asked for. It starts by itself once useKnownPlace has a
  // place with a point.
  const list = useStoreListApi({ serviceId, location, isAcceptPickup }, { enabled: !!location });
  const client = useQueryClient();
  const refresh = async () => {
    // Not awaited, so the refresh is over when the stores are there, however long the blocks take.
    void client.refetchQueries({
      type: "active",
      // Compares the first part of each key with the pattern above. A new block with another key
      // name has to be added there to be refreshed too.
      predicate: ({ queryKey: [name] }) => blocks.test(String(name)),
    });
    await list.refresh();
  };
  // The store whose outlets are being offered. The modal is given this value, and undefined means
  // there is none.
  const [outletsOf, setOutletsOf] = useState<StoreRecord>();
  const favorites = useFavorites(deliveryMethod, list.first);
  const menu = useStoreTap({ deliveryMethod, favorites });
  const { handleClick } = useBannerClick();

  useOnFocus(() => Analytics.logStoreHomeScreenFocus({ service_id: serviceId }));
  const { reloadServiceMenuList } = services;
  const isShop = serviceSlug === slugs.shop;
  // The page of the online shops changes with the person's layout.
  const onOpen = useEffectEvent(() => void reloadServiceMenuList());
  // Runs on opening, and again only if isShop changes. The effect event calls the latest reload
  // function without making it a dependency.
  useEffect(() => {
    if (isShop) onOpen();
  }, [isShop]);

  // Shared by the search, filter and result screens, so they start with the same service and
  // delivery method as this one.
  const methods = {
    serviceId,
    deliveryMethod,
    allow_delivery_method_by_service: settings?.delivery_method,
  };

  // Until the settings arrive, hideAddress is true and allowsPickup is false: the address and the
  // pickup choice may appear later, but aren't shown and then taken away.
  return {
    serviceId,
    deliveryMethod,
    setDeliveryMethod,
    place,
    location,
    isLocating,
    hideAddress: !settings || !!settings.discontinuing_app,
    allowsPickup: !!settings?.delivery_method?.pickup,
    /** Its buttons depend on the settings, and wait a moment for them. */
    isSettled: isFetched || hasWaited,
    cloud: isFood ? services.cloudService : undefined,
    reloadServiceMenuList,
    list: { ...list, refresh },
    favorites,
    menu,
    outletsOf,
    closeOutlets: () => setOutletsOf(undefined),

    openSearch: () => navigation.navigate("StoreSearchScreen", methods),
    openFilter: () =>
      navigation.navigate("StoreFilterModalScreen", {
        ...methods,
        sortOptions: toSortOptions(list.sortListing),
      }),
    // The filter is spread after methods and location, so a field it shares with them wins, and
    // the title wins over them all.
    showStores: (filter: Partial<FilterSet>, title: string) =>
      navigation.navigate("StoreFilterResultScreen", { ...methods, ...location, ...filter, title }),

    // Adds the current delivery method to the banner, over one it may carry itself.
    openBanner: (banner: Banner) => handleClick({ ...banner, deliveryMethod }),

    /** A store of the list may offer its other outlets. */
    openListed: (store: StoreRecord) =>
      store.branches?.length ? setOutletsOf(store) : menu.open(store, serviceId),
    // Opens the store directly, even if it has branches, unlike openListed. The type is the
    // group's code and serves only the analytics.
    openFeatured(store: StoreRecord, type: string) {
      menu.open(store, serviceId);
      const { store_id } = store;
      Analytics.logFeaturedGroupStoreClick({ service_id: serviceId, store_id, type });
    },
    // A brand with a branch_id leads to the list of its branches, and one without to the store's
    // detail. The click is logged in both cases.
    openBrand(store: StoreRecord) {
      const { store_id, branch_id, company_name } = store;
      if (branch_id)
        navigation.navigate("StoreListByBranchIDScreen", {
          title: company_name ?? "",
          serviceId,
          branch_id,
          deliveryMethod,
        });
      else void menu.openDetail(store, serviceId);
      Analytics.featureStoreClickService({ service_id: serviceId, store_id });
    },
  };
}
