import type { Routes } from "@/core/navigation";

interface SocialPhoneParams {
  /** The identity service's word for the account. */
  firebaseToken: string;
  email?: string;
  first_name?: string;
  last_name?: string;
  referral_code?: string;
  location: { latitude?: number; longitude?: number };
}

interface AuthParams {
  StartScreen: undefined;
  AuthHomeScreen: undefined;
  AuthLoginScreen: undefined;
  AuthRegisterScreen: undefined;
  AuthRegisterVerifyPhoneScreen: { referral_code: string };
  ForgotPasswordScreen: undefined;
  ForgotPasswordWebViewScreen: undefined;
  ResetPasswordEmailScreen: undefined;
  ConfirmPhoneOTPScreen: undefined;
  ResetPasswordScreen: undefined;
  AuthSocialSetPhoneScreen: SocialPhoneParams;
  AuthSocialSetPhoneWebViewScreen: undefined;
  AuthLoginConfirmPinScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AuthParams {}
  }
}

export const routes: Routes<AuthParams> = {
  StartScreen: {
    screen: () => import("./StartScreen"),
    groups: ["start"],
    options: { headerShown: false, animation: "fade" },
  },
  AuthHomeScreen: {
    screen: () => import("./AuthHomeScreen"),
    groups: ["guest"],
    options: { headerShown: false, animation: "fade" },
  },
  AuthLoginScreen: {
    screen: () => import("./AuthLoginScreen"),
    groups: ["guest"],
    title: "login",
  },
  AuthRegisterScreen: {
    groups: ["guest"],
    title: "registration",
  },
  AuthRegisterVerifyPhoneScreen: { groups: ["guest"], title: "registration" },
  ForgotPasswordScreen: { groups: ["guest"], title: "forgot_password" },
  ForgotPasswordWebViewScreen: { groups: ["guest"], title: "forgot_password" },
  ResetPasswordEmailScreen: { groups: ["guest"], title: "reset_password" },
  ConfirmPhoneOTPScreen: { groups: ["guest", "signedIn"], title: "verify_phone_number" },
  ResetPasswordScreen: { groups: ["guest"], title: "reset_password" },
  AuthSocialSetPhoneScreen: { groups: ["guest"], title: "set_up_contact" },
  AuthSocialSetPhoneWebViewScreen: { groups: ["guest"], title: "set_up_contact" },
  AuthLoginConfirmPinScreen: { groups: ["guest"] },
};
