import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { ExpressCashCollectionTemplate } from "../shared/ExpressApi";

/** What it costs to have cash collected. */
export const CashCollectionPricingTable = ({ data }: { data?: ExpressCashCollectionTemplate }) => (
  <View className="overflow-hidden rounded-xl border border-border">
    <View className="flex-row gap-3 bg-muted px-3 py-2">
      <TextProximaSoft code="collection_amount" className="flex-1 font-bold" />
      <TextProximaSoft code="charge" className="font-bold" />
    </View>
    {data?.data.map(({ range_price, collection_charge, charge, charge_type }) => (
      <View key={range_price} className="flex-row gap-3 border-t border-border px-3 py-2">
        <TextProximaSoft className="flex-1">{collection_charge}</TextProximaSoft>
        <TextProximaSoft>{`${charge}${charge_type}`}</TextProximaSoft>
      </View>
    ))}
  </View>
);
