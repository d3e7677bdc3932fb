import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import type { AllParams } from "@/core/navigation";
import { AppStore } from "@/core/store";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import { type Favorites, withOwnHeart } from "../favorites/useFavorites";
import { StoreApi } from "../StoreApi";

type MenuParams = AllParams["StoreItemListingScreen"];

export interface MenuOptions {
  deliveryMethod?: DeliveryMethod;
  /** The list's. Its menus begin with them, and change them. */
  favorites?: Favorites;
  /** Where the stores are listed, for the analytics of an order. */
  analyticSpotlight?: MenuParams["analyticSpotlight"];
}

/** What the menu opens with beside the store. */
type Extras = Pick<MenuParams, "item" | "deliveryMethod">;

/** A store that was pressed, or another outlet of it. */
type Pressed = Pick<StoreRecord, "store_id" | "is_favorite">;

/** Opens the menus of a list's stores. Each store opens under one service. */
export function useStoreMenu(options: MenuOptions = {}) {
  const { deliveryMethod, favorites, analyticSpotlight } = options;
  const navigation = useNavigation();
  const search = useRef<AbortController>(undefined);
  const [isOpening, setIsOpening] = useState(false);
  useEffect(() => () => search.current?.abort(), []);

  const methodOf = (extras: Extras) =>
    "deliveryMethod" in extras ? extras.deliveryMethod : deliveryMethod;

  function open(store: StoreRecord, serviceId: Id, extras: Extras = {}) {
    search.current?.abort();
    const spotlight = extras.item ? undefined : analyticSpotlight;
    const method = methodOf(extras);
    const hearts = method === deliveryMethod ? favorites : undefined;
    navigation.navigate("StoreItemListingScreen", {
      store: hearts ? { ...store, is_favorite: hearts.find(store) } : store,
      serviceId,
      deliveryMethod: method,
      onFavoriteChange: hearts && ((isFavorite) => hearts.learn(store, isFavorite)),
      analyticSpotlight: spotlight,
      item: extras.item,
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
    async openDetail({ store_id, is_favorite }: Pressed, serviceId: Id, extras: Extras = {}) {
      search.current?.abort();
      const { signal } = (search.current = new AbortController());
      const { latitude, longitude } = AppStore.getState().cart.deliveryAddress ?? {};
      setIsOpening(true);
      try {
        const place = { storeId: store_id, serviceId, latitude, longitude };
        const detail = await StoreApi.getStoreDetail(place, signal);
        if (signal.aborted || !navigation.isFocused()) return false;
        const store = withOwnHeart(detail, methodOf(extras));
        open({ ...store, is_favorite: is_favorite ?? store.is_favorite }, serviceId, extras);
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
