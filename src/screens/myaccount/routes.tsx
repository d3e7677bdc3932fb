/*
 * Maps the screen names of the account area to dynamic imports of their components, so that a
 * screen's code is loaded on demand, and gives most of them a title key or header options. The
 * same parameter interface types this map and is merged into React Navigation's global list, so a
 * screen's name and parameters are declared once. The rewards screens keep their own map and
 * parameters, which are joined to these here.
 */
import type { Page } from "@/core/api/ProfileApi";
import type { AllParams, Routes } from "@/core/navigation";

import { type RewardsParams, routes as rewards } from "./rewards/routes";
import { PageTitle } from "./terms/PageTitle";

interface MyAccountParams {
  MyAccountScreen: undefined;
  RefundPreferenceScreen: undefined;
  LanguageScreen: undefined;
  MyProfile: undefined;
  DeactiveAccountScreen: undefined;
  BecomeSellerScreen: undefined;
  BecomeDriverScreen: undefined;
  ContactUsScreen: undefined;
  SupportScreen: undefined;
  UserSessionScreen: undefined;
  PageScreen: { pages: Page };
  NotificationSettingScreen: undefined;
  ChangePasswordScreen: undefined;
  ChangePhoneNumberScreen:
    | {
        /** Where the person goes on with the new number. Without it, what led here closes too. */
        returnTo?: keyof AllParams;
      }
    | undefined;
  AgreeTermsScreen:
    | {
        /** False where this policy has changed and must be agreed to. */
        privacy_policy?: boolean;
        term_and_condition?: boolean;
      }
    | undefined;
  CustomerFeedbackScreen: undefined;
}

/**
 * React Navigation reads this global interface where a navigation call names no parameter list of
 * its own. A screen added to `MyAccountParams` gets there by `extends`, with no edit here.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends MyAccountParams {}
  }
}

/**
 * As `rewards` is spread first, an entry below would replace a rewards entry of the same name.
 */
export const routes: Routes<MyAccountParams & RewardsParams> = {
  ...rewards,
  MyAccountScreen: { screen: () => import("./MyAccountScreen") },
  RefundPreferenceScreen: {
    screen: () => import("./preferences/RefundPreferenceScreen"),
    title: "refund_preference",
  },
  LanguageScreen: { screen: () => import("./preferences/LanguageScreen"), title: "language" },
  MyProfile: { screen: () => import("./profile/Profile"), title: "My Profile" },
  DeactiveAccountScreen: {
    screen: () => import("./security/DeactiveAccountScreen"),
    title: "delete_account",
  },
  BecomeSellerScreen: {
    screen: () => import("./contact/BecomeSellerScreen"),
    title: "become_seller",
  },
  BecomeDriverScreen: {
    screen: () => import("./contact/BecomeDriverScreen"),
    title: "become_driver",
  },
  ContactUsScreen: { screen: () => import("./contact/ContactUsScreen"), title: "contact_us" },
  SupportScreen: { screen: () => import("./terms/SupportScreen"), title: "terms_of_use" },
  UserSessionScreen: {
    screen: () => import("./security/UserSessionScreen"),
    title: "manage_login",
  },
  PageScreen: {
    screen: () => import("./terms/PageScreen"),
    mayRepeat: true,
    // The header depends on the parameters, so it is made per route instead of being a fixed
    // title. `params?.` keeps it from throwing when the screen is opened without any.
    options: ({ route: { params } }) => ({ headerTitle: () => <PageTitle page={params?.pages} /> }),
  },
  NotificationSettingScreen: {
    screen: () => import("./preferences/NotificationSettingScreen"),
    title: "notification_settings",
  },
  ChangePasswordScreen: {
    screen: () => import("./security/ChangePasswordScreen"),
    title: "change_password",
  },
  ChangePhoneNumberScreen: {
    screen: () => import("./security/ChangePhoneNumberScreen"),
    title: "change_phone_number",
  },
  AgreeTermsScreen: {
    // With no header and no swipe back, the screen itself has to offer the way out.
    screen: () => import("./terms/AgreeTermsScreen"),
    options: { headerShown: false, gestureEnabled: false, animation: "fade_from_bottom" },
  },
  CustomerFeedbackScreen: {
    screen: () => import("./feedback/CustomerFeedbackScreen"),
    title: "give_feedback",
  },
};
