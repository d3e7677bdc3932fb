/*
 * Gathers the server calls for payments, saved cards, linked accounts and the payment PIN. They
 * share the request helper, and some answers that later steps depend on are checked before they
 * are returned, such as the session from pay or the address of a card page. handOff pays by card
 * through payOrderWithCard and can ask verifyPayment for the outcome, while useRemoveMethod uses
 * the remove calls and looks for the card with getAllCards.
 */
import { string, type as shape } from "superstruct";

import { amount, id, maybe, OddAnswer, parse, textsOf } from "@/core/api/answers";
import type {
  PaymentCardList,
  PaymentProvider,
  PaymentRequest,
  PaymentSession,
} from "@/core/api/payments";
import { request } from "@/core/api/request";
import { type Flag, isSet } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

/**
 * Both fields are optional: handOff also asks without a transaction id when the record's own state
 * can't be read.
 */
export interface VerifyRequest {
  payment_type?: string;
  tran_id?: string | null;
}

/** Where nothing leads out of the app, the server may say so with empty lists. */
const withLinks = (data: NonNullable<PaymentSession["data"]>) => ({
  ...data,
  deeplinks: textsOf(data.deeplinks),
  deeplinks_payload: Object.keys(data.deeplinks_payload ?? {}).length
    ? data.deeplinks_payload
    : undefined,
});

/** An answer without a record says nothing about the payment: it must not count as paid. */
async function pay(body: PaymentRequest, idempotencyKey?: string): Promise<PaymentSession> {
  const options = { headers: { "device-type": "android" }, idempotencyKey };
  const session = await request.post<PaymentSession>("/api/v1/payment-gateways/pay", body, options);
  const { data } = session;
  // Either part is enough: an answer with only a tran_id passes with data undefined, while one
  // with neither throws.
  if (!data && !session.tran_id) throw new OddAnswer("no payment");
  // An empty deeplinks_payload, {}, leaves withLinks as undefined, while one with a key is kept as
  // it came.
  return { ...session, data: data && withLinks(data) };
}

/**
 * A superstruct type() lets extra fields through, so the server may add some; id must be there,
 * and service_charge may be absent.
 */
const purchase = shape({ id: id(), service_charge: maybe(amount()) });

const gateways = "/api/v1/payment-gateways";
/**
 * This base doesn't start with /api/v1 as the other paths here do.
 */
const cards = "/cashier/cards";

export const PaymentApi = {
  /** Opens a payment. */
  requestPayment: pay,
  payOrderWithCard: pay,

  /** Succeeds when the payment went through. */
  verifyPayment: ({ payment_type, tran_id }: VerifyRequest) =>
    request.post(`${gateways}/verify`, { payment_type, tran_id }, { isUnread: true }),

  getProviders: (type?: string) =>
    request.get<{ data: PaymentProvider[] }>(`${gateways}/list`, {
      query: { type },
      dropEmpty: true,
    }),

  getAllCards: (
    { per_page, service }: { per_page?: number; service?: string } = {},
    signal?: AbortSignal,
  ) =>
    request.get<PaymentCardList>("/api/v1/user/me/cards", {
      query: { per_page, service },
      dropEmpty: true,
      signal,
    }),

  /** Gives the address of the page that takes the card. */
  requestAddCard: async (payment_type: "aba-card" | "cybersource") =>
    parse(
      shape({ data: shape({ url: string() }) }),
      await request.post(`${gateways}/card/add`, {}, { query: { payment_type } }),
    ).data.url,
  removeCard: (body: { card_id: Id; payment_type: "aba-card" }) =>
    request.post(`${gateways}/card/remove`, body, { isUnread: true }),
  removeCybersourceCard: (body: { card_id: Id }) =>
    request.post(`${cards}/cybersource/remove`, body, { isUnread: true }),

  // The shape check catches a missing or non-text deeplink here, before a caller tries to open it.
  requestAddABAAoF: async () =>
    parse(
      shape({ deeplink: string() }),
      await request.post(`${gateways}/aof/add`, { payment_type: "aba" }),
    ),
  requestRemoveABAAoF: (body: { card_id: Id; payment_type: "aba" }) =>
    request.post(`${gateways}/aof/remove`, body, { isUnread: true }),

  requestAddMPGS: async (body: {
    cvc: string;
    card_number: string;
    expiration_month: string;
    expiration_year: string;
  }) => parse(shape({ auth_url: string() }), await request.post(`${cards}/mpgs/add`, body)),
  requestRemoveMPGS: (body: { card_id: Id }) =>
    request.post(`${cards}/mpgs/remove`, body, { isUnread: true }),

  // Linking an AMK account runs on a token: this call gives one, and the OTP check, the resend and
  // the confirmation each send a token back. The confirmation also needs an account_token.
  addAMKCard: (body: { card_number: string }) =>
    request.post<{ token: string }>(`${cards}/amk/add`, body),
  // The answer is typed as unknown, so callers must check it before reading a field.
  verifyAMKOtp: (body: { token: string; otp: string }) =>
    request.post<unknown>(`${cards}/amk/verify/otp`, body),
  confirmAMKAccount: (body: { token: string; account_token: string }) =>
    request.post(`${cards}/amk/confirm`, body, { isUnread: true }),
  resendOtp: (body: { token: string }) =>
    request.post<{ token: string }>(`${cards}/amk/resend/otp`, body),
  requestRemoveAMKCard: (body: { card_id: Id }) =>
    request.post(`${cards}/amk/remove`, body, { isUnread: true }),

  /** Whether the person has a payment PIN. */
  async pinCheck() {
    const { status } = await request.get<{ status?: Flag }>("/api/v1/pin/check");
    // An answer that doesn't say so must not send people to choose another.
    if (status == null) throw new OddAnswer("no status");
    // Reached only with a real status; the loose comparison above turns away both null and
    // undefined.
    return isSet(status);
  },
  /** Whether it is the person's. */
  pinVerify: async (body: { pin: string }) =>
    isSet((await request.post<{ status?: Flag }>("/api/v1/pin/verify", body)).status),
  pinSet: (body: { pin: string; pin_confirmation: string }) =>
    request.post<{ message?: string }>("/api/v1/pin/set", body, { isUnread: true }),
  pinUpdate: (body: { new_pin: string; new_pin_confirmation: string; old_pin: string }) =>
    request.post<{ message?: string }>("/api/v1/pin/update", body, { isUnread: true }),

  /** Prepares a top-up of the wallet, or another purchase of the platform's own. */
  getPurchaseConfirmation: async (body: {
    amount: number | string;
    service_type: string;
    payment_type?: string;
    payment_option?: string;
  }) => {
    // data stays unknown until the purchase shape has checked it, so the typed result doesn't rest
    // on a mere cast.
    const { data } = await request.post<{ data: unknown }>("/api/v1/purchase/service", body);
    return parse(purchase, data);
  },

  getTaxiPaymentMethod: (signal?: AbortSignal) =>
    request.get("/api/v1/customer/taxi/payment", { signal }),

  stopNotifyOrderReceived: () =>
    request.post("/api/v1/customer/stop/notify/confirm/order", {}, { isUnread: true }),
};
