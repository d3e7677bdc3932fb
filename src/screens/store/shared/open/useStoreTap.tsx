import { useState } from "react";

import { LoadingModal } from "@/components/overlays/LoadingModal";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import { useFavorites } from "../favorites/useFavorites";
import { SelectServiceModal } from "./SelectServiceModal";
import { type MenuOptions, useStoreMenu } from "./useStoreMenu";

/**
 * What a tap on a store does where several services may be listed: it opens under the service that is
 * known, or else under its only one, or the person chooses. `dialogs` belongs beside the list.
 */
export function useStoreTap(options: MenuOptions = {}) {
  const menu = useStoreMenu(options);
  const ownFavorites = useFavorites(options.deliveryMethod);
  const [choosing, setChoosing] = useState<StoreRecord>();

  function openStore(store: StoreRecord, serviceId?: Id | null) {
    const [first, another] = store.services ?? [];
    const only = another ? undefined : (first?.id ?? store.service_id);
    if (serviceId) return menu.open(store, serviceId);
    if (only) return void menu.openDetail(store, only);
    menu.cancel();
    setChoosing(store);
  }

  return {
    ...menu,
    openStore,
    dialogs: (
      <>
        <SelectServiceModal
          data={choosing}
          favorites={options.favorites ?? ownFavorites}
          onRequestClose={() => setChoosing(undefined)}
          onPress={(store, { id }) => void menu.openDetail(store, id)}
        />
        <LoadingModal visible={menu.isOpening} />
      </>
    ),
  };
}
