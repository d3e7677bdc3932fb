import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

/** Whether something has been paid. The card around it takes the tap. */
export const PaidBadge = ({ isPaid }: { isPaid: boolean }) => (
  <View className={cn("rounded-full px-3 py-1", isPaid ? "bg-brand" : "bg-destructive")}>
    <TextProximaSoft
      code={isPaid ? "paid" : "pay_now"}
      fontSize="small"
      className="font-bold text-white"
    />
  </View>
);
