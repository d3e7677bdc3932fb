/*
 * Asks the server for the payment behind a deeplink's key, which passes through `segment` before
 * entering the address.
 */
import { recordOf } from "../api/answers";
import { segment } from "../api/encode";
import { request } from "../api/request";
import type { UserPayment } from "../store/user";

export const DeeplinkPaymentApi = {
  getPaymentByEncryptedKey: async (key: string) =>
    recordOf<UserPayment>(await request.get(`/api/v1/explore/deeplink/payment/${segment(key)}`)),
};
