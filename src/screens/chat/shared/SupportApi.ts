import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf, recordOf } from "@/core/api/answers";
import { request } from "@/core/api/request";
import { minute, second } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

/** A line on which the platform's people can be called. */
export interface ContactLine {
  /** For showing, without its leading 0. */
  phone: string;
  /** For dialling. */
  phone_standard: string;
  icon?: string | null;
}

/** Recruiting of drivers and of stores, and support. */
type Team = "hr" | "sale" | "support";
type ContactInfo = Partial<Record<Team, ContactLine[] | null>>;

export const SupportApi = {
  async getContactInfo(signal?: AbortSignal) {
    const { data } = await request.get<{ data?: unknown }>("/api/v1/contact", { signal });
    return recordOf<ContactInfo>(data);
  },

  /** About an order, or about a parcel's or taxi's trip. */
  sendSupportTelegram: (body: {
    order_id?: Id;
    request_id?: Id;
    subject: string;
    message: string;
  }) => request.post<{ message?: string }>("/api/v1/telegram/support", body, { isUnread: true }),

  sendToTelegramChannel: (enquiry: { subject: string; message: string; channel: "hr" | "sale" }) =>
    request.post<{ message?: string }>("/api/v1/telegram/support/contact", enquiry, {
      isUnread: true,
    }),
};

const contactsQuery = queryOptions({
  queryKey: ["contact-support"],
  queryFn: ({ signal }) => SupportApi.getContactInfo(signal),
  staleTime: 5 * minute,
});

/** The lines of one team. */
export const useContactSupport = (team: Team = "support") =>
  useQuery({
    ...contactsQuery,
    select: (info) => listOf<ContactLine>(info[team] ?? []),
    retryDelay: 5 * second,
  });
