import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Marks the way back to the sender. */
export const ReturnBadge = ({ remark }: { remark?: string | null }) => (
  <View className="gap-1">
    <View className="self-start rounded-full bg-warning px-2.5 py-0.5">
      <TextProximaSoft code="return_trip" fontSize="small" className="text-white" />
    </View>
    {!!remark && <TextProximaSoft className="text-muted-foreground">{remark}</TextProximaSoft>}
  </View>
);
