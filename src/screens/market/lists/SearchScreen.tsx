import type { ScreenProps } from "@/core/navigation";

import { MarketApi } from "../parts/MarketApi";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** The ads whose title holds what was searched for on the market's home. */
export default function SearchScreen({ route }: ScreenProps<"SearchScreen">) {
  const search = route.params?.search ?? "";
  const ads = useAds({
    name: "search",
    initial: { title: search },
    // The first page goes without its number.
    fetchAds: ({ title, page }, signal) =>
      MarketApi.getAdsList({ title, page: page === 1 ? undefined : page }, signal),
    enabled: !!search,
  });
  return <AdList ads={ads} empty={{ text: "no_match_ads" }} />;
}
