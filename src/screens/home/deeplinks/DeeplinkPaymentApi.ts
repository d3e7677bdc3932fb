import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
import type { UserPayment } from "@/core/store/user";

export const DeeplinkPaymentApi = {
  getPaymentByEncryptedKey: async (key: string) =>
    ApiClient.get<UserPayment>(
      `/api/v1/explore/deeplink/payment/${segment(key)}`,
      await withAuthorization(),
    ),
};
