/*
 * Draws one store's card with its cover, name and rating, plus tags for the opening time and
 * pickup fee. A neighbouring card is a button that brings it to the middle. The active card can't
 * be pressed itself and instead offers buttons for the store's details and for a search in its
 * items, once the row has come to rest.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Rating } from "@/components/pictures/Rating";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { CloudGroup } from "@/core/store/records";
import { isClosed } from "@/screens/checkout/shared/isClosed";

import { type CloudStore, serviceOf } from "../parts/cloudStores";

interface Props {
  cloud: CloudGroup;
  item: CloudStore;
  /**
   * Whether this is the card in the middle. It disables the press on the card and is one of the
   * two conditions for the icon buttons.
   */
  isActive: boolean;
  /** Hides its buttons while the row moves, so that they don't take presses meant for the row. */
  isMoving: boolean;
  /** Only its neighbours are pressed, to come to the middle. */
  onPress(): void;
}

/** One store of a Cloud, in the row above their menus. */
export function StoreSwiperItem({ cloud, item: store, isActive, isMoving, onPress }: Props) {
  const translate = useTranslate();
  const navigation = useNavigation();
  const width = useContentWidth();
  // At a content width of 390 the cover measures 312 by 109.2. The row is made 30 higher than that
  // in StoreSwiper, which leaves room for the line with name and rating, so the factor 0.28 has to
  // change in both places.
  const size = { width: 0.8 * width, height: 0.28 * width };
  // The search screen receives all three, so that it knows the service and the Cloud as well as
  // the store.
  const origin = { serviceId: serviceOf(store), store, cloud };
  // The icon buttons are siblings of the pressable card and not its children, because that card is
  // disabled just when they are shown. They are placed from the cover's height, at 109.2 - 46 =
  // 63.2 for a width of 390, and so lie on its lower edge. The opening time appears only for a
  // closed store that has one, and the pickup fee only above zero, which a missing fee never is.
  return (
    <View className="self-center" style={{ width: size.width }}>
      <TouchableOpacity
        role="button"
        aria-label={store.company_name ?? undefined}
        aria-selected={isActive}
        disabled={isActive}
        onPress={onPress}
      >
        <View className="overflow-hidden rounded-xl bg-accent" style={size}>
          <NetworkFastImage
            source={{ uri: store.cover, width: 400 }}
            contentFit="cover"
            style={size}
          />
          <View className="absolute inset-x-2 top-2 items-end">
            {isClosed(store) && !!store.store_open_at && (
              <Tag tone="warning" className="self-end" text={store.store_open_at} />
            )}
          </View>
          <View className="absolute bottom-2 left-2">
            {Number(cloud.pickup_fee) > 0 && (
              <Tag text={`${translate("pickup_fee")} $${cloud.pickup_fee}`} />
            )}
          </View>
        </View>
        <View className="flex-row items-center gap-2 px-1.5 pt-1">
          <TextProximaSoft numberOfLines={1} className="min-w-0 flex-1 font-bold">
            {store.company_name}
          </TextProximaSoft>
          <Rating value={store.rating ?? 0} count={store.count_rating} />
        </View>
      </TouchableOpacity>
      {isActive && !isMoving && (
        <View className="absolute right-1 flex-row" style={{ top: size.height - 46 }}>
          <IconButton
            set="Ionicons"
            icon="information-circle-outline"
            label="details"
            look="overlay"
            onPress={() =>
              navigation.navigate("StoreInfoScreen", { store, title: store.company_name ?? "" })
            }
          />
          <IconButton
            set="Ionicons"
            icon="search"
            label="search"
            look="overlay"
            onPress={() => navigation.navigate("StoreItemListingSearchScreen", origin)}
          />
        </View>
      )}
    </View>
  );
}
