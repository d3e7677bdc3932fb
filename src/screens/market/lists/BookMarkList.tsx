/*
 * Lists the ads marked as favorites, with a search but no filter, and offers all ads when there
 * are none.
 */
import { useNavigation } from "@react-navigation/native";

import { useOnFocus } from "@/core/hooks/useOnFocus";

import { MarketApi } from "../parts/MarketApi";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** The ads that the person keeps. */
export default function BookMarkList() {
  const navigation = useNavigation();
  const ads = useAds({ name: "favourites", fetchAds: MarketApi.getListFavorite });
  // Skipped until a first page exists, as the query loads that by itself.
  useOnFocus(() => void (ads.list.first && ads.reload()));
  const action = { title: "All Ads", onPress: () => navigation.navigate("ListAds") };
  return (
    <AdList
      ads={ads}
      empty={{ text: "No favorite ads yet.", action }}
      searchHint="e.g. iPhone 16"
    />
  );
}
