import { View } from "react-native";

import { TextI18n } from "@/components/TextI18n";
import { Analytics } from "@/core/analytics/Analytics";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useMainStackNavigation } from "@/core/navigation";

import { BannerListBottom } from "./banners/BannerListBottom";
import { DonationBannerList } from "./banners/DonationBannerList";
import type { useHomeBanners } from "./banners/useHomeBanners";
import { ArticleList } from "./content/ArticleList";
import type { Banner } from "./shared/Banner";
import type { Article } from "./shared/HomeContentApi";
import { HotDealList } from "./shared/HotDealList";
import { VideoList } from "./videos/VideoList";

interface Props {
  banners: ReturnType<typeof useHomeBanners>;
  hasLocation: boolean;
  onPress(banner: Banner): void;
}

const title = (code: TranslationKey) => <TextI18n code={code} textTransform="uppercase" />;

/** What there is to discover below the services. */
export function ContentBlocks({ banners, hasLocation, onPress }: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();

  const onArticlePress = (article: Article) => {
    const { title } = article;
    navigation.navigate("ArticleDetailScreen", { article, title: title ?? "" });
    Analytics.logArticleClick({ title });
  };

  return (
    <View className="gap-6 pt-2.5">
      <HotDealList
        data={banners.trending}
        numberOfRows={2}
        title={title("trending_now")}
        loading={banners.isLoading && !banners.trending.length}
        onPress={onPress}
        onEndReached={banners.loadMoreTrending}
      />
      {hasLocation && <BannerListBottom data={banners.bottom} header={gap} onPress={onPress} />}
      {banners.isBottomFetched && (
        <>
          <ArticleList
            title={title("what_is_new")}
            header={gap}
            enabled={banners.hasTop}
            onPress={onArticlePress}
          />
          <DonationBannerList data={banners.donations} onPress={onPress} />
          <VideoList title={title("videos")} header={gap} enabled={banners.hasTop} />
        </>
      )}
    </View>
  );
}

const gap = <View className="h-2.5" />;
