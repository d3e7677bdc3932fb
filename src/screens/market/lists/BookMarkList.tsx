import { useOnFocus } from "@/core/hooks/useOnFocus";

import { MarketApi } from "../parts/MarketApi";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** The ads that the person keeps. */
export default function BookMarkList() {
  const ads = useAds({ name: "favourites", fetchAds: MarketApi.getListFavorite });
  useOnFocus(() => void (ads.list.first && ads.reload()));
  return <AdList ads={ads} empty={{ text: "No favorite ads yet." }} searchHint="e.g. iPhone 16" />;
}
