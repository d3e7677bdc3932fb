/*
 * Loads donees page by page, asking by page number alone, and tells them apart by id across pages.
 */
import { DonationApi } from "@/core/api/DonationApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";

/** Those to whom people can donate. */
export const useDoneeList = () =>
  usePagedQuery({
    queryKey: ["donee-list"],
    fetchPage: ({ number }, signal) => DonationApi.getDoneeList({ page: number }, signal),
    idOf: ({ id }) => id,
    gcTime: 0,
  });
