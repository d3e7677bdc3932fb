/*
 * Turns a vehicle's price data into a dollar amount, or into nothing when there is no total.
 */
import { View } from "react-native";

import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import type { TaxiVehicle } from "@/core/store/taxi";

/** A vehicle's fare, as the server sends it, with the former one struck through. */
export function Fare({ data, className }: { data: TaxiVehicle["price_data"]; className?: string }) {
  const { total, original_total } = data ?? {};
  // Loose equality catches both null and undefined, while a total of 0 still shows as $0.
  if (total == null) return null;
  // Compared as numbers, so 2.5 and "2.50" count as the same fare.
  const isReduced = original_total != null && Number(original_total) !== Number(total);
  return (
    <View className={cn("items-center", className)}>
      <FitText fontSize={14} className="font-bold">{`$${total}`}</FitText>
      {isReduced && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground line-through">
          {`$${original_total}`}
        </TextProximaSoft>
      )}
    </View>
  );
}
