import { View } from "react-native";

import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Marks the way back to the sender. */
export const ReturnBadge = ({ remark }: { remark?: string | null }) => (
  <View className="gap-1">
    <Tag tone="warning" text="return_trip" />
    {!!remark && <TextProximaSoft className="text-muted-foreground">{remark}</TextProximaSoft>}
  </View>
);
