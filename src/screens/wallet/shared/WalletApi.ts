/*
 * Gathers the wallet's requests with the shapes of what they send and receive: the history,
 * transfers and withdrawals. The methods hold no state; caching and paging are left to the hooks
 * that call them. The two histories page differently, as the movements are asked for by page
 * number while the withdrawals follow the address given by the previous page.
 */
import { recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { patience, request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface WalletTransaction {
  order_no?: string | null;
  /** Of the order that the money moved for. */
  order_id?: Id | null;
  /**
   * `string & {}` admits types unknown here while editors still suggest the two named ones. Code
   * that branches on it needs a fallback.
   */
  type: "Credit" | "Debit" | (string & {});
  /**
   * Kept as text and printed as it comes, so it must be converted before any sum.
   */
  amount: string;
  description?: string | null;
  store_name?: string | null;
  date?: string | null;
}

/**
 * Also goes into the query key of the history list, so each combination of values is cached as a
 * list of its own.
 */
export interface HistoryFilter {
  perPage?: number;
  type?: string;
  filterFor?: string;
}

export interface Transfer {
  amount: string;
  /** The national number, as digits without the leading 0. */
  phone: string;
  provider: string;
  country_code: string;
}

export interface WalletTransferCheck {
  receiver_name?: string | null;
  receiver_image?: string | null;
  phone_display?: string | null;
}

export interface WithdrawalRecord {
  id: Id;
  date?: string | null;
  request?: string | null;
  /** Empty until it is approved. */
  approve?: string | null;
  description?: string | null;
  status: "submitted" | "approved" | "declined" | (string & {});
}

/**
 * Translates the app's names into the server's: `perPage` is sent as `per_page` and `filterFor` as
 * `for`.
 */
export const WalletApi = {
  history: (
    { perPage, type, filterFor, page }: HistoryFilter & { page?: number },
    signal?: AbortSignal,
  ) =>
    request.get<ApiEnvelope<WalletTransaction[]>>("/api/v1/customer/wallet/history", {
      query: { per_page: perPage, type, for: filterFor, page },
      dropEmpty: true,
      signal,
    }),

  /** Tells who would receive the money. */
  async transferCheck(body: Transfer) {
    const path = "/api/v1/wallet/transfer/check";
    // The answer is typed as unknown and goes through `recordOf` before it is returned, so callers
    // do not read the raw body. The timeout is set explicitly for this call.
    const { data } = await request.post<{ data: unknown }>(path, body, { timeout: patience });
    return recordOf<WalletTransferCheck>(data);
  },
  // Takes the same fields as the check plus the password and a description, so a checked transfer
  // can be sent on unchanged. A repeat of one transfer should carry the same idempotency key, and
  // a new transfer a new one.
  transfer: (body: Transfer & { password: string; description: string }, idempotencyKey?: string) =>
    request.post<{ message?: string }>("/api/v1/wallet/transfer", body, {
      idempotencyKey,
      isUnread: true,
    }),

  /** @param next The next page's address, as the page before it names it. */
  getWithdrawalHistory: (
    next?: string | null,
    { perPage }: { perPage?: number } = {},
    signal?: AbortSignal,
  ) =>
    request.get<ApiEnvelope<WithdrawalRecord[]>>(next || "/api/v1/wallet/withdrawal/history?", {
      query: { per_page: perPage },
      dropEmpty: true,
      signal,
    }),
  // The amount travels as text here too, and the key works as in `transfer`.
  requestWithdrawal: (body: { amount: string; bank: string }, idempotencyKey?: string) =>
    request.post<{ message?: string }>("/api/v1/wallet/withdrawal", body, {
      idempotencyKey,
      isUnread: true,
    }),
};
