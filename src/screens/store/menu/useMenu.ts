import { useNavigation } from "@react-navigation/native";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { AllParams } from "@/core/navigation";

import { useFavorites } from "../shared/card/useFavorites";
import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { shareStore } from "../shared/shareStore";

export interface LayoutProps {
  origin: MenuOrigin;
  params: AllParams["StoreItemListingScreen"];
}

/** What every menu leads to. */
export function useMenu({ origin, params }: LayoutProps) {
  const navigation = useNavigation();
  const close = useCloseScreen();
  const { store, deliveryMethod } = origin;
  const favorites = useFavorites(deliveryMethod);
  // A store's own answer knows the hearts of deliveries only.
  const isDelivery = !deliveryMethod || deliveryMethod === "delivery";
  const liked = isDelivery ? store : (params.store ?? store);
  return {
    goBack() {
      if (params.returnHomeScreen) navigation.navigate("HomeScreen");
      else close();
    },
    search: () => navigation.navigate("StoreItemListingSearchScreen", origin),
    showInfo: () =>
      navigation.navigate("StoreInfoScreen", { store, title: store.company_name ?? "" }),
    share: () => void shareStore(store),
    isFavorite: favorites.isFavorite(liked),
    toggleFavorite: () => favorites.toggle(liked, params.onFavoriteChange),
  };
}

export type Menu = ReturnType<typeof useMenu>;
