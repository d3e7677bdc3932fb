/*
 * Searches one service for stores or items, with spotlights shown until there is a term. The outer
 * component turns the link's values into a key, so a different search mounts the inner one anew,
 * with its state reset. Inside, the committed term feeds whichever kind is chosen, and the live
 * text decides what may be shown around it. Presses on stores and on items both end in the same
 * menu hook, which for an item also receives that item.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { HeaderBadgeButton } from "@/components/buttons/HeaderBadgeButton";
import { SearchField } from "@/components/fields/SearchField";
import { Skeleton } from "@/components/lists/Skeleton";
import { Analytics } from "@/core/analytics/Analytics";
import { useSearchText } from "@/core/hooks/useSearchText";
import type { ScreenProps } from "@/core/navigation";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";

import { ChipRow } from "../lists/ChipRow";
import { FilterItem } from "../lists/FilterItem";
import { StoreList } from "../lists/StoreList";
import { useStoreListApi } from "../lists/useStoreListApi";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreMenu } from "../shared/open/useStoreMenu";
import { SpotlightGrid } from "../spotlight/SpotlightGrid";
import { itemSortOptions } from "./itemSortOptions";
import { SelectStoreSortButtons } from "./SelectStoreSortButtons";
import { StoreSearchItems } from "./StoreSearchItems";

type Props = ScreenProps<"StoreSearchScreen">;

/** Searches the stores and the items of one service. A link may change what is searched for. */
export default function StoreSearchScreen({ route }: Props) {
  const { serviceId, searchType, searchValue } = route.params;
  // The key is built from values and not from the params object, so equal links keep what was
  // typed. Going from service 5 with "tea" to service 5 with "rice" starts over; a change of
  // deliveryMethod alone does not.
  return <StoreSearch key={`${serviceId} ${searchType} ${searchValue}`} params={route.params} />;
}

function StoreSearch({ params }: Pick<Props["route"], "params">) {
  const { serviceId, searchType, searchValue = "" } = params;
  const { top } = useSafeAreaInsets();
  const location = pointOf(useDeliveryAddress().deliveryAddress);
  // Anything but search_item, including no type, begins with stores.
  const [kind, setKind] = useState(searchType === "search_item" ? "items" : "stores");
  // The parameter is just the starting value. From then on the pickup chip decides, and delivery
  // is the fallback.
  const [deliveryMethod, setDeliveryMethod] = useState(params.deliveryMethod ?? "delivery");
  const [storeSort, setStoreSort] = useState<string>();
  const [itemSort, setItemSort] = useState<string>();

  const { text, committed, field } = useSearchText({ initial: searchValue });
  // Runs after a render in which the text differs from the last, and also for a text the link
  // brought along. An empty field is not logged.
  useEffect(() => {
    if (text) Analytics.logSearch({ search_term: text });
  }, [text]);

  const isForStores = kind === "stores";
  // Both are needed: emptying the field ends the search even if the last committed term is still
  // held, and text not yet committed, or made of spaces, doesn't start one.
  const isSearching = !!text && !!committed.trim();
  const isPickup = deliveryMethod === "pickup";
  // Called on each render as hooks must be, but enabled just for a running store search, so the
  // item kind asks for no stores.
  const stores = useStoreListApi(
    {
      serviceId,
      filterName: committed.trim(),
      location,
      sort: storeSort,
      isAcceptPickup: isPickup,
    },
    { enabled: isSearching && isForStores },
  );
  // One set of favorites serves the list's hearts and the menu that opens, so both work from the
  // same state.
  const favorites = useFavorites(deliveryMethod, stores.first);
  const menu = useStoreMenu({ deliveryMethod, favorites });

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="mx-auto w-full max-w-2xl flex-row items-center py-2 pr-[15px]">
        <HeaderBack />
        <SearchField {...field} placeholder="search_store_item" className="flex-1" />
      </View>
      {!!text && !params.isSearchStoreForFavorite && (
        <View className="mx-auto w-full max-w-2xl flex-row px-[15px]">
          {["stores", "items"].map((one) => (
            <HeaderBadgeButton
              key={one}
              title={one}
              isSelected={one === kind}
              buttonClassName="min-w-[120px]"
              onPress={() => {
                // Pressing a kind also clears the store sort, even when that kind is already
                // chosen. The item sort is kept.
                setKind(one);
                setStoreSort(undefined);
              }}
            />
          ))}
        </View>
      )}
      <ChipRow>
        {params.allow_delivery_method_by_service?.pickup && (
          <FilterItem
            title="pickup"
            selected={isPickup}
            onPress={() => setDeliveryMethod(isPickup ? "delivery" : "pickup")}
          />
        )}
        {isForStores && isSearching && stores.isLoading && (
          <Skeleton className="my-0.5 h-10 w-80 rounded-full" />
        )}
        {!!text && (
          <SelectStoreSortButtons
            options={isForStores ? stores.sortListing : itemSortOptions}
            selected={isForStores ? storeSort : itemSort}
            onSelect={isForStores ? setStoreSort : setItemSort}
          />
        )}
      </ChipRow>
      {!isSearching ? (
        <SpotlightGrid
          serviceId={serviceId}
          deliveryMethod={deliveryMethod}
          onPress={({ id }) =>
            Analytics.spotlightClickServiceSearch({ service_id: serviceId, spotlight_id: id })
          }
        />
      ) : isForStores ? (
        <StoreList
          list={stores}
          favorites={favorites}
          onPress={(store) => menu.open(store, serviceId)}
        />
      ) : (
        <StoreSearchItems
          serviceId={serviceId}
          searchName={committed.trim()}
          location={location}
          sort={itemSort}
          deliveryMethod={deliveryMethod}
          onPress={(item, store) => menu.open(store, serviceId, { item })}
        />
      )}
    </View>
  );
}
