import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** The customer wants knives and forks. */
export const UtensilRow = () => (
  <View className="flex-row items-center gap-2">
    <Icon set="MaterialCommunityIcons" name="silverware-fork-knife" size={18} />
    <TextProximaSoft className="flex-1" textTransform="capitalize" code="utensil" />
    <Icon set="Ionicons" name="checkmark" size={20} className="text-brand" />
  </View>
);
