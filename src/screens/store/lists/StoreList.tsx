/*
 * Feeds a paged query of stores into PagedList and draws each as a card. After certain rows the
 * card is followed by banners: slotAfter turns the row's index into a place number, and
 * bannerGroup picks what that place shows. Without a bannerConfig the list has cards only.
 */
import type { ReactElement, Ref } from "react";
import { Image, View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList, type PagedListHandle } from "@/components/lists/PagedList";
import { Images } from "@/components/pictures/Images";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { StoreRecord } from "@/core/store/records";

import { StoreCardSkeleton, StoreListItemWithCover } from "../shared/card/StoreListItemWithCover";
import type { Favorites } from "../shared/favorites/useFavorites";
import { bannerGroup } from "./bannerGroup";
import { ListingBanners } from "./ListingBanners";

interface BannerConfig {
  bannerList: Banner[];
  /** How many stores stand between two places for banners. */
  interval: number;
  /** How many banners share a place. */
  per_row?: number | null;
}

interface Props {
  ref?: Ref<PagedListHandle>;
  list: PagedQuery<StoreRecord>;
  favorites: Favorites;
  bannerConfig?: BannerConfig;
  header?: ReactElement;
  /**
   * Takes the place of noStores when given.
   */
  empty?: ReactElement;
  onPress(store: StoreRecord): void;
  onBannerPress?(banner: Banner): void;
}

export const noStores = (
  <EmptyState
    picture={<Image source={Images.STORE_NOT_FOUND} style={{ width: 200, height: 200 }} />}
    text="store_not_found"
  />
);

/** The number of the place for banners after a row, if there is one. */
function slotAfter(index: number, interval = 0) {
  // With an interval of 3, index 3 gives place 0, index 6 gives place 1, and the rows between give
  // undefined. Indexes start at 0, so the first banners stand below the fourth store. An interval
  // of 0 or none gives no places and keeps the modulo from dividing by zero.
  return interval > 0 && index > 0 && index % interval === 0 ? index / interval - 1 : undefined;
}

/** Stores as cards, with banners between them. */
export function StoreList({
  ref,
  list,
  favorites,
  bannerConfig,
  header,
  empty = noStores,
  onPress,
  onBannerPress = () => {},
}: Props) {
  return (
    <PagedList
      ref={ref}
      list={list}
      idOf={({ store_id }) => store_id}
      header={header}
      renderItem={({ item, index }) => {
        // Place 0 is valid, hence the comparison with undefined below instead of a plain truth
        // test. A null per_row is turned into undefined there because only undefined brings in
        // bannerGroup's default of 1.
        const slot = slotAfter(index, bannerConfig?.interval);
        return (
          <View className={index ? "border-t border-border" : undefined}>
            <StoreListItemWithCover data={item} favorites={favorites} onPress={onPress} />
            {bannerConfig && slot !== undefined && (
              <ListingBanners
                banners={bannerGroup(
                  bannerConfig.bannerList,
                  slot,
                  bannerConfig.per_row ?? undefined,
                )}
                onBannerPress={onBannerPress}
              />
            )}
          </View>
        );
      }}
      skeleton={<StoreCardSkeleton />}
      empty={empty}
      contentContainerStyle={{ paddingBottom: 40 }}
    />
  );
}
