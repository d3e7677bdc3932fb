import type { Routes } from "@/core/navigation";

import { type RewardsParams, routes as rewards } from "./rewards/routes";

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
  PageScreen: undefined;
  NotificationSettingScreen: undefined;
  ChangePasswordScreen: undefined;
  ChangePhoneNumberScreen: undefined;
  AgreeTermsScreen: undefined;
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
  SupportScreen: { title: "terms_of_use" },
  UserSessionScreen: { title: "manage_login" },
  PageScreen: {},
  NotificationSettingScreen: { title: "notification_settings" },
  ChangePasswordScreen: { title: "change_password" },
  ChangePhoneNumberScreen: { title: "change_phone_number" },
  AgreeTermsScreen: { options: { headerShown: false, gestureEnabled: false } },
  CustomerFeedbackScreen: { title: "give_feedback" },
};
