/*
 * Wraps the server calls for plans and subscriptions. Both history calls run through one helper,
 * which turns the filters into query parameters and takes the list out of the answer. Beginning a
 * subscription has two calls: a check that also tells the wallet's balance, and the one that
 * subscribes from that wallet.
 */
import { listBody, listOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import { formatWireTime } from "@/core/i18n/dates";
import type { Id } from "@/core/utils/sameId";

export interface VantraPlan {
  id: Id;
  name?: string | null;
  /** Dollars. */
  price: string | number;
  description?: string | null;
  available?: boolean | number | null;
  features?: { name?: string | null }[] | null;
}

export interface VantraSubscription {
  name?: string | null;
  description?: string | null;
  starts_at?: string | null;
  ends_at?: string | null;
  features?:
    | { name?: string | null; used?: string | number | null; remian?: string | number | null }[]
    | null;
}

interface HistoryFilters {
  sort?: string;
  page?: number;
  perPage?: number;
  /** Both or neither. */
  fromDate?: Date;
  toDate?: Date;
  isAvailable?: boolean;
}

const vantra = "/api/v1/customer/vantra";

/**
 * Keeps the first ten characters of the wire time, the length of a date such as 2024-05-01.
 */
const toDay = (date: Date) => formatWireTime(date).slice(0, 10);

/**
 * Empty text and zero count as unset for sort, page and size, so page 0 is left undefined. The
 * date filter needs both ends and joins them with a comma. Availability is compared with undefined
 * instead, because `false` is a real choice and has to go out as 0.
 */
const toQuery = ({ sort, page, perPage, fromDate, toDate, isAvailable }: HistoryFilters) => ({
  sort: sort || undefined,
  page: page || undefined,
  per_page: perPage || undefined,
  "filter[date_between]": fromDate && toDate && `${toDay(fromDate)},${toDay(toDate)}`,
  "filter[is_available]": isAvailable === undefined ? undefined : Number(isAvailable),
});

const getPage = async (link: string, filters: HistoryFilters, signal?: AbortSignal) =>
  listBody(
    await request.get<ApiEnvelope<VantraSubscription[]>>(link, {
      query: toQuery(filters),
      signal,
    }),
  );

/** The membership, which the server keeps. */
export const VantraApi = {
  getHistory: (filters: HistoryFilters = {}, signal?: AbortSignal) =>
    getPage(`${vantra}/history`, filters, signal),

  /** The next page, whose address holds its number and size already. */
  getHistoryByLink: (
    link: string,
    filters: Omit<HistoryFilters, "page" | "perPage"> = {},
    signal?: AbortSignal,
  ) => getPage(link, filters, signal),

  // The data is typed as unknown until `listOf` makes a list of plans from it.
  getAllSubscriptionPlans: async (signal?: AbortSignal) =>
    listOf<VantraPlan>((await request.get<{ data: unknown }>(`${vantra}/plan`, { signal })).data),

  /** Whether a subscription may begin, and what the wallet holds for it. */
  checkForSubscription: (id: Id) =>
    request.post<{ wallet?: string | number | null }>(
      `${vantra}/subscribe/check/${segment(id)}`,
      {},
      { timeout: patience },
    ),

  subscribeWithWalletBalance: (id: Id, idempotencyKey?: string) =>
    request.post(`${vantra}/subscribe/${segment(id)}`, {}, { idempotencyKey, isUnread: true }),
};
