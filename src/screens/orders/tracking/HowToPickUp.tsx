/*
 * Draws a card with one column per way point of a pickup, an icon over a caption; it takes no
 * props and holds no state, so its caller decides when it shows.
 */
import { View } from "react-native";

import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

/**
 * The entries appear on the card in this order. Each `code` is also the React key of its column,
 * so no two entries may share one.
 */
const steps: { icon: IconName<"Ionicons">; code: TranslationKey }[] = [
  { icon: "location", code: "go_to_restaurant" },
  { icon: "receipt", code: "show_your_order_number" },
  { icon: "bag-handle", code: "self_collect_your_order" },
];

export const HowToPickUp = () => (
  <View className="gap-3 rounded-xl bg-card p-4">
    <TextProximaSoft role="heading" className="font-bold" code="how_to_pickup_order" />
    <View className="flex-row gap-3">
      {steps.map(({ icon, code }) => (
        <View key={code} className="flex-1 items-center gap-2">
          <Icon set="Ionicons" name={icon} size={26} className="text-brand" />
          <TextProximaSoft fontSize="small" className="text-center" code={code} />
        </View>
      ))}
    </View>
  </View>
);
