/*
 * Builds the market's home: a search field that stays at the top, then categories, banners,
 * featured ads and recent ads, with MarketBar laid over the end. The ads and their hearts come
 * from useMarketHome, while the rules and the inbox are queried here and passed on to the header
 * buttons. Each block below the search sits in its own BlockBoundary. Route parameters that name
 * an ad open it as soon as the screen is there.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, View } from "react-native";

import { SearchField } from "@/components/fields/SearchField";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { BlockTitle } from "@/components/text/BlockTitle";
import type { ScreenProps } from "@/core/navigation";
import { findPage, PageName, pagesQuery } from "@/core/pages/pages";
import { useUserInfo } from "@/core/user/useUserInfo";

import { GridCard, heightOfText } from "../cards/GridCard";
import { inboxQuery } from "../parts/marketLists";
import type { MarketPost } from "../parts/MarketPost";
import { AdRow } from "./AdRow";
import { MarketBanners } from "./MarketBanners";
import { MarketBar } from "./MarketBar";
import { MarketCategories } from "./MarketCategories";
import { MarketHeaderButtons } from "./MarketHeaderButtons";
import { useMarketHome } from "./useMarketHome";

export default function MarketHomeScreen({ navigation, route }: ScreenProps<"MarketHomeScreen">) {
  const [search, setSearch] = useState("");
  // Falls back to 0 while there is no user, so the cards get a number either way.
  const ownerId = useUserInfo()?.id ?? 0;
  // Both card sizes derive from this. With 360, a featured card is 360 / 2.4 = 150 wide, so two
  // and a part of a third fit. A recent card is 360 / 2 - 15 = 165, and two of them leave 30 for
  // the gaps.
  const width = useContentWidth();
  const { recentAds, recentHearts, featured, featuredHearts } = useMarketHome();
  // Up to ten further tries, 3 seconds apart, on top of the shared query's settings. Until one
  // succeeds there are no terms, and their header button stays disabled.
  const { data: pages } = useQuery({ ...pagesQuery, retry: 10, retryDelay: 3000 });
  const { data: inbox } = useQuery({ ...inboxQuery, retry: 3, retryDelay: 3000 });

  const terms = findPage(pages, PageName.market);
  const unread = inbox?.unread;
  // The header lies outside this component's tree, so it has to be set again whenever terms or
  // unread change. Depending on the unread number rather than on the whole inbox avoids needless
  // updates.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => <MarketHeaderButtons terms={terms} unread={unread} />,
    });
  }, [navigation, terms, unread]);

  // Takes only the two fields that the detail screen needs, so it serves both the cards, which
  // pass a whole ad, and the route parameters.
  const openAd = ({ id, category_id }: Pick<MarketPost, "id" | "category_id">) =>
    navigation.navigate("AdsDetail", { id, category_id });
  const { ads_id, category_id } = route.params ?? {};
  // An effect event sees the current openAd without being a dependency of the effect below. Were
  // openAd listed there, being a new function on each render, every render would open the ad
  // again.
  const openNamed = useEffectEvent(() => {
    if (ads_id && category_id) openAd({ id: ads_id, category_id });
  });
  // Runs on mount and when either id changes. Both are needed; with one missing, nothing opens.
  useEffect(() => openNamed(), [ads_id, category_id]);

  // The bottom padding lets the last ads scroll clear of MarketBar, which covers the end of the
  // view. With an odd number of recent ads, an empty box as wide as a card fills the last row: 5
  // ads become 3 full rows, and the fifth keeps to the left column instead of moving to the
  // middle.
  return (
    <View className="flex-1 bg-background">
      <ScrollView
        stickyHeaderIndices={[0]}
        keyboardShouldPersistTaps="handled"
        contentContainerClassName="gap-5 pb-[100px]"
      >
        <View className="bg-background px-3 py-2">
          <SearchField
            value={search}
            onChangeText={setSearch}
            placeholder="e.g. iPhone 16"
            onSubmit={(text) => {
              // Submitting an empty field does nothing; SearchScreen doesn't fetch without a text
              // either.
              if (text) navigation.navigate("SearchScreen", { search: text });
            }}
          />
        </View>
        <BlockBoundary>
          <MarketCategories
            onPress={(id) => navigation.navigate("ListAds", { categoryId: String(id) })}
          />
        </BlockBoundary>
        <BlockBoundary>
          <MarketBanners />
        </BlockBoundary>
        <BlockBoundary>
          <AdRow
            title="featured_ads"
            list={featured}
            height={width / 2.4 + heightOfText}
            renderAd={(ad) => (
              <GridCard
                item={ad}
                mywidth={width / 2.4}
                ownerId={ownerId}
                hearts={featuredHearts}
                onPress={openAd}
              />
            )}
          />
        </BlockBoundary>
        <BlockBoundary>
          <View className="gap-2">
            <BlockTitle
              title="Recent Ads"
              onShowAllPress={() => navigation.navigate("ListAds", { sort: "-created" })}
            />
            <QueryView query={recentAds}>
              {({ data }) => (
                <View className="flex-row flex-wrap justify-evenly gap-y-3">
                  {data.length === 0 && <EmptyState text="msg_empty_ads" />}
                  {data.map((ad) => (
                    <GridCard
                      key={ad.id}
                      item={ad}
                      mywidth={width / 2 - 15}
                      ownerId={ownerId}
                      hearts={recentHearts}
                      onPress={openAd}
                    />
                  ))}
                  {data.length % 2 === 1 && <View style={{ width: width / 2 - 15 }} />}
                </View>
              )}
            </QueryView>
          </View>
        </BlockBoundary>
      </ScrollView>
      <MarketBar />
    </View>
  );
}
