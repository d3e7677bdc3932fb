import { queryOptions } from "@tanstack/react-query";

import { type Page, ProfileApi } from "@/core/api/ProfileApi";

/** The server's content pages. */
export const pagesQuery = queryOptions({
  queryKey: ["pages"],
  queryFn: ({ signal }) => ProfileApi.getPages(signal),
});

/** The names by which the app looks for pages. */
export const PageName = {
  market: "Buy & Sell Marketplace Terms",
  cards: "Credit/Debit Card Terms & Conditions",
  terms: "Terms & Conditions",
  privacy: "Privacy Policy",
} as const;

export const findPage = (pages: Page[] | undefined, name: string) =>
  pages?.find(({ page_name }) => page_name === name);
