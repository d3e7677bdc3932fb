/*
 * Connects the two kinds of global search results to their lists and to what a press does. Stores
 * arrive as a finished query from the caller, while items are queried here, page by page. Both
 * open through the same tap hook, whose dialogs have to be rendered beside the list for its
 * questions to appear.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { DeliveryMethod } from "@/core/store/CartActions";
import { type Coordinate } from "@/platform/location";

import { StoreList } from "../lists/StoreList";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreTap } from "../shared/open/useStoreTap";
import { StoreApi } from "../shared/StoreApi";
import { ItemResults } from "./ItemResults";
import type { useStoreGlobalSearch } from "./useStoreGlobalSearch";

interface Props {
  deliveryMethod: DeliveryMethod;
}

/** The stores that were found, of all services. */
export function StoreLists({
  list,
  deliveryMethod,
}: Props & { list: ReturnType<typeof useStoreGlobalSearch> }) {
  const favorites = useFavorites(deliveryMethod, list.first);
  const { openStore, dialogs } = useStoreTap({ deliveryMethod, favorites });
  return (
    <>
      <StoreList list={list} favorites={favorites} onPress={openStore} />
      {dialogs}
    </>
  );
}

interface ItemSearch extends Props {
  searchString: string;
  location: Coordinate;
  sort?: string;
}

/** The items that were found, of all services. */
export function ItemLists({ searchString, location, sort, deliveryMethod }: ItemSearch) {
  const items = { sort, filter: { name: searchString }, location, deliveryMethod };
  const list = usePagedQuery({
    queryKey: ["global-item-search", JSON.stringify(items)],
    // The first page has no link and is asked for by query; later ones follow the link they are
    // given.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.globalSearchItemsNextpage(link, items, signal)
        : StoreApi.globalSearchItems(items, signal),
    idOf: ({ id }) => id,
  });
  const { openDetail, dialogs } = useStoreTap({ deliveryMethod });
  return (
    <>
      <ItemResults
        list={list}
        onPress={(item, store) => {
          // The item's own service comes first, then its store's. With neither, the press does
          // nothing.
          const serviceId = item.service_id ?? store.service_id;
          if (serviceId) void openDetail(store, serviceId, { item });
        }}
      />
      {dialogs}
    </>
  );
}
