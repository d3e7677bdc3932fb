import ApiClient, { getAuthorizationHeader } from "@/core/api/ApiClient";

import type { PaymentRequest, PaymentSession } from "./payments";

async function post<Answer>(path: string, body: object, headers?: object) {
  return ApiClient.post<Answer>(path, body, {
    headers: { ...(await getAuthorizationHeader()), ...headers },
  });
}

export interface VerifyRequest {
  payment_type?: string;
  tran_id?: string | null;
}

export const PaymentApi = {
  requestPayment: (request: PaymentRequest) =>
    post<PaymentSession>("/api/v1/payment-gateways/pay", request, { "device-type": "android" }),

  /** Succeeds when the payment went through. */
  verifyPayment: ({ payment_type, tran_id }: VerifyRequest) =>
    post("/api/v1/payment-gateways/verify", { payment_type, tran_id }),

  pinVerify: (body: { pin: string }) => post<{ status: boolean }>("/api/v1/pin/verify", body),
};
