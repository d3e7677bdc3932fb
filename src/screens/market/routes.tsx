/*
 * Declares the market's screens: the params they take, how their code is loaded and what their
 * headers show. MarketParams serves twice, as the type of the routes table and, merged into React
 * Navigation's global list, as the type for navigating to these screens. A screen is given as a
 * function around import(), so its module is loaded when that function is called.
 */
import { HeaderText } from "@/components/text/HeaderText";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import type { MarketPost } from "./parts/MarketPost";

interface MarketParams {
  /** With both of them it opens an ad. */
  MarketHomeScreen: { ads_id?: Id; category_id?: Id } | undefined;
  MarketNotication: undefined;
  /** The ad to change; without one it makes a new one. */
  CreateProductScreen: MarketPost | undefined;
  OwnerAdsScreen: { data: Seller };
  MyproductScreen: { from?: string } | undefined;
  SearchScreen: { search: string };
  AdsDetail: { id: Id; category_id?: Id | null };
  ListAds: { categoryId?: string; sort?: string } | undefined;
  BookMarkList: undefined;
}

/**
 * Travels whole in the params, so whoever opens the seller's page must already have at least the
 * id and the name.
 */
interface Seller {
  owner_id: Id;
  owner_avatar?: string | null;
  name: string;
  location?: string | null;
}

/**
 * Merges with the library's own declaration, so navigation hooks without a type argument know
 * these names and check their params.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends MarketParams {}
  }
}

/** Three buttons stand behind it at most. */
const greyTitle = (code: TranslationKey) => (
  <HeaderText buttons={3} code={code} color={BaseTheme.colors.grey} textTransform="uppercase" />
);

export const routes: Routes<MarketParams> = {
  MarketHomeScreen: {
    screen: () => import("./home/MarketHomeScreen"),
    options: {
      headerTitle: () => <HeaderText buttons={3} code="Buy&Sell" textTransform="uppercase" />,
    },
  },
  MarketNotication: {
    screen: () => import("./home/MarketNotication"),
    options: { headerTitle: () => greyTitle("notification") },
  },
  CreateProductScreen: {
    screen: () => import("./editor/CreateProductScreen"),
    // A function, because the title depends on the params: with an ad it reads "Edit Ads", without
    // one "create_an_ad".
    options: ({ route }) => ({
      headerTitle: () => greyTitle(route.params ? "Edit Ads" : "create_an_ad"),
    }),
  },
  OwnerAdsScreen: {
    screen: () => import("./lists/OwnerAds"),
    options: { headerTitle: () => null },
  },
  MyproductScreen: {
    screen: () => import("./lists/MyproductScreen"),
    options: { headerTitle: () => greyTitle("My Ads") },
  },
  SearchScreen: {
    screen: () => import("./lists/SearchScreen"),
    // An empty search counts as none and gets the "searching" title. The person's words are passed
    // as children, not as a code, because they aren't a translation key.
    options: ({ route }) => ({
      headerTitle: () =>
        route.params?.search ? (
          <HeaderText buttons={3} color={BaseTheme.colors.grey}>
            {route.params.search}
          </HeaderText>
        ) : (
          greyTitle("searching")
        ),
    }),
  },
  AdsDetail: { screen: () => import("./detail/AdsDetail"), options: { headerShown: false } },
  ListAds: {
    screen: () => import("./lists/ListAds"),
    options: { headerTitle: () => greyTitle("All Ads") },
  },
  BookMarkList: {
    screen: () => import("./lists/BookMarkList"),
    options: { headerTitle: () => greyTitle("favorites") },
  },
};
