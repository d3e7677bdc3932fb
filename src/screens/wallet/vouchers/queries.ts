/*
 * Ties the voucher requests to React Query, so that screens get cached data and can leave a
 * request's signal to the query. Both voucher lists are paged by following the link of the next
 * page.
 */
import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";

import { entriesOf, listOf } from "@/core/api/answers";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";

import {
  type TopupField,
  VoucherApi,
  type VoucherCategory,
  VoucherTopupFieldApi,
} from "./VoucherApi";

const all: VoucherCategory = { name: "All" };

/**
 * The cache holds the server's answer alone; "All" is added by `select` when the hook reads it.
 * For five minutes the answer counts as fresh and isn't fetched again on mount.
 */
const categoriesQuery = queryOptions({
  queryKey: ["get-voucher-category-list"],
  queryFn: async ({ signal }) => (await VoucherApi.getVoucherCategory(signal)).data,
  staleTime: 5 * minute,
});

/** "All", and whatever else there is. */
export const useVoucherCategory = () =>
  useQuery({ ...categoriesQuery, select: (categories) => [all, ...entriesOf(categories)] });

/**
 * With the category in the key, each one keeps its own pages and they never mix.
 */
export const useGetVoucherList = (category?: string) =>
  usePagedQuery({
    queryKey: ["get-voucher-list", category],
    fetchPage: ({ link }, signal) => VoucherApi.getVouchers(category, link, signal),
    idOf: () => undefined,
  });

export const useGetMyVoucherList = () =>
  usePagedQuery({
    queryKey: ["get-my-voucher-list"],
    fetchPage: ({ link }, signal) => VoucherApi.getMyVouchers(link, signal),
    idOf: () => undefined,
  });

/**
 * A failed call is tried once more after 3 seconds before its error shows. Mutations don't retry
 * by default, so the account check needs this to be repeated at all.
 */
const repeatOnce = { retry: 1, retryDelay: 3000 };

const topupFieldsQuery = (slug: string) =>
  queryOptions({
    queryKey: ["topup-field", slug],
    queryFn: async ({ signal }) =>
      listOf<TopupField>((await VoucherTopupFieldApi.getFields(slug, signal)).data),
    ...repeatOnce,
  });

/** What an account elsewhere is named by. */
export const useTopupFields = (slug: string, { enabled }: { enabled: boolean }) =>
  useQuery({ ...topupFieldsQuery(slug), enabled });

/** Whose account elsewhere it is. */
export const useVerifyTopupAccountMutation = () =>
  useMutation({ mutationFn: VoucherTopupFieldApi.verify, ...repeatOnce });
