import ApiClient, { withAuthorization } from "@/core/api/ApiClient";

import type { PaymentRequest, PaymentSession } from "./payments";

async function post<Answer>(path: string, body: object, headers?: object) {
  return ApiClient.post<Answer>(path, body, await withAuthorization({ headers }));
}

export interface VerifyRequest {
  payment_type?: string;
  tran_id?: string | null;
}

/** What the person owes for earlier rides. */
export interface Outstanding {
  amount?: number | string | null;
}

export const PaymentApi = {
  requestPayment: (request: PaymentRequest) =>
    post<PaymentSession>("/api/v1/payment-gateways/pay", request, { "device-type": "android" }),

  /** Succeeds when the payment went through. */
  verifyPayment: ({ payment_type, tran_id }: VerifyRequest) =>
    post("/api/v1/payment-gateways/verify", { payment_type, tran_id }),

  getOutstanding: async () =>
    ApiClient.get<{ data?: Outstanding | null }>(
      "/api/v1/customer/outstanding",
      await withAuthorization(),
    ),

  pinVerify: (body: { pin: string }) => post<{ status: boolean }>("/api/v1/pin/verify", body),
};
