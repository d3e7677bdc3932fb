import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { FirstOrderMessage } from "@/screens/checkout/shared/FirstOrderMessage";

import { useExpressAnnouncementApi } from "./useExpressAnnouncementApi";

/** What people should know before they send something. */
export function BookingNotices({ firstOrder }: { firstOrder?: string | null }) {
  const { locale } = useLocale();
  const { data } = useExpressAnnouncementApi();
  const announcement = data?.[locale || "en"];
  return (
    <>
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
