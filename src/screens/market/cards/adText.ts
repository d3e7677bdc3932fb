import type { MarketPost } from "../parts/MarketPost";

/** The price as the seller wrote it. */
export const priceOf = ({ currency, price }: Pick<MarketPost, "currency" | "price">) =>
  `${currency === "usd" ? "$" : "R"} ${price ?? ""}`.trim();

export const dateOf = ({ created_date }: MarketPost) => created_date?.slice(0, 10) ?? "";
