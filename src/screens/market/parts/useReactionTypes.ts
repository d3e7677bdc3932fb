import { useEffect } from "react";

import { AppStore } from "@/core/store/index";
import { setReactionType } from "@/core/store/market";

import type { MarketPostPage } from "./MarketApi";

/** Only lists tell which reactions an ad can get. They are kept for the ad's own page. */
export function useReactionTypes(page: MarketPostPage | undefined) {
  const types = page?.reation_type;
  useEffect(() => {
    if (types) AppStore.dispatch(setReactionType(types));
  }, [types]);
}
