/*
 * Loads one donee by id through React Query, and waits while there is no id.
 */
import { useQuery } from "@tanstack/react-query";

import { DonationApi } from "@/core/api/DonationApi";
import type { Id } from "@/core/utils/sameId";

export const useQueryDoneeDetail = (id?: Id) =>
  useQuery({
    queryKey: ["queryDoneeDetail", String(id)],
    // The assertion holds because enabled keeps this from running by itself without an id.
    queryFn: ({ signal }) => DonationApi.getDoneeDetail(id!, signal),
    enabled: !!id,
    gcTime: 120_000,
  });
