/** The built-in entries of the service list. */
export const slugs = {
  taxi: "rides",
  express: "express",
  /** Its page holds the express history. */
  express_miniapp: "superapp-courier",
  market: "market",
  games: "games",
  cloud: "cloud",
  food: "food",
  topup: "topup",
  store: "store",
  shop: "shop",
} as const;

export const ServiceIds = {
  FOOD: 1,
  GROCERY: 2,
  RETAIL_STORES: 3,
  ONLINE_SHOPS: 4,
  FLOWER: 5,
  slugs,
} as const;
