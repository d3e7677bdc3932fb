/*
 * Draws one coupon as a card: its code and discount, how many uses are left, its date and minimum
 * order, and the services it is for. The services scroll sideways, so a long list doesn't push the
 * details button off the card. Pressing that button hands the coupon to the parent, which shows
 * the rest.
 */
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CapsuleBox } from "./CapsuleBox";
import type { MyCouponRecord } from "./MyCouponApi";

interface Props {
  /**
   * Apart from the code, each field may be null or absent. A missing remain reads as "0 left", and
   * missing services leave their row empty with the button still in place.
   */
  item: MyCouponRecord;
  /**
   * Gets the whole record, so the details can be shown without another request.
   */
  onOpenModal(coupon: MyCouponRecord): void;
}

/**
 * The service names are keyed by their position, because nothing in the record says that a name
 * can't occur twice.
 */
export const CounponItem = ({ item, onOpenModal }: Props) => (
  <View className="mx-4 mb-4 gap-3 rounded-2xl border border-border bg-card p-4 pb-2">
    <View className="flex-row justify-between gap-3">
      <TextProximaSoft selectable fontSize={18} className="shrink font-bold">
        {item.code}
      </TextProximaSoft>
      <View className="items-end">
        <TextProximaSoft fontSize={16} className="font-bold text-brand">
          {item.discount}
        </TextProximaSoft>
        <TextProximaSoft fontSize={13} className="text-muted-foreground">
          {item.remain ?? 0} left
        </TextProximaSoft>
      </View>
    </View>
    <View className="flex-row justify-between gap-3">
      <View>
        <TextProximaSoft code="expire_in" fontSize={13} className="text-muted-foreground" />
        <TextProximaSoft>{item.expired_date}</TextProximaSoft>
      </View>
      <View className="items-end">
        <TextProximaSoft code="minimum_order" fontSize={13} className="text-muted-foreground" />
        <TextProximaSoft>{item.target_amount}</TextProximaSoft>
      </View>
    </View>
    <View className="border-t border-dotted border-muted-foreground/50" />
    <View className="flex-row items-center gap-3">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerClassName="gap-1.5"
      >
        {item.services?.map((name, index) => (
          <CapsuleBox key={index} text={name} />
        ))}
      </ScrollView>
      <TouchableOpacity
        role="button"
        className="min-h-11 justify-center"
        onPress={() => onOpenModal(item)}
      >
        <TextProximaSoft code="details" numberOfLines={1} className="font-bold text-info" />
      </TouchableOpacity>
    </View>
  </View>
);
