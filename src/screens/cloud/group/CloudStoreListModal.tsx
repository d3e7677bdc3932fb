/*
 * Slides in a drawer from the right with the Cloud's picture, description and fees, followed by a
 * row for each store. The modal part handles only visibility and closing, and passes the rest on
 * to the drawer. Pressing a row reports its position in the list and nothing more; closing the
 * drawer and turning to that store is left to the caller.
 */
import { View } from "react-native";
import { SlideInRight } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Rating } from "@/components/pictures/Rating";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { CloudGroup } from "@/core/store/records";
import { toDollars } from "@/core/utils/format";

import type { CloudStore } from "../parts/cloudStores";

interface Props {
  visible: boolean;
  /**
   * The same paged query that feeds the cards and menus, so stores loaded for one of them show up
   * here as well.
   */
  list: PagedQuery<CloudStore>;
  cloud: CloudGroup;
  onClose(): void;
  /**
   * The index counts within the list's entries, and the caller looks the store up by it. The rows
   * must therefore keep the order of the list, without sorting or filtering here.
   */
  onPress(index: number): void;
}

/** All stores of a Cloud, and what it costs to order there. */
export const CloudStoreListModal = ({ visible, onClose, ...props }: Props) => (
  <BackdropModal
    visible={visible}
    backdropOpacity={0.3}
    entering={SlideInRight.duration(250)}
    className="items-end"
    onClose={onClose}
  >
    <Drawer {...props} />
  </BackdropModal>
);

function Drawer({ list, cloud, onPress }: Omit<Props, "visible" | "onClose">) {
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  // Leaves about a quarter of the content's width free, where the backdrop remains visible. A
  // width of 390 gives 296.4, rounded down to 296.
  const width = Math.floor(0.76 * useContentWidth());
  // The 32 are the header's padding of 16 at both sides. A drawer of 296 thus has a picture of 264
  // by 105.6.
  const picture = { width: width - 32, height: 0.4 * (width - 32) };
  // The pickup fee belongs to the Cloud and not to a store, so each row shows the same amount, and
  // $0 where none is given.
  const { delivery_fee, pickup_fee } = cloud;
  const fee = delivery_fee && toDollars(delivery_fee.label || (delivery_fee.price ?? 0));
  // The list can't be pulled to refresh here, since it is shared with the screen behind the
  // drawer. The header scrolls away with the rows, as it is part of the list.
  return (
    <View className="flex-1 bg-background" style={{ width, paddingTop: top }}>
      <PagedList
        list={list}
        idOf={({ store_id }) => store_id}
        canRefresh={false}
        contentContainerStyle={{ paddingBottom: 80 }}
        header={
          <View className="gap-1 p-4">
            <NetworkFastImage
              source={{ uri: cloud.cover, width: 400 }}
              contentFit="cover"
              style={{ ...picture, borderRadius: 12 }}
            />
            <TextProximaSoft role="heading" fontSize={18} className="pt-2 font-bold">
              {cloud.title}
            </TextProximaSoft>
            {!!cloud.description && (
              <TextProximaSoft className="text-muted-foreground">
                {cloud.description}
              </TextProximaSoft>
            )}
            <TextProximaSoft>
              {`${translate("delivery_charge")}: `}
              <TextProximaSoft className="font-bold">{fee}</TextProximaSoft>
              {` + ${translate("pickup_fee")}`}
            </TextProximaSoft>
          </View>
        }
        renderItem={({ item: store, index }) => (
          <TouchableOpacity
            role="button"
            aria-label={store.company_name ?? undefined}
            className="flex-row items-center gap-3 border-t border-border px-4 py-3"
            onPress={() => onPress(index)}
          >
            <NetworkFastImage
              source={{ uri: store.image, width: 50 }}
              contentFit="cover"
              style={{ width: 60, height: 60, borderRadius: 10 }}
            />
            <View className="min-w-0 flex-1 gap-0.5">
              <TextProximaSoft fontSize={16} className="font-bold">
                {store.company_name}
              </TextProximaSoft>
              {Number(store.rating) !== 0 && (
                <Rating value={store.rating ?? 0} count={store.count_rating} />
              )}
              <TextProximaSoft fontSize="small">
                {`${translate("pickup_fee")}: `}
                <TextProximaSoft className="font-bold">{`$${pickup_fee ?? 0}`}</TextProximaSoft>
              </TextProximaSoft>
            </View>
          </TouchableOpacity>
        )}
      />
    </View>
  );
}
