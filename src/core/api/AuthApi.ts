/*
 * Builds the requests with which a person registers, signs in, proves a phone number, changes a
 * password or calls a driver. The sign-ins go through signIn, which checks the answer before
 * anyone gets it; one-time codes and calls go to services with their own address and token. A
 * phone is proved in a fixed order: sendOtpCode gives a ticket, verifyOtpCode turns ticket and
 * code into a proof, and that proof is handed to the call that needs it. Nothing is stored here,
 * so saving a sign-in is up to the caller.
 */
import { nonempty, string, type } from "superstruct";

import { CrashReporter } from "@/core/analytics/CrashReporter";
import AppConfig from "@/core/AppConfig";
import { AppStore } from "@/core/store";
import type { Id } from "@/core/utils/sameId";
import { attest } from "@/platform/attestation";
import { deviceInfo } from "@/platform/deviceInfo";

import { parse } from "./answers";
import { refreshToken } from "./ApiClient";
import { patience, request } from "./request";
import { SignIn } from "./SignIn";

/** A proof, or a ticket for one. */
const Signed = type({ data: type({ signed: nonempty(string()) }) });

/**
 * Left undefined when the position isn't known; JSON drops such fields, so the server sees none
 * rather than a null.
 */
interface Position {
  latitude?: number;
  longitude?: number;
}

/**
 * Most of these names differ from the server's, and register maps them one by one. A field added
 * here is not sent until it is added there too.
 */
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

/**
 * Also mapped by hand: login sends the username as loginfield.
 */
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

/**
 * Fields that loginWithSocail doesn't take apart are sent under the names they have here, so
 * renaming one, such as otp_token or first_name, changes the request.
 */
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
  /**
   * Needed, with its proof, when no account matches yet; the server refuses to open one without
   * it.
   */
  phoneNumber?: string;
  countryCode?: number | string;
  /** The proof that the phone number is this person's. */
  otp_token?: string;
}

/**
 * Spread into request bodies as it is, so these are the server's own names.
 */
interface NewPassword {
  password: string;
  password_confirmation: string;
}

/** Who calls, or is called. */
export interface CallParty {
  id: Id;
  name: string;
  phone: string;
  /** "customer" or "driver". */
  type: string;
}

interface CallTokenRequest {
  order_no: string;
  user: CallParty;
}

/** What the driver's phone gets to show, now and as a push message. */
interface CallTriggerPayload {
  order_no: string;
  socket_channel?: string;
  caller: CallParty & { timestamp: number };
  receiver?: CallParty;
  sound: string;
  action: string;
  /**
   * Order number, action and sound appear here a second time. The body is sent unchanged, so the
   * caller has to fill in both copies alike.
   */
  payload: {
    title: string;
    message: string;
    description: string;
    data: { order_no: string; action: string; sound: string };
  };
}

const provider = "users";

/** The payment that a link has brought along. */
function referenceHeader(): Record<string, string> {
  // Read at the moment of the call, so a payment that came after the start still counts. Without
  // one the header is left out altogether.
  const payment = AppStore.getState().user.payment?.payment;
  return payment ? { reference: payment } : {};
}

/**
 * Serves several kinds of token: the two services' own, the identity service's and a phone proof.
 * Registering doesn't use it, for there the proof goes without the prefix.
 */
const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

/**
 * An answer that doesn't fit SignIn rejects here, before a caller could store it.
 */
const signIn = async (path: string, body: object, headers: Record<string, string> = {}) =>
  parse(SignIn, await request.post(path, body, { asGuest: true, headers }));

/**
 * The address is a full one on the calling service, and the service's own token takes the place of
 * the person's. A shorter limit than usual may be needed for a call, so the timeout is set here
 * for both requests.
 */
const askCallTrigger = (path: string, body: object, { isUnread = false } = {}) =>
  request.post(`${AppConfig.VoiceCall.triggerUrl}${path}`, body, {
    asGuest: true,
    isUnread,
    timeout: patience,
    headers: bearer(AppConfig.VoiceCall.triggerToken),
  });

async function askCodeService(path: string, body: object) {
  // The phone's id has to be awaited first, as the code service expects it in a header with every
  // request.
  const headers = { ...bearer(AppConfig.AuthOtp.token), udid: await deviceInfo.uniqueId() };
  const address = `${AppConfig.AuthOtp.baseUrl}${path}`;
  // Sending and verifying answer in the same shape, so one check serves both; an empty signed is
  // refused.
  return parse(Signed, await request.post(address, body, { asGuest: true, headers }));
}

export default {
  refreshToken,

  /** @param otp_token The proof that the phone number is this person's. */
  register: (values: Registration, otp_token: string) =>
    signIn(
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
      { ...referenceHeader(), Authorization: otp_token },
    ),

  // One field holds either kind of name, for example an email address or "85512345678". When
  // country_code is undefined it drops out of the body.
  login: ({ username, ...values }: PasswordLogin) =>
    signIn("/api/v1/auth/login", {
      loginfield: username,
      password: values.password,
      provider,
      device_type: values.device_type,
      device_name: values.device_name,
      device_token: values.device_token,
      device_uuid: values.device_uuid,
      country_code: values.country_code,
    }),

  // The fields named here are renamed for the server, such as countryCode to country_code and
  // fcmToken to device_token. The rest, among them otp_token, names and position, pass through and
  // are spread last, so they would win over a field of the same name.
  loginWithSocail: ({
    firebaseToken,
    fcmToken,
    phoneNumber,
    countryCode,
    device_name,
    referral_code,
    ...others
  }: SocialLogin) =>
    signIn(
      "/api/v1/auth/firebase",
      {
        device_token: fcmToken,
        device_type: "android",
        provider,
        device_name,
        phone_number: phoneNumber,
        country_code: countryCode,
        referral_code,
        ...others,
      },
      { ...referenceHeader(), ...bearer(firebaseToken) },
    ),

  // Sends no token of its own making: the session to end is the stored one, so call it before the
  // credentials are cleared.
  logout: () => request.post("/api/v1/auth/logout"),

  /** Succeeds when no account has the number. */
  async isAvailablePhone(
    { number: phone, countryCode }: { number: string; countryCode: string },
    email?: string | null,
    signal?: AbortSignal,
  ) {
    // A phone that can't be attested doesn't stop the check; the error is recorded and the
    // question is still asked.
    const attestation = await attest("phone-available").catch((error: unknown) => {
      CrashReporter.recordError("App attestation", error);
      return "";
    });
    // The signal cancels this request but not the attestation before it. An empty email becomes
    // undefined and so isn't sent.
    return request.post<{ verifier?: string }>(
      "/api/v1/auth/phone/available",
      { phone, country_code: countryCode, email: email || undefined, provider },
      { asGuest: true, signal, headers: { "app-attestation": attestation } },
    );
  },

  /** Has a reset code sent to the address. */
  checkEmail: ({ email }: { email: string }) =>
    request.post(
      "/api/v1/password/forgot",
      { loginfield: email, provider },
      { asGuest: true, isUnread: true },
    ),

  // The token is the code that checkEmail had sent to the same address; the rest of the fields are
  // the new password, twice.
  resetPassword: ({ email, token, ...passwords }: NewPassword & { email: string; token: string }) =>
    request.post(
      "/api/v1/password/reset",
      { loginfield: email, token, ...passwords, provider },
      { asGuest: true, isUnread: true },
    ),

  /** @param firebaseToken The proof that the phone number is this person's. */
  resetPasswordWidthFirebaseToken: (
    firebaseToken: string,
    fields: NewPassword & { phone: string; country_code: string },
  ) =>
    request.post(
      "/api/v1/firebase/password/forgot",
      { ...fields, provider },
      { asGuest: true, isUnread: true, headers: bearer(firebaseToken) },
    ),

  /** In the body: servers keep the addresses that they are asked for. */
  changePassword: (passwords: {
    /**
     * No account is named in these fields; the server knows it by the signed-in person's token.
     */
    current_password: string;
    new_password: string;
    new_password_confirmation: string;
  }) => request.post("/api/v1/customer/update/password", passwords, { isUnread: true }),

  // The answer matters here, unlike that of triggerCall, which is marked as unread.
  generateTokenCall: (body: CallTokenRequest) => askCallTrigger("/api/voice/v1/token", body),

  triggerCall: (body: CallTriggerPayload) =>
    askCallTrigger("/api/voice/v1/trigger", body, { isUnread: true }),

  /** The answer's `signed` is a ticket for `verifyOtpCode`. */
  sendOtpCode: ({
    phone,
    ...fields
  }: {
    /**
     * Taken out of the fields so that the joined number replaces it, while phone_code is also sent
     * by itself. No "+" is added: "855" and "70111222" give "85570111222".
     */
    phone: string;
    phone_code: string;
    type?: "register" | "reset_password" | "change_phone";
  }) =>
    askCodeService("/api/otp/v1/send", {
      ...fields,
      phone: `${fields.phone_code}${phone}`,
      platform: "android",
    }),

  /** The answer's `signed` proves that the phone number is this person's. */
  verifyOtpCode: (fields: { otp: string; signed: string }) =>
    askCodeService("/api/otp/v1/verify", fields),
};
