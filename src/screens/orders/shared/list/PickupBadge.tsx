import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Marks an order that the customer collects. */
export const PickupBadge = () => (
  <View className="rounded-full bg-brand px-2 py-0.5">
    <TextProximaSoft fontSize="small" className="text-white" code="self_pick_up" />
  </View>
);
