import { useMutation } from "@tanstack/react-query";

import { AppStore } from "@/core/store";

import { PaymentApi } from "./PaymentApi";

/** Gateways take a moment to report: a refusal is only final where the person came back at once. */
export const isVerifyTransactionShouldRetry = (time: number) =>
  Math.trunc((Date.now() - time) / 1000) > 5;

export const useVerifyPayment = () =>
  useMutation({
    mutationFn: PaymentApi.verifyPayment,
    retry: (failures) =>
      failures < 2 && isVerifyTransactionShouldRetry(AppStore.getState().cart.checkoutPaymentTime),
    retryDelay: (failures) => 1000 + 1000 * 2 ** failures,
  });
