import type { AxiosRequestConfig } from "axios";

import { CrashReporter } from "@/core/analytics/CrashReporter";
import AppConfig from "@/core/AppConfig";
import { AppStore } from "@/core/store";
import type { UserInfo } from "@/core/store/user";
import { attest } from "@/platform/attestation";
import { deviceInfo } from "@/platform/deviceInfo";

import ApiClient, { withAuthorization, refreshToken } from "./ApiClient";
import { query } from "./encode";

export interface AuthResponse {
  data: UserInfo;
  access_token: string;
  /** Seconds. */
  expires_in: number;
  pubkey?: string;
  subkey?: string;
}

interface Position {
  latitude?: number;
  longitude?: number;
}

export interface Registration extends Position {
  phone: string;
  /** With its "+". */
  phoneCode: string;
  email: string;
  firstName: string;
  lastName: string;
  password: string;
  referralCode?: string;
  device_name: string;
  device_uuid: string;
}

export interface PasswordLogin {
  /** An e-mail address, or a dialling code and phone number in one. */
  username: string;
  password: string;
  country_code?: number | string;
  device_type: string;
  device_name: string;
  device_token: string;
  device_uuid: string;
}

export interface SocialLogin extends Position {
  /** The identity service's ID token. */
  firebaseToken: string;
  fcmToken?: string;
  device_name: string;
  device_uuid: string;
  referral_code?: string;
  email?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  phoneNumber?: string;
  countryCode?: number | string;
  /** The proof that the phone number is this person's. */
  otp_token?: string;
}

interface NewPassword {
  password: string;
  password_confirmation: string;
}

const provider = "users";

/** The payment that a link has brought along. */
function referenceHeader() {
  const payment = AppStore.getState().user.payment?.payment;
  return payment ? { reference: payment } : {};
}

const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

const callTrigger = () => ({
  baseURL: AppConfig.VoiceCall.triggerUrl,
  headers: bearer(AppConfig.VoiceCall.triggerToken),
});

const codeService = async () => ({
  baseURL: AppConfig.AuthOtp.baseUrl,
  headers: { ...bearer(AppConfig.AuthOtp.token), udid: await deviceInfo.uniqueId() },
});

export default {
  refreshToken,

  /** @param otp_token The proof that the phone number is this person's. */
  register: (values: Registration, otp_token: string) =>
    ApiClient.post<AuthResponse>(
      "/api/v1/auth/register",
      {
        phone_number: values.phone,
        email: values.email,
        last_name: values.lastName,
        first_name: values.firstName,
        password: values.password,
        country_code: values.phoneCode,
        provider,
        latitude: values.latitude,
        longitude: values.longitude,
        device_name: values.device_name,
        device_uuid: values.device_uuid,
        referral_code: values.referralCode,
      },
      { headers: { ...referenceHeader(), Authorization: otp_token } },
    ),

  login: ({ username, ...values }: PasswordLogin) =>
    ApiClient.post<AuthResponse>("/api/v1/auth/login", {
      loginfield: username,
      password: values.password,
      provider,
      device_type: values.device_type,
      device_name: values.device_name,
      device_token: values.device_token,
      device_uuid: values.device_uuid,
      country_code: values.country_code,
    }),

  loginWithSocail({
    firebaseToken,
    fcmToken,
    phoneNumber,
    countryCode,
    device_name,
    referral_code,
    ...others
  }: SocialLogin) {
    const body = {
      device_token: fcmToken,
      device_type: "android",
      provider,
      device_name,
      phone_number: phoneNumber,
      country_code: countryCode,
      referral_code,
      ...others,
    };
    const headers = { ...referenceHeader(), ...bearer(firebaseToken) };
    return ApiClient.post<AuthResponse>("/api/v1/auth/firebase", body, { headers });
  },

  logout: async () => ApiClient.post("/api/v1/auth/logout", {}, await withAuthorization()),

  /** Succeeds when no account has the number. */
  async isAvailablePhone(
    { number, countryCode }: { number: string; countryCode: string },
    email?: string | null,
    options?: AxiosRequestConfig,
  ) {
    const attestation = await attest("phone-available").catch((error: unknown) => {
      CrashReporter.recordError("App attestation", error);
      return "";
    });
    return ApiClient.post<{ verifier?: string }>(
      "/api/v1/auth/phone/available",
      { phone: number, country_code: countryCode, email: email || undefined, provider },
      { ...options, headers: { "app-attestation": attestation } },
    );
  },

  /** Has a reset code sent to the address. */
  checkEmail: ({ email }: { email: string }) =>
    ApiClient.post("/api/v1/password/forgot", { loginfield: email, provider }),

  resetPassword: ({ email, token, ...passwords }: NewPassword & { email: string; token: string }) =>
    ApiClient.post("/api/v1/password/reset", { loginfield: email, token, ...passwords, provider }),

  /** @param firebaseToken The proof that the phone number is this person's. */
  resetPasswordWidthFirebaseToken: (
    firebaseToken: string,
    fields: NewPassword & { phone: string; country_code: string },
  ) =>
    ApiClient.post(
      "/api/v1/firebase/password/forgot",
      { ...fields, provider },
      { headers: bearer(firebaseToken) },
    ),

  async changePassword({
    current_password,
    new_password,
    new_password_confirmation,
  }: {
    current_password: string;
    new_password: string;
    new_password_confirmation: string;
  }) {
    const passwords = query({ current_password, new_password, new_password_confirmation });
    return ApiClient.post(
      `/api/v1/customer/update/password${passwords}`,
      {},
      await withAuthorization(),
    );
  },

  generateTokenCall: <Answer = unknown>(body: object) =>
    ApiClient.post<Answer>("/api/voice/v1/token", body, callTrigger()),

  triggerCall: <Answer = unknown>(body: object) =>
    ApiClient.post<Answer>("/api/voice/v1/trigger", body, callTrigger()),

  /** The answer's `signed` is a ticket for `verifyOtpCode`. */
  sendOtpCode: async ({
    phone,
    ...fields
  }: {
    phone: string;
    phone_code: string;
    type?: "register" | "reset_password" | "change_phone";
  }) =>
    ApiClient.post<{ data: { signed: string } }>(
      "/api/otp/v1/send",
      { ...fields, phone: `${fields.phone_code}${phone}`, platform: "android" },
      await codeService(),
    ),

  /** The answer's `signed` proves that the phone number is this person's. */
  verifyOtpCode: async (fields: { otp: string; signed: string }) =>
    ApiClient.post<{ data: { signed: string } }>("/api/otp/v1/verify", fields, await codeService()),
};
