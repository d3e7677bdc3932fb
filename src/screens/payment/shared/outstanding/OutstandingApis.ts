/*
 * Talks to the server about rides that weren't paid in full: the total owed, the paged history,
 * one ride's detail and the request that starts its payment. The detail screen takes the id from
 * the record it was opened with and uses it for both getOutstandingHistoryDetail and
 * payOutstanding.
 */
import { type } from "superstruct";

import { entriesOf, id as anId, parse, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

/** What the person owes for earlier rides, in all. */
export interface OutstandingSummary {
  amount?: number | string | null;
}

export interface OutstandingRecord {
  id: Id;
  amount: number | string;
  /** "Unpaid" while it is due. */
  status?: string | null;
  service_no?: string | null;
  service_date?: string | null;
  description?: string | null;
  trip_id?: Id | null;
  /**
   * These carry no id, so PaidWith has to fill one in before it can show the card.
   */
  paid_by_card?: Pick<PaymentCard, "icon" | "mask" | "expire_at"> | null;
  paid_by_provider?: Pick<PaymentProvider, "icon" | "value"> | null;
}

export interface OutstandingDetail {
  data: OutstandingRecord;
  /** How this one can be paid. */
  payment: PaymentProvider[];
  cards: PaymentCard[];
}

/**
 * payment_id is the one field demanded of the pay answer; the detail screen's plan hands it on
 * through idOf.
 */
const opened = type({ payment_id: anId() });
const outstanding = "/api/v1/customer/outstanding";

export const OutstandingApis = {
  checkOutstanding: (signal?: AbortSignal) =>
    request.get<{ data?: OutstandingSummary | null }>(outstanding, { signal }),

  /** @param link The next page's address, as the page before it names it. */
  getOutstandingHistoryListing: (link?: string, signal?: AbortSignal) =>
    request.get<ApiEnvelope<OutstandingRecord[]>>(link ?? `${outstanding}/histories`, { signal }),

  async getOutstandingHistoryDetail(id: Id, signal?: AbortSignal): Promise<OutstandingDetail> {
    const path = `${outstanding}/detail/${segment(id)}`;
    const { data, payment, cards } = await request.get<OutstandingDetail>(path, { signal });
    // The type argument on get is only a compile-time claim, so each part goes through a runtime
    // helper before it is returned.
    return { data: recordOf(data), payment: entriesOf(payment), cards: entriesOf(cards) };
  },

  // An answer here means the payment was created, not that it went through; the detail screen
  // reads the ride's status for that.
  payOutstanding: async (
    id: Id,
    body: { card_id?: Id; payment_type?: string },
    idempotencyKey?: string,
  ) =>
    parse(
      opened,
      await request.post(`${outstanding}/pay/${segment(id)}`, body, { idempotencyKey }),
    ),
};
