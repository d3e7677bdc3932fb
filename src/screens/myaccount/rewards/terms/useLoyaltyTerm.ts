import { queryOptions, useQuery } from "@tanstack/react-query";

import { HomeContentApi } from "@/core/api/HomeContentApi";

/** The server tells its pages apart by these names. */
const pageNames = {
  term: "Loyalty Terms & Conditions",
  item: "Loyalty Item Terms and Conditions",
  coupon: "Loyalty Coupon Terms and Conditions",
  luckDraw: "Loyalty Lucky Draw Terms and Conditions",
  donation: "Loyalty Donation Terms and Conditions",
};

export type TermKind = keyof typeof pageNames;

const termsQuery = queryOptions({
  queryKey: ["loyalty-term"],
  queryFn: ({ signal }) => HomeContentApi.getLoyaltyTerms(signal),
  refetchOnWindowFocus: false,
});

/** The terms of one kind of redemption, or with "term" those of the whole programme. */
export const useLoyaltyTerm = (kind: TermKind) =>
  useQuery({
    ...termsQuery,
    select: ({ data }) => data.find(({ page_name }) => page_name === pageNames[kind]) ?? null,
  });
