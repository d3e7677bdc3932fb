import { HeaderTitle } from "@/components/HeaderTitle";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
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
  <TextProximaSoft
    role="heading"
    color={BaseTheme.colors.grey}
    fontSize={16}
    fontWeight="600"
    textTransform="uppercase"
  >
    <TextI18n code={code} />
  </TextProximaSoft>
);

export const routes: Routes<MarketParams> = {
  MarketHomeScreen: {
    options: {
      headerTitle: () => (
        <TextProximaSoft role="heading" fontSize={16} fontWeight="600" textTransform="uppercase">
          <TextI18n code="Buy&Sell" />
        </TextProximaSoft>
      ),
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
