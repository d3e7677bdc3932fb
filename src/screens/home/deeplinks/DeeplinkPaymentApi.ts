/*
 * Fetches the payment that a link's encrypted key stands for, and has recordOf unwrap the answer
 * to one record.
 */
import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { UserPayment } from "@/core/store/user";

export const DeeplinkPaymentApi = {
  getPaymentByEncryptedKey: async (key: string) =>
    recordOf<UserPayment>(await request.get(`/api/v1/explore/deeplink/payment/${segment(key)}`)),
};
