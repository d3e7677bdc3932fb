import { useWindowDimensions, View } from "react-native";

import { HeaderBack } from "@/components/HeaderBack";
import { HeaderText } from "@/components/HeaderText";
import type { Routes } from "@/core/navigation";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { ServiceMenuItem } from "@/screens/home/shared/ServiceMenuItem";

interface StoreParams {
  GlobalSearchScreen: { searchText?: string; searchType?: string } | undefined;
  GetStartStoreListingScreen: undefined;
  GetStartStoreListingByServiceScreen: { service: ServiceMenuItem; title?: string };
  GetStartStoreDetailScreen: undefined;
  EMenuScreen: { serviceId: number | string; storeId: number | string };
  StoreHomeScreen: {
    serviceId: number | string;
    serviceSlug?: string | null;
    baseUrl?: string | null;
    isFood?: boolean;
  };
  StoreSearchScreen: { serviceId: number | string; searchType?: string; searchValue?: string };
  StoreFilterResultScreen: { title?: string };
  StoreFavoriteListScreen: { title?: string } | undefined;
  StoreInfoScreen: { title: string };
  SpotlightListByIDScreen: {
    serviceId: number | string;
    spotlight: { id: number | string };
    title?: string;
    image?: string | null;
  };
  StoreListByBranchIDScreen: { title: string };
  StoreFilterModalScreen: undefined;
  StoreSelectServiceModalScreen: undefined;
  StoreItemListingScreen: {
    serviceId: number | string;
    /** Only its id is known to those who give `storeId` instead. */
    store?: { store_id: number | string; company_name?: string };
    storeId?: number | string;
    deliveryMethod?: DeliveryMethod;
    item?: { id: number | string };
    category?: object;
    promotions?: { items: object[]; title: string };
    returnHomeScreen?: boolean;
    analyticBanner?: { id?: number | string };
    analyticSpotlight?: { id: number | string };
  };
  StoreItemListingSearchScreen: undefined;
  ProductDetailModalScreen: { item: { is_showcase?: boolean | number } };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StoreParams {}
  }
}

function StoreName({ title }: { title?: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ width: width / 1.35 }}>
      <HeaderText textAlign="center">{title}</HeaderText>
    </View>
  );
}

export const routes: Routes<StoreParams> = {
  GlobalSearchScreen: {},
  GetStartStoreListingScreen: { groups: ["guest"] },
  GetStartStoreListingByServiceScreen: {
    groups: ["guest"],
    options: ({ route }) => ({ title: route.params?.title ?? "" }),
  },
  GetStartStoreDetailScreen: {
    groups: ["guest"],
    options: {
      headerTransparent: true,
      headerLeft: () => <HeaderBack />,
    },
  },
  EMenuScreen: { groups: ["guest", "signedIn"], options: { headerShown: false } },
  StoreHomeScreen: { options: { headerShown: false } },
  StoreSearchScreen: { options: { headerShown: false } },
  StoreFilterResultScreen: {
    options: ({ route }) => ({ headerShown: false, title: route.params?.title ?? "" }),
  },
  StoreFavoriteListScreen: {
    options: ({ route }) => ({ title: route.params?.title ?? "Favorite Stores" }),
  },
  StoreInfoScreen: {
    options: ({ route }) => ({ headerTitle: () => <StoreName {...route.params} /> }),
  },
  SpotlightListByIDScreen: { options: { headerTransparent: true } },
  StoreListByBranchIDScreen: { options: ({ route }) => ({ title: route.params?.title }) },
  StoreFilterModalScreen: { groups: ["modal"] },
  StoreSelectServiceModalScreen: { groups: ["modal"] },
  StoreItemListingScreen: { options: { headerShown: false } },
  StoreItemListingSearchScreen: { options: { headerShown: false } },
  ProductDetailModalScreen: {
    groups: ["modal"],
    options: ({ route }) => ({
      presentation: route.params?.item?.is_showcase ? "fullScreenModal" : "modal",
    }),
  },
};
