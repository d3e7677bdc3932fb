import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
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

/** What the menu opens with beside the store. */
type Extras = Pick<MenuParams, "item" | "deliveryMethod">;

/** Opens the menus of a list's stores. Each store opens under one service. */
export function useStoreMenu({ deliveryMethod, analyticSpotlight }: MenuOptions = {}) {
  const navigation = useNavigation();
  const search = useRef<AbortController>(undefined);
  const [isOpening, setIsOpening] = useState(false);
  useEffect(() => () => search.current?.abort(), []);

  function open(store: StoreRecord, serviceId: Id, extras: Extras = {}) {
    search.current?.abort();
    const spotlight = extras.item ? undefined : analyticSpotlight;
    navigation.navigate("StoreItemListingScreen", {
      store,
      serviceId,
      deliveryMethod,
      analyticSpotlight: spotlight,
      ...extras,
    });
    if (spotlight)
      Analytics.logSpotlightItemClick({ spotlight_id: spotlight.id, store_id: store.store_id });
  }

  return {
    open,
    isOpening,
    /** Gives up what is still being opened. */
    cancel: () => search.current?.abort(),

    /**
     * Asks for the store's own record first. Only the latest press opens, and only its screen's.
     * @returns Whether it has.
     */
    async openDetail(storeId: Id, serviceId: Id, extras?: Extras) {
      search.current?.abort();
      const { signal } = (search.current = new AbortController());
      const { latitude, longitude } = AppStore.getState().cart.deliveryAddress ?? {};
      setIsOpening(true);
      try {
        const place = { storeId, serviceId, latitude, longitude };
        const store = await StoreApi.getStoreDetail(place, signal);
        if (signal.aborted || !navigation.isFocused()) return false;
        open(store, serviceId, extras);
        return true;
      } catch (error) {
        if (!signal.aborted) showFailure(error);
        return false;
      } finally {
        if (search.current?.signal === signal) setIsOpening(false);
      }
    },
  };
}
