import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";

import { showFailure } from "@/components/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import type { AllParams } from "@/core/navigation";
import { AppStore } from "@/core/store";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../StoreApi";

type MenuParams = AllParams["StoreItemListingScreen"];

export interface MenuOptions {
  deliveryMethod?: DeliveryMethod;
  /** Where the stores are listed, for the analytics of an order. */
  analyticSpotlight?: MenuParams["analyticSpotlight"];
}

/** Opens the menus of a list's stores. Each store opens under one service. */
export function useStoreMenu({ deliveryMethod, analyticSpotlight }: MenuOptions = {}) {
  const navigation = useNavigation();
  const search = useRef<AbortController>(undefined);
  const [isOpening, setIsOpening] = useState(false);
  useEffect(() => () => search.current?.abort(), []);

  function open(store: StoreRecord, serviceId: Id, item?: MenuParams["item"]) {
    search.current?.abort();
    const from = item ? { item } : { analyticSpotlight };
    navigation.navigate("StoreItemListingScreen", { store, serviceId, deliveryMethod, ...from });
    if (analyticSpotlight && !item)
      Analytics.logSpotlightItemClick({
        spotlight_id: analyticSpotlight.id,
        store_id: store.store_id,
      });
  }

  return {
    open,
    isOpening,
    /** Gives up what is still being opened. */
    cancel: () => search.current?.abort(),

    /** Asks for the store's own record first. Only the latest press opens, and only its screen's. */
    async openDetail(storeId: Id, serviceId: Id, item?: MenuParams["item"]) {
      search.current?.abort();
      const { signal } = (search.current = new AbortController());
      const { latitude, longitude } = AppStore.getState().cart.deliveryAddress ?? {};
      setIsOpening(true);
      try {
        const place = { storeId, serviceId, latitude, longitude };
        const store = await StoreApi.getStoreDetail(place, signal);
        if (!signal.aborted && navigation.isFocused()) open(store, serviceId, item);
      } catch (error) {
        if (!signal.aborted) showFailure(error);
      } finally {
        if (search.current?.signal === signal) setIsOpening(false);
      }
    },
  };
}
