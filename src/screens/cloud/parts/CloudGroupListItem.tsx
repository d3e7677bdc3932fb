/*
 * Draws one Cloud as a pressable card with its cover, title, optional description and a line of
 * fees. The cover component is made for stores, so the group's fields are first mapped to a
 * store's and passed through `readStore`. The card keeps no state and hands the whole group back
 * to the caller when pressed, whether it is open or not.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { CloudGroup } from "@/core/store/records";
import { toDollars } from "@/core/utils/format";
import { StoreCover } from "@/screens/store/shared/card/StoreCover";
import { readStore } from "@/screens/store/shared/readStore";

interface Props {
  data: CloudGroup;
  onPress(cloud: CloudGroup): void;
}

/** A Cloud in a list. One that is closed can still be looked at. */
export function CloudGroupListItem({ data: cloud, onPress }: Props) {
  const translate = useTranslate();
  // Leaves 15 on either side of the centred card. A content width of 390 gives a card 360 wide
  // with a cover 144 high.
  const width = useContentWidth() - 30;
  const { title, description, delivery_fee, pickup_fee } = cloud;
  // Entries that don't apply are false and are filtered out before the rest is joined with a plus
  // sign. A delivery fee without a price is still shown, as zero, while a pickup fee that is
  // missing, zero or not a number is left out. With a delivery fee and a pickup fee of 0, only the
  // delivery part remains, without a plus.
  const fees = [
    !!delivery_fee && `${translate("delivery_charge")}: ${toDollars(delivery_fee.price ?? 0)}`,
    Number(pickup_fee) > 0 && `${translate("pickup_fee")} $${pickup_fee}${translate("per_store")}`,
  ];
  return (
    <TouchableOpacity
      role="button"
      aria-label={title ?? undefined}
      className="mx-auto my-4 gap-2.5"
      style={{ width }}
      onPress={() => onPress(cloud)}
    >
      <StoreCover
        width={width}
        height={0.4 * width}
        store={readStore({
          store_id: cloud.id,
          cover: cloud.cover,
          store_open: cloud.is_open,
          store_open_at: cloud.open_at,
          can_order_for_later: false,
          is_free_delivery: cloud.is_free_delivery,
          title_free_delivery: cloud.title_free_delivery,
          is_feature_special_offer: cloud.is_feature_special_offer,
          title_promotion: cloud.title_promotion,
        })}
      />
      <View className="gap-0.5">
        <TextProximaSoft fontSize={18} className="font-bold">
          {title}
        </TextProximaSoft>
        {!!description && (
          <TextProximaSoft fontSize={16} className="text-muted-foreground">
            {description}
          </TextProximaSoft>
        )}
        <TextProximaSoft className="font-bold">{fees.filter(Boolean).join(" + ")}</TextProximaSoft>
      </View>
    </TouchableOpacity>
  );
}
