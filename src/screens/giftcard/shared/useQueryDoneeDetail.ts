import { useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { DonationApi } from "./DonationApi";

export const useQueryDoneeDetail = (id?: Id) =>
  useQuery({
    queryKey: ["queryDoneeDetail", String(id)],
    queryFn: ({ signal }) => DonationApi.getDoneeDetail(id!, signal),
    enabled: !!id,
    gcTime: 120_000,
  });
