import { type as shape } from "superstruct";

import { entriesOf, id, listOf, parse, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface PhoneOperator {
  title: string;
  logo?: string | null;
  /** The first three digits of its numbers. */
  prefixes?: string[] | null;
}

interface Catalogue {
  data: unknown;
  payments?: PaymentProvider[] | null;
  cards?: PaymentCard[] | null;
  predefined_amount?: (number | string)[] | null;
  pin_enabled?: unknown;
}

export interface TopUpOrder {
  /** Its title. */
  operator: string;
  /** The gateway's `value`, or the `card_type` of a saved method. */
  payment_gateway: string;
  amount: string;
}

export interface TopUpHistoryRecord {
  id: Id;
  image?: string | null;
  operator?: string | null;
  date?: string | null;
  service?: "pin" | (string & {}) | null;
  amount?: number | string | null;
  phone?: string | null;
  /** The code to type into the phone, once there is one. */
  pin?: number | string | null;
  /** Stands in the place of the code. */
  message?: string | null;
}

const phone = "/api/v1/customer/phone";
const purchase = shape({ payment_id: id() });

export const PhoneTopUpApi = {
  /** What airtime can be bought, and how it can be paid. */
  async getPredefinedData(signal?: AbortSignal) {
    const answer = await request.get(`${phone}/operators`, { signal });
    const body = recordOf<Catalogue>(answer);
    const { predefined_amount } = body;
    return {
      operators: listOf<PhoneOperator>(body.data),
      payments: entriesOf(body.payments),
      cards: entriesOf(body.cards),
      predefined_amount: Array.isArray(predefined_amount) ? predefined_amount.map(String) : [],
      pin_enabled: body.pin_enabled === true,
    };
  },

  /** Tops a number up, once it is paid by the id that comes back. */
  topupPinless: async (body: TopUpOrder & { phone: string }, idempotencyKey?: string) =>
    parse(purchase, await request.post(`${phone}/topup/pinless`, body, { idempotencyKey })),

  /** The same for a code, which then stands in the history. */
  topupPin: async (body: TopUpOrder, idempotencyKey?: string) =>
    parse(purchase, await request.post(`${phone}/topup/pin`, body, { idempotencyKey })),

  /** @param link The next page's address, as the page before it names it. */
  getHistory: (link?: string, signal?: AbortSignal) =>
    request.get<ApiEnvelope<TopUpHistoryRecord[]>>(link ?? `${phone}/history`, { signal }),
};
