/*
 * Shows the express announcement in the person's language, followed by the message about a first
 * order. A placeholder holds the announcement's place while it loads; the first-order text comes
 * from the caller and doesn't wait for it.
 */
import { View } from "react-native";

import { Skeleton } from "@/components/lists/Skeleton";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { FirstOrderMessage } from "@/screens/checkout/shared/FirstOrderMessage";

import { useExpressAnnouncementApi } from "./useExpressAnnouncementApi";

/** What people should know before they send something. */
export function BookingNotices({ firstOrder }: { firstOrder?: string | null }) {
  const { locale } = useLocale();
  const { data, isPending } = useExpressAnnouncementApi();
  // English stands in only for an empty or missing locale. If the announcement has no text for a
  // locale that is set, nothing is shown instead of the English one.
  const announcement = data?.[locale || "en"];
  return (
    <>
      {/* There mostly is one, and it would push what can be pressed below it. */}
      {isPending && <Skeleton className="mx-4 h-6" />}
      {!!announcement && (
        <View className="mx-4 flex-row gap-3">
          <Icon set="Ionicons" name="warning-outline" size={22} className="text-dark-orange" />
          <TextProximaSoft className="min-w-0 flex-1 text-dark-orange">
            {announcement}
          </TextProximaSoft>
        </View>
      )}
      <FirstOrderMessage text={firstOrder} />
    </>
  );
}
