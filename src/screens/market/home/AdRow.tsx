/*
 * Draws a titled row of ads that scrolls sideways and loads further pages as its end comes near.
 * The paged list comes from the caller, and so does the drawing of an ad; this chooses between
 * placeholder, error and ads.
 */
import { FlashList } from "@shopify/flash-list";
import type { ReactElement } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { Skeleton } from "@/components/lists/Skeleton";
import { BlockTitle } from "@/components/text/BlockTitle";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

import type { MarketPost } from "../parts/MarketPost";

interface Props {
  title: TranslationKey;
  list: PagedQuery<MarketPost>;
  renderAd(ad: MarketPost): ReactElement;
  /** An ad's height, which is kept free while they load. */
  height: number;
}

/** Ads side by side, which go on as long as there are pages. */
export function AdRow({ title, list, renderAd, height }: Props) {
  const { entries, error, moreError, isLoading, isLoadingMore, loadMore, refresh } = list;
  // The row disappears, title included, only when loading has ended without an error and without
  // ads.
  if (!isLoading && !error && !entries.length) return null;
  // An error takes the place of the ads only if there are none to show. After a page has failed,
  // reaching the end no longer loads, so scrolling doesn't repeat the request; the retry below the
  // row does.
  return (
    <View className="gap-1">
      <BlockTitle title={title} />
      {isLoading ? (
        <Skeleton className="mx-3 rounded-xl" style={{ height }} />
      ) : error && !entries.length ? (
        <LoadError isInline error={error} onRetry={() => void refresh()} />
      ) : (
        <FlashList
          horizontal
          data={entries}
          keyExtractor={(ad) => String(ad.id)}
          renderItem={({ item }) => <View className="pl-3">{renderAd(item)}</View>}
          showsHorizontalScrollIndicator={false}
          onEndReached={moreError ? undefined : loadMore}
          onEndReachedThreshold={0.5}
          ListFooterComponent={isLoadingMore ? <Spinner className="h-full w-16" /> : null}
        />
      )}
      {moreError && <LoadError isInline error={moreError} onRetry={loadMore} />}
    </View>
  );
}
