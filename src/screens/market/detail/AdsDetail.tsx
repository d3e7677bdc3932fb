/*
 * Loads one ad by the id in the route and shows its gallery, summary, description and seller,
 * followed by comments and similar ads. The route parameters are the source of truth: choosing a
 * similar ad replaces them, which changes the query key and so loads the other ad without a new
 * screen. Comments and similar ads are mounted from the start and have boundaries of their own, so
 * an error thrown in one leaves the rest standing. The back and share buttons lie over the
 * scrolling page.
 */
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { FormPage } from "@/components/layout/FormPage";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Skeleton } from "@/components/lists/Skeleton";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import { slugs } from "@/core/serviceMenu/services";
import type { Id } from "@/core/utils/sameId";
import { shareLink } from "@/screens/store/shared/shareStore";

import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";
import { AdComments } from "./AdComments";
import { AdGallery } from "./AdGallery";
import { AdSummary } from "./AdSummary";
import { SellerBlock } from "./SellerBlock";
import { SimilarAds } from "./SimilarAds";

const adQuery = (id: Id) =>
  queryOptions({
    queryKey: marketKeys.detail(id),
    // React Query aborts this signal when the query is abandoned, for example when another ad is
    // chosen before the answer is in.
    queryFn: ({ signal }) => MarketApi.adsDetail(id, signal),
  });

/** One ad. A similar one that is chosen takes its place on the same screen. */
export default function AdsDetail({ navigation, route }: ScreenProps<"AdsDetail">) {
  const { id, category_id } = route.params;
  const { top } = useSafeAreaInsets();
  // Needed after a reaction: invalidateQueries returns a promise that settles when the active ad
  // query has been fetched again, and ReactionControl awaits it.
  const cache = useQueryClient();
  const page = useRef<ScrollView>(null);
  const delay = useDelay();
  const query = useQuery(adQuery(id));
  // Undefined until there is an answer, whereas null is an answer without an ad. Null brings the
  // empty state and removes the comments, but the similar ads stay.
  const ad = query.data;

  const showOther = async (other: MarketPost) => {
    // Both values change together, because the similar ads are looked up by the category as well
    // as the id.
    navigation.setParams({ id: other.id, category_id: other.category_id });
    // The wait is a fixed half second from the change of parameters and does not depend on the
    // answer, so the scroll may begin while the skeleton is still there.
    await delay(500);
    // The ref is null once the page has unmounted, which can happen during the wait.
    page.current?.scrollTo({ y: 0, animated: true });
  };
  // Does nothing before the ad is loaded, when the button is disabled too. Both values are encoded
  // so that a character such as & cannot split the query, and a missing category leaves its value
  // empty.
  const shareAd = () =>
    ad &&
    void shareLink(
      ad.title,
      "Checkout what they have!",
      `/${slugs.market}?ads_id=${encodeURIComponent(ad.id)}&category_id=${encodeURIComponent(ad.category_id ?? "")}`,
    );

  // The gallery and the summary are keyed by the ad's id, so another ad mounts them anew: the
  // gallery starts at its first page rather than at the third one of the ad before. The minimum
  // height keeps the first block clear of the overlaid buttons; an inset of 44 gives 100. Their
  // row lets touches between the two buttons through to the page.
  return (
    <View className="flex-1 bg-background">
      <FormPage
        ref={page}
        showsVerticalScrollIndicator={false}
        contentContainerClassName="gap-5 pb-10"
      >
        <View style={{ minHeight: top + 56 }}>
          <QueryView query={query} skeleton={<AdSkeleton />}>
            {(shown) =>
              shown ? (
                <View className="gap-5">
                  <AdGallery key={shown.id} galleries={shown.galleries ?? []} />
                  <AdSummary
                    key={`summary-${shown.id}`}
                    ad={shown}
                    onReacted={() => cache.invalidateQueries({ queryKey: marketKeys.detail(id) })}
                  />
                  {!!shown.description && (
                    <View className="gap-1.5 px-4">
                      <TextProximaSoft
                        role="heading"
                        fontSize={17}
                        className="font-bold"
                        code="Description"
                      />
                      <Paragraph>{shown.description}</Paragraph>
                    </View>
                  )}
                  <SellerBlock ad={shown} />
                </View>
              ) : (
                <EmptyState text="msg_ads_not_avalible" className="pt-24" />
              )
            }
          </QueryView>
        </View>
        {/* Loaded meanwhile, and hidden until the ad shows, which would push them down. */}
        <View className={query.isPending ? "hidden" : "gap-5"}>
          {ad !== null && (
            <BlockBoundary>
              <AdComments adId={ad?.id ?? id} count={ad && (ad.total_comment ?? 0)} />
            </BlockBoundary>
          )}
          <BlockBoundary>
            <SimilarAds
              adId={id}
              categoryId={category_id}
              onPress={(other) => void showOther(other)}
            />
          </BlockBoundary>
        </View>
      </FormPage>
      <View
        className="absolute inset-x-2 flex-row justify-between"
        pointerEvents="box-none"
        style={{ top: top + 4 }}
      >
        <IconButton
          set="Ionicons"
          icon="chevron-back"
          label="back"
          look="overlay"
          onPress={navigation.goBack}
        />
        <IconButton
          set="Ionicons"
          icon="share-outline"
          label="share"
          look="overlay"
          disabled={!ad}
          onPress={shareAd}
        />
      </View>
    </View>
  );
}

/**
 * The first block is as high as the gallery's fixed 250, so the two must be changed together or
 * the page jumps when the ad arrives.
 */
const AdSkeleton = () => (
  <View className="gap-4">
    <Skeleton className="h-[250px] rounded-none" />
    <Skeleton className="mx-4 h-6 w-3/5" />
    <Skeleton className="mx-4 h-4 w-2/5" />
  </View>
);
