/*
 * Builds the account menu as data: shortcuts, rows and a way to the profile, each with a handler
 * that navigates or acts when pressed. It renders nothing itself. Rows are declared in display
 * order, with a flag where they depend on isFull, and the flag is applied once at the end.
 * Shortcuts and rows share one handler for rewards, so both lead to the same place.
 */
import type { IconName } from "@/components/pictures/Icon";
import type { AppSettings } from "@/core/api/SettingsApi";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useMainStackNavigation } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { isSet } from "@/core/utils/flags";
import { openLink } from "@/platform/openLink";
import { useLogout } from "@/screens/auth/shared/useLogout";

interface Entry {
  /**
   * A translation key, not finished text, so whoever renders the entry has to translate it.
   */
  label: TranslationKey;
  icon: IconName<"Ionicons">;
  onPress(): void;
}

/** Where the account's tab leads. Some ways are closed while the app moves to its partner. */
export function useAccountMenu({
  isFull,
  settings,
}: {
  /**
   * When false, six rows remain: rewards, coupons, notification settings, language, terms and
   * logout. When true, the other eight join in and the rewards row goes.
   */
  isFull: boolean;
  /**
   * May be undefined, in which case rewards open inside the app.
   */
  settings: AppSettings | undefined;
}) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { handleLogout } = useLogout();
  // Changes only the label of the password row. Both labels lead to ChangePasswordScreen.
  const hasPassword = isSet(useUserInfo()?.required_old_password);

  // The link is looked at on the press, not when the menu is built. A missing or empty one falls
  // back to the app's own screen.
  function openRewards() {
    const link = settings?.reward_deeplink;
    if (link) void openLink(link);
    else navigation.navigate("MyRewardScreen");
  }

  // isFull is not applied here, so this list is the same in both cases. A caller that wants it
  // hidden must do that itself.
  const shortcuts: Entry[] = [
    {
      label: "wallet",
      icon: "wallet-outline",
      onPress: () => navigation.navigate("WalletsScreen"),
    },
    { label: "rewards", icon: "medal-outline", onPress: openRewards },
    {
      label: "invite",
      icon: "share-social-outline",
      onPress: () => navigation.navigate("InviteFriendScreen"),
    },
    {
      label: "gift_card",
      icon: "gift-outline",
      onPress: () => navigation.navigate("GiftCardScreen"),
    },
    {
      label: "vouchers",
      icon: "ticket-outline",
      onPress: () => navigation.navigate("VoucherScreen"),
    },
  ];

  // Leaving out shown means the row is there in both cases. A new row that must not appear in the
  // reduced menu needs shown: isFull.
  const rows: (Entry & { shown?: boolean })[] = [
    { label: "rewards", icon: "medal-outline", shown: !isFull, onPress: openRewards },
    {
      label: "payment_methods",
      icon: "card-outline",
      shown: isFull,
      onPress: () => navigation.navigate("PaymentMethodHomeScreen"),
    },
    {
      label: "outstanding_payment",
      icon: "cash-outline",
      shown: isFull,
      onPress: () => navigation.navigate("OutstandingPaymentScreen"),
    },
    {
      label: "my_coupon",
      icon: "pricetags-outline",
      onPress: () => navigation.navigate("MyCouponScreen"),
    },
    {
      label: "refund_preference",
      icon: "return-down-back-outline",
      shown: isFull,
      onPress: () => navigation.navigate("RefundPreferenceScreen"),
    },
    {
      label: "my_address",
      icon: "location-outline",
      shown: isFull,
      onPress: () => navigation.navigate("MyAddressScreen"),
    },
    {
      label: "vantra",
      icon: "ribbon-outline",
      shown: isFull,
      onPress: () => navigation.navigate("VantraHistoryScreen"),
    },
    {
      label: "notification_settings",
      icon: "notifications-outline",
      onPress: () => navigation.navigate("NotificationSettingScreen"),
    },
    {
      label: "emergency_contact",
      icon: "people-outline",
      shown: isFull,
      onPress: () => navigation.navigate("EmergencyScreen"),
    },
    {
      label: "feedback",
      icon: "chatbox-ellipses-outline",
      shown: isFull,
      onPress: () => navigation.navigate("CustomerFeedbackScreen"),
    },
    {
      label: hasPassword ? "change_password" : "set_password",
      icon: "shield-checkmark-outline",
      shown: isFull,
      onPress: () => navigation.navigate("ChangePasswordScreen"),
    },
    {
      label: "language",
      icon: "language-outline",
      onPress: () => navigation.navigate("LanguageScreen"),
    },
    {
      label: "terms_of_use",
      icon: "document-text-outline",
      onPress: () => navigation.navigate("SupportScreen"),
    },
    { label: "logout", icon: "log-out-outline", onPress: () => void handleLogout() },
  ];

  // The default in the filter turns a missing flag into true, so only rows with an explicit false
  // drop out. Their order stays as declared.
  return {
    shortcuts,
    rows: rows.filter(({ shown = true }) => shown),
    openProfile: () => navigation.navigate("MyProfile"),
  };
}
