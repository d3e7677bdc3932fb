/*
 * Declares which parameters the store screens take and how each one is registered with the
 * navigator. The parameter map types the route table, so a screen's name, parameters and options
 * are checked together, and it is also merged into React Navigation's global list for callers
 * elsewhere. Screens sit behind import functions, so a module is requested when its function is
 * called and not when this table loads. Options are a plain object where they are fixed, and a
 * function of the route where they depend on parameters.
 */
import { useWindowDimensions, View } from "react-native";

import { CircularBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";
import type { Routes } from "@/core/navigation";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { CloudGroup, ItemRecord, StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import type { FilterChoices, FilterSet, ServiceMethods, SortOption } from "./filter/filterSet";
import type { MenuOrigin } from "./shared/product/MenuOrigin";

/**
 * The keys must match those of the route table below. A bare undefined means a screen takes no
 * parameters, and a union with undefined means they may be left out, so such a screen has to cope
 * with both.
 */
interface StoreParams {
  GlobalSearchScreen: { searchText?: string; searchType?: string } | undefined;
  GetStartStoreListingScreen: undefined;
  GetStartStoreListingByServiceScreen: { service: ServiceMenuItem; title?: string };
  GetStartStoreDetailScreen: { store: StoreRecord; serviceId: Id };
  EMenuScreen: { serviceId: Id; storeId: Id };
  StoreHomeScreen: {
    serviceId: Id;
    serviceSlug?: string | null;
    baseUrl?: string | null;
    isFood?: boolean;
  };
  /**
   * The intersection adds the service's delivery settings to the search's own fields, so a caller
   * can spread one object into the parameters.
   */
  StoreSearchScreen: ServiceMethods & {
    serviceId: Id;
    isSearchStoreForFavorite?: boolean;
    searchType?: string;
    searchValue?: string;
  };
  StoreFilterResultScreen: FilterSet & { title?: string };
  StoreFavoriteListScreen:
    | { serviceId?: Id; deliveryMethod?: DeliveryMethod; title?: string }
    | undefined;
  StoreInfoScreen: { store: StoreRecord; title?: string };
  SpotlightListByIDScreen: {
    serviceId?: Id | null;
    spotlight: { id: Id };
    title?: string;
    image?: string | null;
    deliveryMethod?: DeliveryMethod;
  };
  StoreListByBranchIDScreen: {
    serviceId: Id;
    branch_id: Id;
    title?: string;
    deliveryMethod?: DeliveryMethod;
  };
  StoreFilterModalScreen: ServiceMethods & {
    serviceId: Id;
    sortOptions?: SortOption[];
    initialData?: FilterChoices;
  };
  StoreSelectServiceModalScreen: { item: StoreRecord };
  /**
   * Nothing here is required, because callers know different things: some hold a whole store
   * record, others just an id. The type can't enforce that one of them is given, so the screen has
   * to settle which it received.
   */
  StoreItemListingScreen: {
    /** Without it, the store's own. Some links spell it in the second way, and the store's id too. */
    serviceId?: Id;
    service_id?: Id;
    /** Only its id is known to those who give `storeId` instead. */
    store?: StoreRecord;
    storeId?: Id;
    store_id?: Id;
    cloud?: CloudGroup;
    deliveryMethod?: DeliveryMethod;
    /** Opens over the menu. */
    item?: ItemRecord;
    /** To begin with. */
    category?: { id?: Id };
    /**
     * Items handed over together with their heading, so the records travel in the parameters
     * themselves.
     */
    promotions?: { items: ItemRecord[]; title?: string };
    returnHomeScreen?: boolean;
    /** The list that led here shows the same heart. */
    onFavoriteChange?(isFavorite: boolean): void;
    /**
     * These three types are looked up in MenuOrigin, so a change there carries over here without a
     * second edit.
     */
    analyticBanner?: MenuOrigin["analyticBanner"];
    analyticSpotlight?: MenuOrigin["analyticSpotlight"];
    originOrderId?: MenuOrigin["originOrderId"];
  };
  StoreItemListingSearchScreen: MenuOrigin;
  /**
   * The item, store and service are required. A variantId points at a cart line to edit; without
   * it the item is added as new.
   */
  ProductDetailModalScreen: {
    item: ItemRecord;
    store: StoreRecord;
    serviceId: Id;
    cloud?: CloudGroup;
    deliveryMethod?: DeliveryMethod;
    /** The cart's line that is changed, with its note. */
    variantId?: string;
    specialInstruction?: string;
  };
}

/**
 * Interface merging puts these screens into React Navigation's own parameter list, so its hooks
 * and navigate calls check names and parameters without a type argument. Removing it would loosen
 * those checks wherever no explicit type is given.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends StoreParams {}
  }
}

/**
 * The width follows the window, also after a rotation: a window of 405 gives 405 / 1.35 = 300,
 * which leaves room beside the centred title for header buttons.
 */
function StoreName({ title }: { title?: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ width: width / 1.35 }}>
      <HeaderText textAlign="center">{title}</HeaderText>
    </View>
  );
}

export const routes: Routes<StoreParams> = {
  GlobalSearchScreen: { screen: () => import("./search/GlobalSearchScreen"), isWide: true },
  GetStartStoreListingScreen: {
    screen: () => import("./guest/GetStartStoreListingScreen"),
    groups: ["guest"],
  },
  GetStartStoreListingByServiceScreen: {
    screen: () => import("./guest/GetStartStoreListingByServiceScreen"),
    groups: ["guest"],
    // An empty string keeps the header blank. With an undefined title React Navigation would show
    // the route's name instead.
    options: ({ route }) => ({ title: route.params?.title ?? "" }),
  },
  GetStartStoreDetailScreen: {
    screen: () => import("./guest/GetStartStoreDetailScreen"),
    groups: ["guest"],
    options: {
      headerTransparent: true,
      // The header is transparent here, so the back button is drawn over the screen's own content.
      headerLeft: () => <CircularBack />,
    },
  },
  EMenuScreen: {
    screen: () => import("./info/EMenuScreen"),
    groups: ["guest", "signedIn"],
    options: { headerShown: false },
  },
  StoreHomeScreen: {
    screen: () => import("./home/StoreHomeScreen"),
    mayRepeat: true,
    isWide: true,
    options: { headerShown: false },
  },
  StoreSearchScreen: {
    screen: () => import("./search/StoreSearchScreen"),
    mayRepeat: true,
    options: { headerShown: false },
  },
  StoreFilterResultScreen: {
    screen: () => import("./filter/StoreFilterResultScreen"),
    mayRepeat: true,
    options: ({ route }) => ({ headerShown: false, title: route.params?.title ?? "" }),
  },
  StoreFavoriteListScreen: {
    screen: () => import("./favorites/StoreFavoriteListScreen"),
    mayRepeat: true,
    // The caller's title wins, and the fixed text covers opening the screen without parameters.
    options: ({ route }) => ({ title: route.params?.title ?? "Favorite Stores" }),
  },
  StoreInfoScreen: {
    screen: () => import("./info/StoreInfoScreen"),
    mayRepeat: true,
    // Rendered as a component of its own, since StoreName calls a hook. All parameters are spread
    // in, but it reads just the title.
    options: ({ route }) => ({ headerTitle: () => <StoreName {...route.params} /> }),
  },
  SpotlightListByIDScreen: {
    screen: () => import("./spotlight/SpotlightListByIDScreen"),
    mayRepeat: true,
    options: { headerTransparent: true },
  },
  StoreListByBranchIDScreen: {
    screen: () => import("./lists/StoreListByBranchIDScreen"),
    mayRepeat: true,
    options: ({ route }) => ({ title: route.params?.title }),
  },
  StoreFilterModalScreen: {
    screen: () => import("./filter/StoreFilterModalScreen"),
    mayRepeat: true,
    groups: ["modal"],
  },
  StoreSelectServiceModalScreen: {
    screen: () => import("./service/StoreSelectServiceModalScreen"),
    isWide: true,
    groups: ["modal"],
  },
  StoreItemListingScreen: {
    screen: () => import("./menu/StoreItemListingScreen"),
    mayRepeat: true,
    options: { headerShown: false },
  },
  StoreItemListingSearchScreen: {
    screen: () => import("./menu/StoreItemListingSearchScreen"),
    mayRepeat: true,
    options: { headerShown: false },
  },
  ProductDetailModalScreen: {
    screen: () => import("./product/ProductDetailModalScreen"),
    mayRepeat: true,
    isWide: true,
    groups: ["modal"],
    // Chosen per item: one marked is_showcase covers the whole screen, and any other, or a missing
    // item, opens as an ordinary modal.
    options: ({ route }) => ({
      presentation: route.params?.item?.is_showcase ? "fullScreenModal" : "modal",
    }),
  },
};
