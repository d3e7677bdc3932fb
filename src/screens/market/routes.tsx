import { HeaderText } from "@/components/HeaderText";
import { HeaderTitle } from "@/components/HeaderTitle";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { Routes } from "@/core/navigation";

interface MarketParams {
  MarketHomeScreen: undefined;
  MarketNotication: undefined;
  CreateProductScreen: undefined;
  OwnerAdsScreen: undefined;
  MyproductScreen: undefined;
  SearchScreen: undefined;
  AdsDetail: undefined;
  ListAds: undefined;
  BookMarkList: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MarketParams {}
  }
}

const greyTitle = (code: TranslationKey) => (
  <HeaderText code={code} color={BaseTheme.colors.grey} textTransform="uppercase" />
);

export const routes: Routes<MarketParams> = {
  MarketHomeScreen: {
    options: {
      headerTitle: () => <HeaderText code="Buy&Sell" textTransform="uppercase" />,
    },
  },
  MarketNotication: { options: { headerTitle: () => greyTitle("notification") } },
  CreateProductScreen: { options: { headerTitle: () => greyTitle("create_an_ad") } },
  OwnerAdsScreen: { options: { headerShown: false } },
  MyproductScreen: {},
  SearchScreen: { options: { headerTitle: () => HeaderTitle("searching", BaseTheme.colors.grey) } },
  AdsDetail: { options: { headerShown: false } },
  ListAds: { options: { headerTitle: () => greyTitle("All Ads") } },
  BookMarkList: { options: { headerTitle: () => greyTitle("favorites") } },
};
