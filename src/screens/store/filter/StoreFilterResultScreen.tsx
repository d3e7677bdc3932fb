/*
 * Lists the stores that match the route's params and lets people refine them by text, by chips or
 * in the filter sheet. The params are the one source for the filters: a chip or a reset writes to
 * them, the screen renders again and the list is asked for with the new values. The search text is
 * the exception, as it lives in local state and reaches the list after a pause in typing. The
 * filter sheet is opened with the current choices, so it starts from what is applied now.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { IconButton } from "@/components/buttons/IconButton";
import { SearchField } from "@/components/fields/SearchField";
import { useDebounced } from "@/core/hooks/useDebounced";
import type { ScreenProps } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { pointOf } from "@/core/utils/LocationUtils";

import { StoreList } from "../lists/StoreList";
import { useStoreListApi } from "../lists/useStoreListApi";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreTap } from "../shared/open/useStoreTap";
import { FilterChips } from "./FilterChips";
import { type FilterSet, toSortOptions } from "./filterSet";

/** The stores that match all filters. The route's params hold them. */
export default function StoreFilterResultScreen({
  route: { params: filters },
  navigation,
}: ScreenProps<"StoreFilterResultScreen">) {
  const { top } = useSafeAreaInsets();
  // The route's text is read on the first render only; from then on the field owns it, and later
  // params do not overwrite what was typed.
  const [search, setSearch] = useState(filters.filterName ?? "");
  // The list gets the text once typing has rested for 700 ms, so a word typed quickly leads to one
  // request instead of one per letter.
  const filterName = useDebounced(search, 700);
  const { serviceId, latitude, longitude, deliveryMethod, sort } = filters;
  const { filterParam, filterCuisineOptions, freeDelivery, specialOffer } = filters;
  // The list wants plain values, so the chosen records are reduced to their field or ids here.
  // Pickup becomes a boolean, and a missing delivery method counts as not pickup.
  const list = useStoreListApi({
    serviceId,
    sort: sort?.field,
    location: { latitude, longitude },
    filterName,
    filterEcoFriendly: filters.ecoFriendly,
    filterCuisineIds: filterCuisineOptions?.map(({ cuisine_id }) => cuisine_id),
    filterFreeDelivery: freeDelivery,
    filterSpecialOffer: specialOffer,
    isFeaturedNewest: filters.isFeaturedNewest,
    isFeaturedSpecialOffer: filters.isFeaturedSpecialOffer,
    isFeaturedFreeDelivery: filters.isFeaturedFreeDelivery,
    filterId: filterParam?.id,
    isAcceptPickup: deliveryMethod === "pickup",
  });
  const favorites = useFavorites(deliveryMethod, list.first);
  const { openStore, dialogs } = useStoreTap({ deliveryMethod, favorites });

  // setParams merges into the existing params, so a chip can send its own field and leave the rest
  // alone.
  const change = (changes: Partial<FilterSet>) => navigation.setParams(changes);
  // Because of that merge, each filter to be cleared must be named, even if its new value is
  // undefined. The coordinates are cleared before the address is spread over them, so an address
  // without a point leaves no old position behind. The search text and the featured flags stay as
  // they are.
  const resetFilter = () =>
    change({
      latitude: undefined,
      longitude: undefined,
      ...pointOf(AppStore.getState().cart.deliveryAddress),
      sort: undefined,
      filterCuisineOptions: [],
      filterParam: undefined,
      freeDelivery: false,
      specialOffer: false,
      deliveryMethod: "delivery",
    });
  // The sheet calls the cuisines "categories", so they are renamed on the way. The sort options
  // come from the list's own answer, without its default order.
  const handleFilterPress = () =>
    navigation.navigate("StoreFilterModalScreen", {
      serviceId,
      sortOptions: toSortOptions(list.sortListing),
      initialData: {
        categories: filterCuisineOptions,
        filterParam,
        freeDelivery,
        specialOffer,
        sort,
      },
      deliveryMethod,
      allow_delivery_method_by_service: filters.allow_delivery_method_by_service,
    });

  // The field looks busy from the first keystroke, as search differs from the delayed text until
  // the pause is over, and then for as long as the list is outdated.
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="flex-row items-center py-2 pr-1">
        <HeaderBack />
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder="search_store_item"
          isBusy={search !== filterName || list.isOutdated}
          className="flex-1"
        />
        <IconButton
          set="Ionicons"
          icon="options-outline"
          label="header_sort_filter"
          onPress={handleFilterPress}
        />
      </View>
      <FilterChips filters={filters} onChange={change} onReset={resetFilter} />
      <StoreList
        list={list}
        favorites={favorites}
        onPress={(store) => openStore(store, serviceId)}
      />
      {dialogs}
    </View>
  );
}
