/*
 * Shows what belongs to one spotlight as a paged list, under a cover image that scrolls away
 * beneath the header. The route's params name the spotlight, and the delivery address gives the
 * coordinates for both the list query and the banners. The scroll offset goes into a shared value
 * that the cover and the fading header both read, while the cover's height comes back through its
 * load callback. A press on a row works out a service and hands over to the store-tap hook, whose
 * dialogs are rendered beside the list. Without coordinates a place chooser takes the whole
 * screen.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";
import { pointOf } from "@/core/utils/LocationUtils";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";

import { ProductSearchItem } from "../lists/ProductSearchItem";
import { StoreCardSkeleton, StoreListItemWithCover } from "../shared/card/StoreListItemWithCover";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreTap } from "../shared/open/useStoreTap";
import { SpotlightBanners } from "./SpotlightBanners";
import { SpotlightCover } from "./SpotlightCover";
import { useFadingHeader } from "./useFadingHeader";
import { useSpotlightByIdApi } from "./useSpotlightByIdApi";

/** Stores, or items, that belong together. */
export default function SpotlightListByIDScreen({
  route: { params },
}: ScreenProps<"SpotlightListByIDScreen">) {
  const { spotlight, deliveryMethod } = params;
  // The hooks take an optional id but not null, so a null param becomes undefined here.
  const serviceId = params.serviceId ?? undefined;
  // `||` replaces an empty title too, not just an absent one.
  const title = params.title || "In The Spotlight";
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  const location = pointOf(useDeliveryAddressOnFocus());
  // Without a location the spread adds nothing, and the query gets undefined for both coordinates.
  const list = useSpotlightByIdApi({
    spotlightId: spotlight.id,
    serviceId,
    ...location,
    deliveryMethod,
  });
  const favorites = useFavorites(deliveryMethod, list.first);
  const { openStore, open, dialogs } = useStoreTap({
    deliveryMethod,
    favorites,
    analyticSpotlight: spotlight,
  });

  const scrollY = useSharedValue(0);
  // It stays 1 until the cover reports its height, and for good where there is no cover. With a
  // top inset of 44 the fade then runs from -93 to 1, so at offset 0 the header is already about
  // 99% opaque.
  const [coverHeight, setCoverHeight] = useState(1);
  useFadingHeader({ title, scrollY, coverHeight });

  // While the first page loads there is no cover at all, since the image from the params could
  // otherwise show first and then be swapped for the page's own.
  const cover = list.isLoading ? undefined : list.first?.spotlight_image || params.image;
  // The first page tells for all.
  const isItem = (_row: StoreRecord | ItemRecord): _row is ItemRecord =>
    list.first?.type === "food_item";

  // The store's own spotlight service wins over the screen's, and the last resort is a service
  // that leaves no choice: services [5] give 5, but [5, 8] give undefined and leave the question
  // to `openStore`. A store without services falls back to its `service_id`.
  function pressStore(store: StoreRecord) {
    const [first, second] = store.services ?? [];
    const only = second ? undefined : (first?.id ?? store.service_id);
    openStore(store, store.spotlight_service_id ?? serviceId ?? only);
  }
  // Here the screen's service comes first, then the item's own, and at the end simply the first
  // service of the store, even where it has several.
  function pressItem(item: ItemRecord) {
    const { store } = item;
    const service =
      serviceId ?? item.service_id ?? store?.spotlight_service_id ?? store?.services?.[0]?.id;
    // An item without a store, or without any service to open it in, ignores the press.
    if (store && service) open(store, service, { item });
  }

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!location)
    return (
      <View className="flex-1 justify-center bg-background">
        <ChoosePlace title="unable_find_store" />
      </View>
    );
  // A `price` field decides which id names a row, as in the query hook, while the first page's
  // type decides how the row is drawn. Without a cover, a spacer of the top inset plus 50 holds
  // the title below the header.
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={(row) => ("price" in row ? row.id : row.store_id)}
        hasCover
        header={
          <>
            {cover ? (
              <SpotlightCover
                image={cover}
                width={width}
                imageHeight={coverHeight}
                scrollY={scrollY}
                onLoad={setCoverHeight}
              />
            ) : (
              <View style={{ height: top + 50 }} />
            )}
            <TextProximaSoft
              role="heading"
              fontSize={20}
              className="mx-auto w-full max-w-2xl px-5 pt-[30px] pb-5 font-bold"
            >
              {title}
            </TextProximaSoft>
            <SpotlightBanners spotlightId={spotlight.id} location={location} width={width} />
          </>
        }
        renderItem={({ item: row, index }) => (
          <View className={index ? "border-t border-border" : undefined}>
            {isItem(row) ? (
              <ProductSearchItem data={row} onPress={() => pressItem(row)} />
            ) : (
              <StoreListItemWithCover data={row} favorites={favorites} onPress={pressStore} />
            )}
          </View>
        )}
        skeleton={<StoreCardSkeleton />}
        empty={<EmptyState text="not_available" />}
        onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
        contentContainerStyle={{ paddingBottom: 30 }}
      />
      {dialogs}
    </View>
  );
}
