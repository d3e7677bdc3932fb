import type { Routes } from "@/core/navigation";

import { PageTitle } from "./PageTitle";
import { type RewardsParams, routes as rewards } from "./rewards/routes";
import type { Page } from "./shared/ProfileApi";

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
  ChangePhoneNumberScreen: undefined;
  AgreeTermsScreen:
    | {
        /** False where this policy has changed and must be agreed to. */
        privacy_policy?: boolean;
        term_and_condition?: boolean;
      }
    | undefined;
  CustomerFeedbackScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MyAccountParams {}
  }
}

export const routes: Routes<MyAccountParams & RewardsParams> = {
  ...rewards,
  MyAccountScreen: {},
  RefundPreferenceScreen: { title: "refund_preference" },
  LanguageScreen: { title: "language" },
  MyProfile: { title: "My Profile" },
  DeactiveAccountScreen: { title: "delete_account" },
  BecomeSellerScreen: { title: "become_seller" },
  BecomeDriverScreen: { title: "become_driver" },
  ContactUsScreen: { title: "contact_us" },
  SupportScreen: { screen: () => import("./SupportScreen"), title: "terms_of_use" },
  UserSessionScreen: { title: "manage_login" },
  PageScreen: {
    screen: () => import("./PageScreen"),
    options: ({ route: { params } }) => ({ headerTitle: () => <PageTitle page={params?.pages} /> }),
  },
  NotificationSettingScreen: { title: "notification_settings" },
  ChangePasswordScreen: { title: "change_password" },
  ChangePhoneNumberScreen: { title: "change_phone_number" },
  AgreeTermsScreen: {
    screen: () => import("./AgreeTermsScreen"),
    options: { headerShown: false, gestureEnabled: false, animation: "fade_from_bottom" },
  },
  CustomerFeedbackScreen: { title: "give_feedback" },
};
