import { patience, request } from "./request";

export interface AddressOptions {
  company_id?: number | string;
  src_latitude?: number | string;
  src_longitude?: number | string;
  service_id?: number | string;
  cloud_id?: number | string;
}

export default {
  /** With options, the answer also says how the addresses suit that store or place. */
  getAddresses: <Answer = { data?: unknown }>(
    userId: number | string,
    { company_id, src_latitude, src_longitude, service_id, cloud_id }: AddressOptions = {},
    signal?: AbortSignal,
  ) =>
    request.get<Answer>("/api/v1/customer/delivery/address", {
      query: {
        user_id: userId,
        company_id,
        src_latitude,
        src_longitude,
        service_id,
        cloud_id,
      },
      dropEmpty: true,
      signal,
    }),

  /** Fails when no account has the number. */
  checkPhoneNumber: ({
    phoneNumber,
    countryCode = "+855",
  }: {
    phoneNumber: string;
    countryCode?: string;
  }) =>
    request.post<{ data: { name: string } }>(
      "/api/v1/purchase/check/phone",
      { phone: phoneNumber, country_code: countryCode },
      // The person waits for it, and nothing comes of asking again.
      { timeout: patience },
    ),

  requestSuspendAccount: (body: { otp_token: string }) =>
    request.post("/api/v1/request/suspend", body, { isUnread: true }),
};
