/*
 * Gathers the actions that a menu's layout offers: going back, search, store details, sharing and
 * the heart. Layouts call these and needn't know the routes behind them.
 */
import { useNavigation } from "@react-navigation/native";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { AllParams } from "@/core/navigation";

import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { shareStore } from "../shared/shareStore";
import { useHeart } from "./useHeart";

export interface LayoutProps {
  origin: MenuOrigin;
  params: AllParams["StoreItemListingScreen"];
}

/** What every menu leads to. */
export function useMenu({ origin, params }: LayoutProps) {
  const navigation = useNavigation();
  const close = useCloseScreen();
  const { store } = origin;
  const heart = useHeart(origin, params);
  return {
    // A menu opened with returnHomeScreen goes to the home screen, others just close.
    goBack() {
      if (params.returnHomeScreen) navigation.navigate("HomeScreen");
      else close();
    },
    search: () => navigation.navigate("StoreItemListingSearchScreen", origin),
    showInfo: () =>
      navigation.navigate("StoreInfoScreen", { store, title: store.company_name ?? "" }),
    share: () => void shareStore(store),
    ...heart,
  };
}

/**
 * Follows from what the hook returns, so a new action shows up here by itself.
 */
export type Menu = ReturnType<typeof useMenu>;
