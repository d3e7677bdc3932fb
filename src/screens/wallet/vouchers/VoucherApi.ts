import { type as shape } from "superstruct";

import { id, listBody, parse } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { request } from "@/core/api/request";
import { readFlags, withReadFlags } from "@/core/utils/flags";

export interface VoucherCategory {
  name: string;
  /** "All" has none. */
  slug?: string;
}

/** One that can be bought. */
export interface VoucherValue {
  slug: string;
  name?: string | null;
  /** Dollars, as are all amounts here. */
  value: number | string;
  original_value?: number | string | null;
}

export interface VoucherRecord {
  name?: string | null;
  description?: string | null;
  image?: string | null;
  badges?: string[] | null;
  is_active?: boolean;
  /** Its name. */
  category?: string | null;
  /** The buyer picks one of the values; else types an amount between the two bounds. */
  is_selected_value?: boolean;
  allowed_values?: VoucherValue[] | null;
  min_value?: number | string | null;
  max_value?: number | string | null;
  /** It goes straight to an account elsewhere. */
  is_direct?: boolean;
}

/** How vouchers can be paid. */
export interface VoucherPayments {
  allowed_payment?: { wallet?: boolean } | null;
  cards?: PaymentCard[] | null;
  payments?: PaymentProvider[] | null;
}

type VoucherListPage = ApiEnvelope<VoucherRecord[]> & VoucherPayments;

/** What names an account elsewhere, such as its `userId` and `zoneId`. */
export type AccountValues = Record<string, string>;

export interface VoucherPurchaseRequest {
  slug: string;
  amount: number;
  /** The gateway's `value` or the card's `card_type`; empty for the wallet. */
  payment_gateway: string;
  fields?: AccountValues;
}

export interface BoughtVoucher {
  name?: string | null;
  description?: string | null;
  image?: string | null;
  amount?: number | string | null;
  /** Empty when there is none. */
  code?: string | null;
}

export interface TopupField {
  name: string;
  lable?: string | null;
}

const voucher = "/api/v1/customer/voucher";
const purchase = shape({ voucher_payment_id: id() });

export const VoucherApi = {
  getVoucherCategory: (signal?: AbortSignal) =>
    request.get<{ data?: VoucherCategory[] }>(`${voucher}/categories`, { signal }),

  /** @param link The next page's address, as the page before it names it. */
  async getVouchers(category?: string, link?: string, signal?: AbortSignal) {
    const query = { "filter[category]": category };
    const page = listBody(
      await request.get<VoucherListPage>(link ?? `${voucher}s`, { query, signal }),
    );
    return {
      ...page,
      data: page.data.map((one) =>
        withReadFlags(one, ["is_active", "is_selected_value", "is_direct"]),
      ),
      allowed_payment: readFlags(page.allowed_payment),
    };
  },

  purchaseVoucher: async (body: VoucherPurchaseRequest, idempotencyKey?: string) =>
    parse(purchase, await request.post(`${voucher}/purchase`, body, { idempotencyKey })),

  getMyVouchers: (link?: string, signal?: AbortSignal) =>
    request.get<ApiEnvelope<BoughtVoucher[]>>(link ?? `${voucher}/histories`, { signal }),
};

export const VoucherTopupFieldApi = {
  getFields: (slug: string, signal?: AbortSignal) =>
    request.get<{ data?: TopupField[] }>(`${voucher}/topup/fields`, { query: { slug }, signal }),

  /** Tells whose account it is. Where there is none, the record may be missing, too. */
  verify: async (body: { fields: AccountValues; slug: string }) => {
    const path = `${voucher}/verify/account`;
    const { data } = await request.post<{ data?: { user?: string | null } | null }>(path, body);
    return { user: data?.user };
  },
};
