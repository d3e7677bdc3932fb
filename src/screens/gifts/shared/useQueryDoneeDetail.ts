/*
 * Fetches one donee's details, cached per id and kept for two minutes after the last component
 * using them unmounts.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { DonationApi } from "@/core/api/DonationApi";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

const doneeQuery = (id?: Id) =>
  queryOptions({
    queryKey: ["queryDoneeDetail", String(id)],
    // `enabled` holds back automatic fetches until there is an id, which the `!` relies on.
    queryFn: ({ signal }) => DonationApi.getDoneeDetail(id!, signal),
    enabled: !!id,
    gcTime: 2 * minute,
  });

export const useQueryDoneeDetail = (id?: Id) => useQuery(doneeQuery(id));
