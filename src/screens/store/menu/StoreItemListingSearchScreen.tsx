/*
 * Searches the items of one store while the person types. The trimmed text is part of the query's
 * key, so each new text leads to its own paged result, which PagedList shows as rows. An empty
 * field asks nothing, but rows that are still there stay on screen.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { SearchField } from "@/components/fields/SearchField";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";
import type { ItemRecord } from "@/core/store/records";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import type { ItemListBody } from "../shared/catalogueRecords";
import { Product } from "../shared/product/Product";
import { StoreApi } from "../shared/StoreApi";

/**
 * Lives outside the component so that PagedList gets the same function on each render.
 */
const idOf = ({ id }: ItemRecord) => id;

/** A store's items by name, while it is typed. */
function useSearchedItems(serviceId: Id, storeId: Id, name: string) {
  const query = { companyId: storeId, perPage: 10, filter: { name } };
  // The name is in the key, so answers for different texts never mix, and a text typed again
  // within three minutes can still find its old result.
  return usePagedQuery<ItemListBody>({
    queryKey: ["infiniteQueryListingSearchItem", String(storeId), name, String(serviceId)],
    // The first page goes without a number: page 1 sends undefined, page 2 sends 2.
    fetchPage: ({ number }, signal) =>
      StoreApi.findItems(serviceId, { ...query, page: number > 1 ? number : undefined }, signal),
    idOf,
    enabled: !!name,
    gcTime: 3 * minute,
  });
}

/** Searches one store's menu. */
export default function StoreItemListingSearchScreen({
  route: { params: origin },
  navigation,
}: ScreenProps<"StoreItemListingSearchScreen">) {
  const { top } = useSafeAreaInsets();
  const { store, serviceId } = origin;
  // Holds the text as typed, spaces included, since the field shows it. Only the trimmed form is
  // searched, so "tea" and "tea " share one query, and spaces alone count as empty.
  const [text, setText] = useState("");
  const list = useSearchedItems(serviceId, store.store_id, text.trim());
  // With an empty field the list gets both busy flags switched off, because the disabled query
  // won't bring anything that would end a loading state.
  return (
    <ContentColumn>
      <View style={{ height: top }} />
      <View className="flex-row items-center gap-1 py-1.5 pr-4 pl-1">
        <IconButton set="Ionicons" icon="arrow-back" label="back" onPress={navigation.goBack} />
        <SearchField
          autoFocus
          value={text}
          onChangeText={setText}
          placeholder={`Search in ${store.company_name ?? ""}`}
          isBusy={list.isOutdated && !!text.trim()}
          className="flex-1"
        />
      </View>
      <View className="flex-1">
        {(!!text.trim() || list.entries.length > 0) && (
          <PagedList
            list={text.trim() ? list : { ...list, isOutdated: false, isLoading: false }}
            idOf={idOf}
            skeleton="item"
            // What still shows while the field is empty can't be asked for again.
            canRefresh={false}
            renderItem={({ item, index }) => (
              <View className={index ? "border-t border-border" : undefined}>
                <Product origin={origin} item={item} type="list" />
              </View>
            )}
            contentContainerStyle={{ paddingBottom: 35 }}
            empty={<EmptyState text="no_data" />}
          />
        )}
      </View>
      <CartCheckoutFooter {...origin} />
    </ContentColumn>
  );
}
