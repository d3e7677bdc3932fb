/*
 * Lets people search for Clouds by name and lists the matches. Typing changes only the field;
 * leaving it commits the text, which becomes the filter of the paged query. Until the field has
 * been left once, no list is rendered and nothing is requested. Afterwards each newly committed
 * text changes the query and, unless it is empty, is logged.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { SearchField } from "@/components/fields/SearchField";
import { PagedList } from "@/components/lists/PagedList";
import { Analytics } from "@/core/analytics/Analytics";
import { useSearchText } from "@/core/hooks/useSearchText";
import type { ScreenProps } from "@/core/navigation";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";
import { StoreCardSkeleton } from "@/screens/store/shared/card/StoreListItemWithCover";

import { CloudGroupListItem } from "../parts/CloudGroupListItem";
import { useCloudGroupApi } from "../parts/useCloudGroupApi";

/** Finds Clouds by their names. */
export default function CloudSearchScreen({ navigation }: ScreenProps<"CloudSearchScreen">) {
  const { top } = useSafeAreaInsets();
  const location = pointOf(useDeliveryAddress().deliveryAddress);
  const search = useSearchText();
  // `onBlur` is taken out because the screen wraps it; the rest of the field's props are passed on
  // as they are.
  const { onBlur, ...field } = search.field;
  const [hasSearched, setHasSearched] = useState(false);
  // Undefined keeps the query disabled, while an empty string finds all Clouds. Clearing the field
  // and leaving it therefore shows the full list instead of none.
  const term = hasSearched ? search.committed : undefined;
  // Spreading a missing location adds nothing, so the search also works without a delivery
  // address. No service is given, so the request isn't narrowed to one.
  const list = useCloudGroupApi({ filterTitle: term, ...location });

  // Depends on the term alone, so other renders and a second blur with the same text log nothing.
  useEffect(() => {
    if (term) Analytics.logSearch({ search_term: term });
  }, [term]);

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="mx-auto min-h-14 w-full max-w-2xl flex-row items-center pr-4">
        <HeaderBack />
        <SearchField
          {...field}
          className="flex-1"
          placeholder="search_store_item"
          isBusy={list.isOutdated}
          onBlur={() => {
            // Both calls are needed: the first allows the query to run, the second commits the
            // text that it filters by.
            setHasSearched(true);
            onBlur();
          }}
        />
      </View>
      {hasSearched && (
        <PagedList
          list={list}
          idOf={({ id }) => id}
          canRefresh={false}
          renderItem={({ item }) => (
            <CloudGroupListItem
              data={item}
              onPress={({ id }) => navigation.navigate("CloudGroupDetailScreen", { cloud_id: id })}
            />
          )}
          skeleton={<StoreCardSkeleton />}
        />
      )}
    </View>
  );
}
