/*
 * Shows a total and the items behind it in a sheet. It keeps no state: the caller owns both the
 * figures and whether the sheet is open.
 */
import { View } from "react-native";

import { Sheet } from "@/components/overlays/Sheet";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  visible: boolean;
  /**
   * The total is printed as given, not summed from the items, and without digit grouping: 4200 in
   * "KHR" reads "KHR 4200". Item names serve as React keys, so no two may be the same.
   */
  value: { total: number; currency: string; items: { name: string; price: number }[] };
  onRequestClose(): void;
}

export const DeliveryPriceBreakDownDialog = ({
  visible,
  value: { total, currency, items },
  onRequestClose,
}: Props) => (
  <Sheet open={visible} label="Total Fee" onClose={onRequestClose}>
    <View className="gap-3 px-4">
      <TextProximaSoft className="text-center text-muted-foreground">Total Fee</TextProximaSoft>
      <TextProximaSoft fontSize={26} className="text-center text-muted-foreground">
        {`${currency} ${total}`}
      </TextProximaSoft>
      {items.map(({ name, price }) => (
        <View key={name} className="flex-row justify-between">
          <TextProximaSoft className="text-muted-foreground">{name}</TextProximaSoft>
          <TextProximaSoft className="text-muted-foreground">
            <TextProximaSoft fontSize="small">{currency}</TextProximaSoft>
            {` ${price}`}
          </TextProximaSoft>
        </View>
      ))}
    </View>
  </Sheet>
);
