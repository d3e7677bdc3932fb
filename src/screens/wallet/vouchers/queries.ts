import { useMutation, useQuery } from "@tanstack/react-query";

import { entriesOf, listOf } from "@/core/api/answers";
import { usePagedQuery } from "@/core/api/usePagedQuery";

import {
  type TopupField,
  VoucherApi,
  type VoucherCategory,
  VoucherTopupFieldApi,
} from "./VoucherApi";

const all: VoucherCategory = { name: "All" };

/** "All", and whatever else there is. */
export const useVoucherCategory = () =>
  useQuery({
    queryKey: ["get-voucher-category-list"],
    queryFn: async ({ signal }) => (await VoucherApi.getVoucherCategory(signal)).data,
    staleTime: 300_000,
    select: (categories) => [all, ...entriesOf(categories)],
  });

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

const repeatOnce = { retry: 1, retryDelay: 3000 };

/** What an account elsewhere is named by. */
export const useTopupFields = (slug: string, { enabled }: { enabled: boolean }) =>
  useQuery({
    queryKey: ["topup-field", slug],
    queryFn: async ({ signal }) =>
      listOf<TopupField>((await VoucherTopupFieldApi.getFields(slug, signal)).data),
    enabled,
    ...repeatOnce,
  });

/** Whose account elsewhere it is. */
export const useVerifyTopupAccount = () =>
  useMutation({ mutationFn: VoucherTopupFieldApi.verify, ...repeatOnce });
