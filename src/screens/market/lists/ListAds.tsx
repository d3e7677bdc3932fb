/*
 * Lists all ads, narrowed to one category or sorted if the route says so.
 */
import type { ScreenProps } from "@/core/navigation";

import { MarketApi } from "../parts/MarketApi";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** All ads, or those of a category. */
export default function ListAds({ route }: ScreenProps<"ListAds">) {
  const { categoryId, sort } = route.params ?? {};
  // The sort is part of the name because it isn't among the filters that useAds puts into the key.
  const ads = useAds({
    name: `all ${sort ?? ""}`,
    initial: { category: categoryId ? [categoryId] : [] },
    fetchAds: (filter, signal) => MarketApi.getAdsList({ ...filter, sort }, signal),
  });
  return (
    <AdList
      ads={ads}
      empty={{ text: "msg_empty_ads" }}
      searchHint="e.g. iPhone 16"
      filter="plain"
    />
  );
}
