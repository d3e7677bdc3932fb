/*
 * Lists the outlets of the brand given in the route around the user's delivery address. The
 * address decides what is seen: without one the query is disabled and ChoosePlace stands in for
 * the list. The query's first answer also goes to useFavorites, whose result both the cards and
 * the store menu use.
 */
import { View } from "react-native";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";
import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";

import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreMenu } from "../shared/open/useStoreMenu";
import { StoreApi } from "../shared/StoreApi";
import { StoreList } from "./StoreList";

type Brand = ScreenProps<"StoreListByBranchIDScreen">["route"]["params"];

/** Outlets of one brand near an address. */
function useStoresOfBrand({ serviceId, branch_id, deliveryMethod }: Brand, address?: Coordinate) {
  // The same object goes into the query key and the requests, so another address or delivery
  // method counts as another list. Spreading an undefined address adds nothing.
  const stores = { branch_id, ...address, deliveryMethod };
  return usePagedQuery({
    queryKey: ["stores-of-brand", String(serviceId), JSON.stringify(stores)],
    // A page that comes with a link is fetched through that link; one without is asked for by
    // brand.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.globalSearchNextPage(link, stores, signal)
        : StoreApi.findByBranchId(serviceId, stores, signal),
    idOf: ({ store_id }) => store_id,
    enabled: !!address,
  });
}

/** The stores of one brand. */
export default function StoreListByBranchIDScreen({
  route: { params },
}: ScreenProps<"StoreListByBranchIDScreen">) {
  const { serviceId, deliveryMethod } = params;
  const address = pointOf(useDeliveryAddressOnFocus());
  const list = useStoresOfBrand(params, address);
  const favorites = useFavorites(deliveryMethod, list.first);
  const menu = useStoreMenu({ deliveryMethod, favorites });
  return (
    <View className="flex-1 bg-background">
      {address ? (
        <StoreList
          list={list}
          favorites={favorites}
          onPress={(store) => menu.open(store, serviceId)}
        />
      ) : (
        <ChoosePlace title="unable_find_store" />
      )}
    </View>
  );
}
