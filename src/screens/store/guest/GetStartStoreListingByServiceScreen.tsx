/*
 * Lists one service's stores for guests, with a search field above. The typed text goes straight
 * into the list hook, and a pressed store is opened together with the service id, which the detail
 * screen needs to load its items.
 */
import { useState } from "react";
import { View } from "react-native";

import { SearchField } from "@/components/fields/SearchField";
import type { ScreenProps } from "@/core/navigation";

import { GuestStoreList } from "./GuestStoreList";
import { useExploreStoreListApi } from "./useExploreStoreListApi";

/** The stores of a service, for guests. */
export default function GetStartStoreListingByServiceScreen({
  route,
  navigation,
}: ScreenProps<"GetStartStoreListingByServiceScreen">) {
  const { id: serviceId } = route.params.service;
  const [search, setSearch] = useState("");
  // The text is handed over on each keystroke, and the field shows itself as busy while the list
  // is still that of an earlier search.
  const list = useExploreStoreListApi(serviceId, search);
  return (
    <View className="flex-1 bg-background">
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder="Find Stores"
        isBusy={list.isOutdated}
        className="mx-auto w-full max-w-2xl px-[15px] py-2"
      />
      <GuestStoreList
        list={list}
        onPress={(store) => navigation.navigate("GetStartStoreDetailScreen", { store, serviceId })}
      />
    </View>
  );
}
