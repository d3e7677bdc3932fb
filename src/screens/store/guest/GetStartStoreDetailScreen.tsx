/*
 * Shows a guest one store with its items in a two-column grid, below a cover that scrolls along
 * with them. The store itself comes complete from the route, and only its items are loaded.
 * Pressing an item puts it into the preview state, which opens the sheet; closing the sheet clears
 * that state, and its button leads to the sign-in screen.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import { formatPrice } from "@/core/utils/format";

import { StoreItemPreviewModal } from "./StoreItemPreviewModal";
import { useStoreItemListApi } from "./useStoreItemListApi";

/** A store and what it sells, for guests. */
export default function GetStartStoreDetailScreen({
  route,
  navigation,
}: ScreenProps<"GetStartStoreDetailScreen">) {
  // The whole record is passed along, so the head can be drawn at once, while the items are still
  // loading.
  const { store, serviceId } = route.params;
  const list = useStoreItemListApi(serviceId, store.store_id, 20);
  // One state says both whether the sheet is open and what it shows: undefined means closed.
  const [preview, setPreview] = useState<ItemRecord>();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        columns={2}
        hasCover
        header={<StoreHead store={store} />}
        renderItem={({ item }) => <Item item={item} onPress={() => setPreview(item)} />}
        contentContainerStyle={{ paddingHorizontal: 7.5, paddingBottom: 30 }}
      />
      <StoreItemPreviewModal
        item={preview}
        onRequestClose={() => setPreview(undefined)}
        onLearnMorePress={() => navigation.navigate("AuthHomeScreen")}
      />
    </View>
  );
}

/**
 * The grid pads its content by 7.5 px on both sides, and the negative margin of the same size
 * takes that back, so the cover reaches the edges. The two values have to change together.
 */
function StoreHead({ store }: { store: StoreRecord }) {
  // The cover's height follows from the width: at 400 px wide it is 0.65 * 400 = 260 px high. The
  // picture is requested at a fixed width of 400, whatever size it is drawn at.
  const width = useContentWidth();
  return (
    <View className="-mx-[7.5px] self-center" style={{ width }}>
      <NetworkFastImage
        source={{ uri: store.cover, width: 400 }}
        contentFit="cover"
        style={{ width, height: 0.65 * width }}
      />
      <View className="flex-row items-center gap-4 p-[15px]">
        <NetworkFastImage
          source={{ uri: store.image, width: 80 }}
          contentFit="cover"
          style={{ width: 80, height: 80, borderRadius: 16 }}
        />
        <View className="flex-1 gap-1">
          <TextProximaSoft role="heading" fontSize={18} className="font-medium">
            {store.company_name}
          </TextProximaSoft>
          <TextProximaSoft className="text-muted-foreground">{store.address}</TextProximaSoft>
        </View>
      </View>
    </View>
  );
}

/**
 * The grey square holds its place before the picture arrives, so the grid does not jump. The
 * recycling key ties the picture to the item's id, for when a row's view is reused for another
 * item. In the price, the first dollar sign is plain text and the second opens the placeholder.
 */
const Item = ({ item, onPress }: { item: ItemRecord; onPress(): void }) => (
  <TouchableOpacity role="button" className="gap-1 px-2 pb-5" onPress={onPress}>
    <View className="aspect-square overflow-hidden rounded-xl bg-muted">
      <NetworkFastImage
        source={{ uri: item.image, width: 200 }}
        contentFit="cover"
        recyclingKey={String(item.id)}
        style={{ flex: 1 }}
      />
    </View>
    <TextProximaSoft numberOfLines={1} className="mt-1.5">
      {item.name_en}
    </TextProximaSoft>
    <TextProximaSoft numberOfLines={1} className="font-bold">
      {`$${formatPrice(item.price)}`}
    </TextProximaSoft>
  </TouchableOpacity>
);
