/*
 * Queries the items of one service by name and passes the pages to the shared results list. What
 * the caller chooses, such as sort and place, goes into the request unchanged, and a press goes
 * straight back to the caller.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { StoreApi } from "../shared/StoreApi";
import type { ItemQuery } from "../shared/storeQueries";
import { ItemResults, type ItemResultsProps } from "./ItemResults";

interface Props extends Pick<ItemResultsProps, "onPress"> {
  serviceId: Id;
  searchName: string;
  location?: Coordinate;
  sort?: string;
  deliveryMethod: DeliveryMethod;
}

/** The items that were found, of one service. */
export function StoreSearchItems({ serviceId, searchName, onPress, ...choice }: Props) {
  const items: ItemQuery = { perPage: 10, filter: { name: searchName }, ...choice };
  // The service is not part of the item query, so it needs its own place in the key; otherwise two
  // services would share results for the same term.
  const list = usePagedQuery({
    queryKey: ["service-item-search", String(serviceId), JSON.stringify(items)],
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.findItemsByLink(link, items, signal)
        : StoreApi.findItems(serviceId, items, signal),
    idOf: ({ id }) => id,
  });
  return <ItemResults list={list} onPress={onPress} />;
}
