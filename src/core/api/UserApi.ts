import ApiClient, { withAuthorization } from "./ApiClient";
import { query } from "./encode";

export interface AddressOptions {
  company_id?: number | string;
  src_latitude?: number | string;
  src_longitude?: number | string;
  service_id?: number | string;
  cloud_id?: number | string;
}

export default {
  /** With options, the answer also says how the addresses suit that store or place. */
  async getAddresses<Answer = { data?: unknown }>(
    userId: number | string,
    { company_id, src_latitude, src_longitude, service_id, cloud_id }: AddressOptions = {},
  ) {
    const values = query({
      user_id: userId,
      company_id: company_id || undefined,
      src_latitude: src_latitude || undefined,
      src_longitude: src_longitude || undefined,
      service_id: service_id || undefined,
      cloud_id: cloud_id || undefined,
    });
    return ApiClient.get<Answer>(
      `/api/v1/customer/delivery/address${values}`,
      await withAuthorization(),
    );
  },

  /** Fails when no account has the number. */
  checkPhoneNumber: async ({
    phoneNumber,
    countryCode = "+855",
  }: {
    phoneNumber: string;
    countryCode?: string;
  }) =>
    ApiClient.post<{ data: { name: string } }>(
      "/api/v1/purchase/check/phone",
      { phone: phoneNumber, country_code: countryCode },
      await withAuthorization(),
    ),

  requestSuspendAccount: async (body: { otp_token: string }) =>
    ApiClient.post("/api/v1/request/suspend", body, await withAuthorization()),
};
