import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "@/core/api/answers";
import type { PaymentCard, PaymentCardList } from "@/core/api/payments";

import { PaymentApi } from "../PaymentApi";

/** Where the saved methods are asked for, which decides what may be paid with them. */
export type CardService = "taxi" | "voucher" | "giftcard" | "donation";

interface Filter {
  per_page?: number;
  service?: CardService;
}

/** Of every list of them. */
export const savedCardsKey = ["payment-method-card-list"];

const savedCardsQuery = ({ per_page, service }: Filter) =>
  queryOptions({
    queryKey: [...savedCardsKey, per_page, service],
    queryFn: async ({ signal }): Promise<PaymentCardList> => {
      const answer = await PaymentApi.getAllCards({ per_page, service }, signal);
      return { ...answer, data: listOf<PaymentCard>(answer.data) };
    },
    retry: 1,
    retryDelay: 2000,
  });

/** The cards and accounts that the person has saved, and what kinds may be added. */
export const useCardListApi = (filter: Filter = {}, { enabled }: { enabled?: boolean } = {}) =>
  useQuery({ ...savedCardsQuery(filter), enabled });
