/*
 * Names the market's entries in the query cache, so that loading and refreshing meet on the same
 * keys.
 */
import type { Id } from "@/core/utils/sameId";

export const marketKeys = {
  ads: (list: string, choices?: object) => ["queryAdsList", list, choices ?? {}],
  featured: ["infiniteQueryFeatureAds"],
  categories: ["queryMarketCategories"],
  provinces: ["queryMarketProvinces"],
  tags: ["queryMarketTags"],
  inbox: ["queryGetInbox"],
  // Ids become text, so 7 and "7" share one entry.
  detail: (id?: Id | null) => ["queryAdsDetail", String(id ?? "")],
  similar: (category?: Id | null) => ["queryListAdsByCategory", String(category ?? "")],
  comments: (id?: Id | null) => ["queryCommentList", String(id ?? "")],
};
