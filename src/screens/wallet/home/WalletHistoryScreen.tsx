import { useState } from "react";
import { View } from "react-native";

import { Chips } from "@/components/choices/Chips";
import { entriesOf } from "@/core/api/answers";
import type { ScreenProps } from "@/core/navigation";
import { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";

import type { HistoryFilter } from "../shared/WalletApi";
import { WalletHistoryListingItem } from "./WalletHistoryListingItem";

const all = "all";

/** Everything that went into the wallet and out of it, narrowed to one kind at a time. */
export default function WalletHistoryScreen({
  route: { params },
}: ScreenProps<"WalletHistoryScreen">) {
  const [chosen, setChosen] = useState(all);
  const balance = useQueryCurrentBalance();
  const { type, for: purposes } = params?.filter ?? balance.data?.filterData ?? {};

  // A type and a purpose may have the same value, so each chip has a name of its own.
  const filters = new Map<string, Pick<HistoryFilter, "type" | "filterFor">>([[all, {}]]);
  const options = [{ value: all, label: all }];
  const add = (name: string, label: string, filter: HistoryFilter) => {
    filters.set(name, filter);
    options.push({ value: name, label });
  };
  for (const { value, label } of entriesOf(type)) add(`type:${value}`, label, { type: value });
  for (const { value, label } of entriesOf(purposes))
    add(`for:${value}`, label, { filterFor: value });

  return (
    <View className="flex-1 gap-2 bg-background pt-2">
      <Chips options={options} selected={chosen} onSelect={setChosen} />
      <WalletHistoryListingItem isInfiniteScroll itemPerPage={15} {...filters.get(chosen)} />
    </View>
  );
}
