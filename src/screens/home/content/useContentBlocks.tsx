/*
 * Assembles the home screen's blocks below the services as a record of named, ready elements.
 * Banner data comes in from the caller, while articles and videos are fetched here once the top
 * banners have come or failed. Blocks without content are dropped, and failures from all these
 * sources share one error line.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { HotDealList } from "@/components/banners/HotDealList";
import { LoadError } from "@/components/lists/LoadError";
import { TextI18n } from "@/components/text/TextI18n";
import { Analytics } from "@/core/analytics/Analytics";
import type { Article } from "@/core/api/HomeContentApi";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useMainStackNavigation } from "@/core/navigation";

import { BannerListBottom } from "../banners/BannerListBottom";
import { DonationBannerList } from "../banners/DonationBannerList";
import type { useHomeBanners } from "../banners/useHomeBanners";
import { ArticleList, useArticles } from "./ArticleList";
import { useVideos, VideoList } from "./VideoList";

interface Props {
  banners: ReturnType<typeof useHomeBanners>;
  hasLocation: boolean;
  /**
   * Keeps the trending block in its loading state when there is a location, even if the offers
   * have come.
   */
  isTrendingHeld: boolean;
  /**
   * Leaves out banners, articles, donations and videos; trending offers and the error line are not
   * affected.
   */
  isRestHeld: boolean;
  onPress(banner: Banner): unknown;
}

const title = (code: TranslationKey) => <TextI18n code={code} textTransform="uppercase" />;

/** What there is to discover below the services: a list's items, without those that have nothing to show. */
export function useContentBlocks({
  banners,
  hasLocation,
  isTrendingHeld,
  isRestHeld,
  onPress,
}: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { isTopSettled: enabled } = banners;
  const articles = useArticles(enabled);
  const videos = useVideos(enabled);
  // A failed refetch does not count while older data is still there to show. The banners' failures
  // come first, so theirs is the error displayed when several fail, but a retry runs them all.
  const failures = [
    ...banners.failures,
    ...[articles, videos].flatMap(({ data, error, refetch }) =>
      error && !data ? { error, retry: refetch } : [],
    ),
  ];

  const onArticlePress = (article: Article) => {
    // Hides the outer title function here; this one is the article's own, and the route gets an
    // empty text if it is missing.
    const { title } = article;
    navigation.navigate("ArticleDetailScreen", { article, title: title ?? "" });
    Analytics.logArticleClick({ title });
  };

  const trendingTitle = title("trending_now");
  // Without a location no trending offers are awaited, so no loading row stands there for good.
  const isTrendingAwaited = hasLocation && (isTrendingHeld || banners.isTrendingLoading);
  // The order of the keys is the order of the blocks. "awaited" and "trending" exclude each other,
  // so the loading row gives way to the offers.
  const blocks: Record<string, ReactElement | false | undefined> = {
    awaited: isTrendingAwaited && <HotDealList loading title={trendingTitle} onPress={onPress} />,
    trending: !isTrendingAwaited && banners.trending.length > 0 && (
      <HotDealList
        data={banners.trending}
        numberOfRows={2}
        title={trendingTitle}
        onPress={onPress}
        onEndReached={banners.loadMoreTrending}
      />
    ),
    banners: !isRestHeld && hasLocation && !!banners.bottom?.length && (
      <BannerListBottom data={banners.bottom} header={gap} onPress={onPress} />
    ),
    articles: !isRestHeld && !!articles.data?.length && (
      <ArticleList
        articles={articles.data}
        title={title("what_is_new")}
        header={gap}
        onPress={onArticlePress}
      />
    ),
    donations: !isRestHeld && !!banners.donations?.length && (
      <DonationBannerList data={banners.donations} onPress={onPress} />
    ),
    videos: !isRestHeld && !!videos.data?.length && (
      <VideoList videos={videos.data} title={title("videos")} header={gap} />
    ),
    // One error line for all failed blocks.
    failure: failures[0] && (
      <LoadError
        isInline
        error={failures[0].error}
        onRetry={() => failures.forEach(({ retry }) => void retry())}
      />
    ),
  };
  // False and undefined entries are dropped, the others get space above; names and order are kept.
  return Object.fromEntries(
    Object.entries(blocks).flatMap(([name, block]) => (block ? [[name, spaced(block)]] : [])),
  );
}

/**
 * Declared below the hook, which is fine because it is read when the hook runs, after the module
 * has loaded.
 */
const gap = <View className="h-2.5" />;
const spaced = (block: ReactElement) => <View className="pt-6">{block}</View>;
