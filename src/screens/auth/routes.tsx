import type { Routes } from "@/core/navigation";

import type { Profile } from "./register/useProfileForm";
import StartScreen from "./StartScreen";

interface SocialPhoneParams {
  /** The identity service's word for the account. */
  firebaseToken: string;
  email?: string;
  first_name?: string;
  last_name?: string;
  referral_code?: string;
  location: { latitude?: number; longitude?: number };
}

interface ProvedPhoneParams {
  /** As in a promotion's link, or "". */
  referral_code: string;
  /** National, without the leading 0. */
  phone_number: string;
  /** The dialling code's digits, with or without "+". */
  countryCode: string;
  /** Shows that the number is this person's. */
  otp_token: string;
  /** What was typed when the person was here before. */
  draft?: Profile;
  /** Takes what is typed when the screen closes. */
  onLeave?(draft: Profile): void;
}

interface ConfirmPhoneParams {
  email?: string;
  /** National, without the leading 0. */
  phone?: string;
  /** The dialling code's digits. */
  countryCode?: string;
  /** What the number is verified for: a new password, unless it says otherwise. */
  screen?: "forgot_password" | "change_phone";
  /** For "change_phone": the number is verified, and the screen has closed. */
  successCallback?(): void;
  verifier?: string;
  type?: "register" | "reset_password" | "change_phone";
}

interface ResetByPhoneParams {
  phone: string;
  /** The dialling code's digits. */
  countryCode: string;
  email?: string;
  /** Shows that the number is this person's. */
  firebaseToken?: string;
}

interface SocialPageParams extends Omit<SocialPhoneParams, "firebaseToken"> {
  firebase_auth_token: string;
}

interface PendingCode {
  /** National, without the leading 0. */
  phone: string;
  confirmResult: { confirm(code: string): Promise<unknown> };
}

interface AuthParams {
  StartScreen: undefined;
  AuthHomeScreen: undefined;
  AuthLoginScreen: undefined;
  AuthRegisterScreen: ProvedPhoneParams;
  AuthRegisterVerifyPhoneScreen: { referral_code: string };
  ForgotPasswordScreen: undefined;
  ForgotPasswordWebViewScreen: undefined;
  ResetPasswordEmailScreen: { email?: string };
  ConfirmPhoneOTPScreen: ConfirmPhoneParams;
  ResetPasswordScreen: ResetByPhoneParams;
  AuthSocialSetPhoneScreen: SocialPhoneParams;
  AuthSocialSetPhoneWebViewScreen: SocialPageParams;
  AuthLoginConfirmPinScreen: { payload?: PendingCode } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AuthParams {}
  }
}

export const routes: Routes<AuthParams> = {
  StartScreen: {
    screen: async () => ({ default: StartScreen }), // Smaller than a request.
    groups: ["start"],
    options: { headerShown: false, animation: "fade" },
  },
  AuthHomeScreen: {
    screen: () => import("./landing/AuthHomeScreen"),
    isWide: true,
    groups: ["guest"],
    options: { headerShown: false, animation: "fade" },
  },
  AuthLoginScreen: {
    screen: () => import("./signIn/AuthLoginScreen"),
    groups: ["guest"],
    title: "login",
  },
  AuthRegisterScreen: {
    screen: () => import("./register/AuthRegisterScreen"),
    groups: ["guest"],
    title: "registration",
  },
  AuthRegisterVerifyPhoneScreen: {
    screen: () => import("./register/AuthRegisterVerifyPhoneScreen"),
    groups: ["guest"],
    title: "registration",
  },
  ForgotPasswordScreen: {
    screen: () => import("./password/ForgotPasswordScreen"),
    groups: ["guest"],
    title: "forgot_password",
  },
  ForgotPasswordWebViewScreen: {
    screen: () => import("./password/ForgotPasswordWebViewScreen"),
    groups: ["guest"],
    title: "forgot_password",
  },
  ResetPasswordEmailScreen: {
    screen: () => import("./password/ResetPasswordEmailScreen"),
    groups: ["guest"],
    title: "reset_password",
  },
  ConfirmPhoneOTPScreen: {
    screen: () => import("./password/ConfirmPhoneOTPScreen"),
    groups: ["guest", "signedIn"],
    title: "verify_phone_number",
  },
  ResetPasswordScreen: {
    screen: () => import("./password/ResetPasswordScreen"),
    groups: ["guest"],
    title: "reset_password",
  },
  AuthSocialSetPhoneScreen: {
    screen: () => import("./signIn/AuthSocialSetPhoneScreen"),
    groups: ["guest"],
    title: "set_up_contact",
  },
  AuthSocialSetPhoneWebViewScreen: {
    screen: () => import("./signIn/AuthSocialSetPhoneWebViewScreen"),
    groups: ["guest"],
    title: "set_up_contact",
  },
  AuthLoginConfirmPinScreen: {
    screen: () => import("./signIn/AuthLoginConfirmPinScreen"),
    groups: ["guest"],
  },
};
