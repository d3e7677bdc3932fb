import { useMutation } from "@tanstack/react-query";

import { AppStore } from "@/core/store/index";
import { delay } from "@/core/utils/CoreUtils";

import { PaymentApi, type VerifyRequest } from "../PaymentApi";

/** Gateways take a moment to report: a refusal is only final where the person came back at once. */
const isVerifyTransactionShouldRetry = (time: number) => Math.trunc((Date.now() - time) / 1000) > 5;

const mayRetry = (failures: number) =>
  failures < 2 && isVerifyTransactionShouldRetry(AppStore.getState().cart.checkoutPaymentTime);

const retryDelay = (failures: number) => 1000 + 1000 * 2 ** failures;

/** Asks whether a payment went through, and again where the gateway may not have reported yet. */
export async function verifyWithRetries(payment: VerifyRequest) {
  for (let failures = 0; ; failures++) {
    try {
      return await PaymentApi.verifyPayment(payment);
    } catch (failure) {
      if (!mayRetry(failures)) throw failure;
      await delay(retryDelay(failures));
    }
  }
}

export const useVerifyPayment = () => useMutation({ mutationFn: verifyWithRetries, retry: false });
