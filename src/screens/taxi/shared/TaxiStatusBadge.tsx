import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TaxiStatus } from "@/core/AppConstants";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

const colours: Partial<Record<string, string>> = {
  [TaxiStatus.TAXI_COMPLETED]: "text-success",
  [TaxiStatus.TAXI_ACTIVE]: "text-muted-foreground",
  [TaxiStatus.TAXI_CANCEL]: "text-destructive",
};

/** "On Going Trip" as "On going trip". A finished one is called completed. */
const titleOf = (status: string) =>
  status === TaxiStatus.TAXI_COMPLETED
    ? "Completed"
    : status.charAt(0).toUpperCase() + status.slice(1).toLowerCase();

/** How far a ride is, by one of `TaxiStatus`. */
export function TaxiStatusBadge({ status }: { status: string }) {
  const translate = useTranslate();
  return (
    <View className="self-start rounded-full bg-accent px-2.5 py-1">
      <TextProximaSoft
        fontSize="small"
        className={cn("font-bold", colours[status] ?? "text-brand")}
      >
        {translate(titleOf(status))}
      </TextProximaSoft>
    </View>
  );
}
