import { View } from "react-native";

import { CopyButton } from "@/components/buttons/CopyButton";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { DrawCode } from "@/core/api/rewards";

/** A code of a lucky draw, and for a prize what it is worth. */
export const DrawCodeLine = ({ code, denomination, discount }: DrawCode) => (
  <View className="min-h-11 flex-row items-center gap-2">
    <Icon
      set="MaterialCommunityIcons"
      name="ticket-confirmation-outline"
      size={20}
      className="text-brand"
    />
    <TextProximaSoft selectable className="flex-1">
      <TextProximaSoft className="font-bold">{code}</TextProximaSoft>
      {denomination && `: ${denomination} ${discount ?? ""}`}
    </TextProximaSoft>
    <CopyButton value={code} size={18} iconClassName="text-muted-foreground" />
  </View>
);
