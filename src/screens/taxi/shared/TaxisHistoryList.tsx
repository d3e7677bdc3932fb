import type { ComponentProps } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/PagedList";

import type { TaxiTrip } from "./TaxiTrip";

type Props = Omit<
  ComponentProps<typeof PagedList<TaxiTrip>>,
  "idOf" | "contentContainerStyle" | "ItemSeparatorComponent"
>;

/** Rides, as `useInfiniteQueryRideHistory` gives them. */
export const TaxisHistoryList = (props: Props) => (
  <PagedList
    {...props}
    idOf={({ trip_id }) => trip_id}
    contentContainerStyle={{ padding: 12 }}
    ItemSeparatorComponent={Gap}
  />
);

const Gap = () => <View className="h-2.5" />;
