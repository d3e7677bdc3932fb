/*
 * Draws a store as a card: the cover, then the name and the figures, all in one button, with the
 * heart laid over its corner. The size comes from the width of the content, and the skeleton uses
 * the same measure, so its cover is as large as the one that replaces it. The card keeps no state;
 * favourites come from the list around it.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Skeleton } from "@/components/lists/Skeleton";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { StoreRecord } from "@/core/store/records";

import { FavoriteHeart } from "../favorites/FavoriteHeart";
import type { Favorites } from "../favorites/useFavorites";
import { StoreCover } from "./StoreCover";
import { StoreInfoFooter } from "./StoreInfoFooter";
import { countRibbons } from "./StoreRibbons";

interface Props {
  data: StoreRecord;
  /** Of the list that the card is in: see `useFavorites`. */
  favorites: Favorites;
  /** Without it the card can't be pressed, but its heart can. */
  onPress?(store: StoreRecord): void;
}

/**
 * Left free at both sides, and used as the margin above and below.
 */
const padding = 15;

/**
 * A content width of 375 leaves 375 - 2 * 15 = 345 for the cover, and 0.4 * 345 = 138 for its
 * height.
 */
const useCoverSize = () => {
  const width = useContentWidth() - 2 * padding;
  return { width, height: 0.4 * width };
};

/** A store in a list. */
export function StoreListItemWithCover({ data: store, favorites, onPress }: Props) {
  const size = useCoverSize();
  return (
    <View className="mx-auto" style={{ width: size.width, marginVertical: padding }}>
      <TouchableOpacity
        role={onPress && "button"}
        aria-label={store.company_name ?? undefined}
        disabled={!onPress}
        activeOpacity={0.5}
        className="gap-2.5"
        onPress={() => onPress?.(store)}
      >
        <StoreCover store={store} {...size}>
          {store.store_open && countRibbons(store) < 3 && <StoreLogo store={store} />}
        </StoreCover>
        <View className="gap-1">
          <TextProximaSoft fontSize={18} numberOfLines={1} className="font-medium">
            {store.company_name}
          </TextProximaSoft>
          <StoreInfoFooter store={store} />
        </View>
      </TouchableOpacity>
      {/* Beside the button, not in it: a press on the heart doesn't open the store. */}
      <FavoriteHeart store={store} favorites={favorites} className="absolute top-0 right-0" />
    </View>
  );
}

/**
 * The border of 2 on either side leaves 56 of the 60 for the image. The card shows the logo just
 * for open stores with fewer than three kinds of ribbons: on a cover 138 high, three ribbons of 25
 * with their gaps would reach up into it.
 */
const StoreLogo = ({ store }: { store: StoreRecord }) => (
  <View className="absolute top-2.5 left-2.5 size-[60px] overflow-hidden rounded-full border-2 border-white bg-white">
    <NetworkFastImage
      source={{ uri: store.image, width: 60 }}
      contentFit="cover"
      recyclingKey={String(store.store_id)}
      style={{ width: 56, height: 56 }}
    />
  </View>
);

/** Stands where a store will be. */
export function StoreCardSkeleton() {
  const size = useCoverSize();
  return (
    <View className="mx-auto gap-2.5" style={{ width: size.width, marginVertical: padding }}>
      <Skeleton className="rounded-xl" style={size} />
      <Skeleton className="h-5 w-3/5" />
      <Skeleton className="h-4 w-4/5" />
    </View>
  );
}
