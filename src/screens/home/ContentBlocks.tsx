/*
 * Stacks the blocks below the services: trending deals, banners that need a location, then
 * articles, donations and videos. Banner data comes in as a prop, while articles and videos are
 * queried here too, so that their failures can join those of the banners. The banner flags set the
 * pace: articles and videos may load once the top banners have settled, and their blocks appear
 * once the bottom ones have.
 */
import { View } from "react-native";

import { BlockBoundary } from "@/components/BlockBoundary";
import { LoadError } from "@/components/LoadError";
import { TextI18n } from "@/components/TextI18n";
import { Analytics } from "@/core/analytics/Analytics";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useMainStackNavigation } from "@/core/navigation";

import { BannerListBottom } from "./banners/BannerListBottom";
import { DonationBannerList } from "./banners/DonationBannerList";
import type { useHomeBanners } from "./banners/useHomeBanners";
import { ArticleList, useArticles } from "./content/ArticleList";
import type { Banner } from "./shared/Banner";
import type { Article } from "./shared/HomeContentApi";
import { HotDealList } from "./shared/HotDealList";
import { useVideos, VideoList } from "./videos/VideoList";

interface Props {
  banners: ReturnType<typeof useHomeBanners>;
  hasLocation: boolean;
  onPress(banner: Banner): void;
}

const title = (code: TranslationKey) => <TextI18n code={code} textTransform="uppercase" />;

/** What there is to discover below the services. */
export function ContentBlocks({ banners, hasLocation, onPress }: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // Takes the same flag as the list's `enabled` below. Here the query is read just for its error
  // and its retry.
  const articles = useArticles(banners.isTopSettled);
  const videos = useVideos(banners.isTopSettled);
  // An article or video query counts as failed only while it has no data, so a failed refresh of
  // content already on the screen adds no error. The line below shows the first error, and its
  // retry runs those of all entries.
  const failures = [
    ...banners.failures,
    ...[articles, videos].flatMap(({ data, error, refetch }) =>
      error && !data ? { error, retry: refetch } : [],
    ),
  ];

  const onArticlePress = (article: Article) => {
    // Hides the `title` helper above within this function. The screen's param has to be text, so a
    // missing title becomes empty there, while analytics gets it as it is.
    const { title } = article;
    navigation.navigate("ArticleDetailScreen", { article, title: title ?? "" });
    Analytics.logArticleClick({ title });
  };

  return (
    <View className="gap-6 pt-6">
      <BlockBoundary>
        <HotDealList
          data={banners.trending}
          numberOfRows={2}
          title={title("trending_now")}
          loading={banners.isTrendingLoading}
          onPress={onPress}
          onEndReached={banners.loadMoreTrending}
        />
      </BlockBoundary>
      {hasLocation && (
        <BlockBoundary>
          <BannerListBottom data={banners.bottom} header={gap} onPress={onPress} />
        </BlockBoundary>
      )}
      {banners.isBottomSettled && (
        <>
          <BlockBoundary>
            <ArticleList
              title={title("what_is_new")}
              header={gap}
              enabled={banners.isTopSettled}
              onPress={onArticlePress}
            />
          </BlockBoundary>
          <BlockBoundary>
            <DonationBannerList data={banners.donations} onPress={onPress} />
          </BlockBoundary>
          <BlockBoundary>
            <VideoList title={title("videos")} header={gap} enabled={banners.isTopSettled} />
          </BlockBoundary>
        </>
      )}
      {/* One line for all that is missing here. */}
      {failures[0] && (
        <LoadError
          isInline
          error={failures[0].error}
          onRetry={() => failures.forEach(({ retry }) => void retry())}
        />
      )}
    </View>
  );
}

/**
 * May stand below the component that uses it, because it is read on rendering, when the whole
 * module has already run.
 */
const gap = <View className="h-2.5" />;
