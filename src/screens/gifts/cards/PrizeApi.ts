import { type } from "superstruct";

import { listBody, parse, recordOf, id } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface Described {
  id: Id;
  name?: string | null;
  description?: string | null;
  image?: string | null;
  amount?: string | number | null;
  services?: string[] | null;
  stores?: string[] | null;
  /** Where the items are that the card can be spent on. */
  link_item?: string | null;
}

/** A card that the person owns. Amounts are dollars, shown as they come. */
export interface GiftCard extends Described {
  used?: string | number | null;
  remain?: string | number | null;
  expired?: string | null;
}

/** A picture to buy a card with, or a card on sale. */
export interface GiftCardOffer extends Described {
  period?: string | null;
  sale_price?: string | number | null;
}

export interface Greeting {
  message?: string | null;
  image?: string | null;
}

export interface GiftCardPurchase {
  gift_card_name?: string | null;
  gift_card_image?: string | null;
  date?: string | null;
  amount?: string | number | null;
  /** Set where it was bought for somebody else. */
  friend_name?: string | null;
  additional?: Greeting | null;
}

/** Its names come in each language, as `menu_en`. */
export interface GiftCardEligibleItem {
  id: Id;
  company?: string | null;
  menu_en?: string | null;
}

/** A page of offers, with the ways to pay for them. */
export interface OfferPage extends ApiEnvelope<GiftCardOffer[]> {
  allowed_payment?: { wallet?: boolean | number | null } | null;
  payment?: PaymentProvider[] | null;
  cards?: PaymentCard[] | null;
  template_amount?: (string | number)[] | null;
}

export interface GiftCardOrder {
  service_type: "gift_card";
  payment_type: "card" | "wallet";
  payment_option: string;
  amount: string;
  image?: string | null;
  phone?: string;
  country_code?: number;
  message?: string;
}

const prizes = "/api/v1/customer/prize";
const made = type({ id: id() });

/** A page by its address, as the page before it names it, or the first. */
const page = async <Body extends ApiEnvelope<object[]>>(path: string, signal?: AbortSignal) =>
  listBody(await request.get<Body>(path, { signal }));

export const PrizeApi = {
  getPrizeList: (link?: string, signal?: AbortSignal) =>
    page<ApiEnvelope<GiftCard[]>>(link ?? `${prizes}/list`, signal),

  async getPrizeHistoryList(
    purchaseFor: "all" | "me" | "friend",
    number: number,
    signal?: AbortSignal,
  ) {
    const query = {
      "filter[purchase_for]": purchaseFor === "all" ? undefined : purchaseFor,
      page: number,
    };
    return listBody(
      await request.get<ApiEnvelope<GiftCardPurchase[]>>(`${prizes}/history`, { query, signal }),
    );
  },

  /** @param link A card's `link_item`, or the next page's address. */
  getPrizeListItem: (link: string, signal?: AbortSignal) =>
    page<ApiEnvelope<GiftCardEligibleItem[]>>(link, signal),

  getPrizeListForSale: (link?: string, signal?: AbortSignal) =>
    page<OfferPage>(link ?? `${prizes}/sale`, signal),

  getGiftCardTemplates: (link?: string, signal?: AbortSignal) =>
    page<OfferPage>(link ?? `${prizes}/image/template`, signal),

  applyGiftCard: (code: string) =>
    request.post<{ message?: string }>(`${prizes}/apply/code`, { code }, { isUnread: true }),

  /** Makes the purchase. By wallet, that also pays it. */
  async purchaseGiftCard(order: GiftCardOrder, idempotencyKey?: string) {
    const { data } = await request.post<{ data: unknown }>("/api/v1/purchase/service", order, {
      idempotencyKey,
    });
    return parse(made, recordOf(data));
  },
};
