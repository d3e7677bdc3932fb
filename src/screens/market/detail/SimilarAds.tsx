/*
 * Shows a sideways-scrolling row of ads from one category. The query is keyed by the category, and
 * the same key is used to reload the row through the callback given to the hearts. The first five
 * results are taken and the ad on show is dropped from them, so four cards remain when it was
 * among the five. The link to the full list appears only when more than five came back.
 */
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { QueryView } from "@/components/lists/QueryView";
import { BlockTitle } from "@/components/text/BlockTitle";
import { useMainStackNavigation } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { type Id, sameId } from "@/core/utils/sameId";

import { GridCard } from "../cards/GridCard";
import { useAdHearts } from "../cards/useAdHearts";
import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";

interface Props {
  /** The ad that shows, which isn't repeated. */
  adId: Id;
  categoryId?: Id | null;
  onPress(ad: MarketPost): void;
}

/**
 * Kept as one object so that the fetch and the later invalidation cannot drift apart in their
 * keys.
 */
const similarQuery = (categoryId: Id | null | undefined) =>
  queryOptions({
    queryKey: marketKeys.similar(categoryId),
    // The 0 only satisfies the type: `enabled` keeps the query from running by itself without a
    // category.
    queryFn: ({ signal }) => MarketApi.getAdsList({ category_id: categoryId ?? 0 }, signal),
    enabled: !!categoryId,
  });

/** Some ads of the same category. */
export function SimilarAds({ adId, categoryId, onPress }: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cache = useQueryClient();
  // 0 stands for nobody signed in.
  const ownerId = useUserInfo()?.id ?? 0;
  // More than two cards fit across: a width of 360 gives 150 each, so two take 300 and the rest
  // leaves room for the gaps and the edge of a third.
  const width = useContentWidth() / 2.4;
  const similar = similarQuery(categoryId);
  const query = useQuery(similar);
  const hearts = useAdHearts(query.data, () =>
    cache.invalidateQueries({ queryKey: similar.queryKey }),
  );
  // Must stay below the hooks, since React needs them to run in the same order on every render.
  if (!categoryId) return null;
  const showAll = () => {
    // A second press would open them twice.
    if (navigation.isFocused()) navigation.push("ListAds", { categoryId: String(categoryId) });
  };
  return (
    <QueryView query={query}>
      {({ data }) => (
        <View className="gap-1">
          <BlockTitle title="Similar Ads" onShowAllPress={data.length > 5 ? showAll : undefined} />
          <ScrollView horizontal showsHorizontalScrollIndicator={false}>
            <View className="flex-row gap-3 px-3">
              {data
                .slice(0, 5)
                .filter(({ id }) => !sameId(id, adId))
                .map((ad) => (
                  <GridCard
                    key={ad.id}
                    item={ad}
                    mywidth={width}
                    ownerId={ownerId}
                    hearts={hearts}
                    onPress={onPress}
                  />
                ))}
            </View>
          </ScrollView>
        </View>
      )}
    </QueryView>
  );
}
