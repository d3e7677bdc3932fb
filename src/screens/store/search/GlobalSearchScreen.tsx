/*
 * Lets a person search stores or items across services, and shows spotlights while there is no
 * term. The outer component decides when a link starts a fresh search; the inner one holds all the
 * state, which a new key throws away. The committed term, not the text being typed, drives the
 * results, and it is stored in the history shortly afterwards. Without a delivery location a place
 * chooser takes the place of everything else.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBadgeButton } from "@/components/buttons/HeaderBadgeButton";
import { SearchField } from "@/components/fields/SearchField";
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { Analytics } from "@/core/analytics/Analytics";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { cn } from "@/core/cn";
import { useDelay } from "@/core/hooks/useDelay";
import { useSearchText } from "@/core/hooks/useSearchText";
import type { ScreenProps } from "@/core/navigation";
import type { DeliveryMethod } from "@/core/store/CartActions";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";

import { ChipRow } from "../lists/ChipRow";
import { FilterItem } from "../lists/FilterItem";
import { SpotlightGrid } from "../spotlight/SpotlightGrid";
import { ItemLists, StoreLists } from "./GlobalResults";
import { itemSortOptions } from "./itemSortOptions";
import { SearchHistory } from "./SearchHistory";
import { SelectStoreSortButtons } from "./SelectStoreSortButtons";
import { useHistoryGlobalSearch } from "./useHistoryGlobalSearch";
import { useStoreGlobalSearch } from "./useStoreGlobalSearch";

type Link = ScreenProps<"GlobalSearchScreen">["route"]["params"];
type Kind = "search_store" | "search_item";

/** Searches the stores and the items of all services. A link may open it with a search. */
export default function GlobalSearchScreen({ route }: ScreenProps<"GlobalSearchScreen">) {
  const [opened, setOpened] = useState({ link: route.params, count: 0 });
  // Setting state during render makes React render again before showing anything, and storing the
  // link ends the loop. Parameters without a searchType are ignored, so the current search stays.
  // A second link raises count from 0 to 1, which remounts the search with its values.
  if (route.params?.searchType && route.params !== opened.link)
    setOpened({ link: route.params, count: opened.count + 1 });
  return <GlobalSearch key={opened.count} link={opened.link} />;
}

function GlobalSearch({ link }: { link: Link }) {
  const { top } = useSafeAreaInsets();
  const location = pointOf(useDeliveryAddress().deliveryAddress);
  const { data: settings } = useAppSettingApi({ cacheOnly: true });
  // Any searchType other than search_item, or none, begins with stores.
  const [kind, setKind] = useState<Kind>(
    link?.searchType === "search_item" ? "search_item" : "search_store",
  );
  const [deliveryMethod, setDeliveryMethod] = useState<DeliveryMethod>("delivery");
  // Stores and items are sorted by different fields, so each kind keeps its own choice when the
  // person switches between them.
  const [storeSort, setStoreSort] = useState<string>();
  const [itemSort, setItemSort] = useState<string>();

  const { globalSearchHistory, addNewGlobalSearchHistory } = useHistoryGlobalSearch();
  const delay = useDelay();
  // A link's text counts only when it names a searchType too. The link is read for the initial
  // value, which is why a new one needs a remount.
  const search = useSearchText({
    initial: link?.searchType ? link.searchText?.trim() : "",
    clearsAtOnce: true,
    // The history is written half a second after the commit, and nothing waits for it.
    onCommit: (text) => void delay(500).then(() => remember(text)),
  });
  // Blank terms are not remembered, and spaces around a term are dropped, so " tea " is stored as
  // "tea".
  const remember = async (text: string) => {
    const term = text.trim();
    if (term) await addNewGlobalSearchHistory(term);
  };
  // A term of spaces becomes empty here and counts as no search, so the spotlights stay.
  const searchString = search.committed.trim();
  const isForStores = kind === "search_store";
  // The hook has to run on each render, so it is switched off by a flag while items are shown.
  const stores = useStoreGlobalSearch(
    { searchString, location, sort: storeSort, deliveryMethod },
    { enabled: isForStores },
  );
  const isPickup = deliveryMethod === "pickup";
  // Offering pickup needs both the setting and a term. Once chosen, its chip stays even when the
  // term is emptied, as it is the way back to delivery.
  const allowsPickup = !!settings?.delivery_method?.pickup && !!searchString;

  // This return comes after the hooks, since React needs them called in the same order whether or
  // not a location is known.
  if (!location)
    return (
      <View className="flex-1 justify-center bg-background">
        <ChoosePlace title="unable_find_store" />
      </View>
    );
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="flex-1">
        <View className="mx-auto w-full max-w-2xl gap-2 px-[15px] pt-2">
          <SearchField {...search.field} placeholder={kind} />
          <View className="flex-row">
            {(["search_store", "search_item"] as const).map((one) => (
              <HeaderBadgeButton
                key={one}
                title={one}
                isSelected={one === kind}
                onPress={() => setKind(one)}
              />
            ))}
          </View>
        </View>
        {(isPickup || !!searchString) && (
          <ChipRow>
            {(isPickup || allowsPickup) && (
              <FilterItem
                title="pickup"
                icon={<TakeawayIcon isSelected={isPickup} />}
                selected={isPickup}
                onPress={() => setDeliveryMethod(isPickup ? "delivery" : "pickup")}
              />
            )}
            {!!searchString && (
              <SelectStoreSortButtons
                options={isForStores ? stores.sortListing : itemSortOptions}
                selected={isForStores ? storeSort : itemSort}
                onSelect={isForStores ? setStoreSort : setItemSort}
              />
            )}
          </ChipRow>
        )}
        {!searchString ? (
          <SpotlightGrid
            isFeatured
            deliveryMethod={deliveryMethod}
            onPress={({ id }) => Analytics.spotlightClickGlobalSearch(id)}
          />
        ) : isForStores ? (
          <StoreLists list={stores} deliveryMethod={deliveryMethod} />
        ) : (
          <ItemLists
            searchString={searchString}
            location={location}
            sort={itemSort}
            deliveryMethod={deliveryMethod}
          />
        )}
        {search.isFocused && globalSearchHistory.length > 0 && (
          <SearchHistory terms={globalSearchHistory} onPress={search.choose} />
        )}
      </View>
    </View>
  );
}

/**
 * The colour follows the chip's state, to stay readable on both its selected and its plain
 * background.
 */
const TakeawayIcon = ({ isSelected }: { isSelected: boolean }) => (
  <Image
    source={Images.ICON_TAKEAWAY}
    className={cn("size-[15px]", isSelected ? "text-primary-foreground" : "text-muted-foreground")}
  />
);
