/*
 * Shows a banner when the location permission is missing and there is no delivery address. The
 * permission is checked once on mount, and that result decides together with hasDeliveryAddress
 * whether anything renders. A tap opens the settings on a device, while on the web it runs the
 * caller's search again and shows a toast if the permission is still missing.
 */
import { useEffect, useState } from "react";
import { Platform, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { showToast } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { isLocationPermitted } from "@/platform/location";
import { openSettings } from "@/platform/openSettings";

interface Props {
  hasDeliveryAddress: boolean;
  /** Looks for the person once more. */
  onRetry(): Promise<void>;
}

/** Invites those to share their position who have neither done so nor chosen a place. */
export function EnableLocationBanner({ hasDeliveryAddress, onRetry }: Props) {
  // Starts as false, so the banner doesn't flash up before the check has answered. A check that
  // fails leaves it hidden too.
  const [isDenied, setIsDenied] = useState(false);
  useEffect(() => {
    isLocationPermitted().then(
      (isPermitted) => setIsDenied(!isPermitted),
      () => {},
    );
  }, []);

  // A page can't open the browser's settings, but the browser may ask again.
  async function askBrowser() {
    // The search has to end first: it is what can make the browser ask, and the check after it
    // then sees the person's answer.
    await onRetry();
    if (!(await isLocationPermitted()))
      showToast({ text: "can_not_get_location_description", type: "error" });
  }

  // An address hides the banner whatever the permission is.
  if (hasDeliveryAddress || !isDenied) return null;
  return (
    <TouchableOpacity
      role="button"
      className="mx-4 mb-2 flex-row items-center gap-3 rounded-2xl border border-border bg-card p-4"
      onPress={Platform.OS === "web" ? () => void askBrowser() : openSettings}
    >
      <View className="flex-1 gap-1.5">
        <TextProximaSoft className="text-base font-bold">
          <TextI18n code="want_better_nearby_service" />
        </TextProximaSoft>
        <View className="flex-row items-center gap-1.5">
          <TextProximaSoft className="text-sm font-medium text-info">
            <TextI18n code="share_location_arrow" />
          </TextProximaSoft>
          <Icon
            set="Ionicons"
            name="arrow-forward-circle-outline"
            size={18}
            className="text-info"
          />
        </View>
      </View>
      <Icon
        set="MaterialCommunityIcons"
        name="map-marker-radius"
        size={44}
        className="text-brand"
      />
    </TouchableOpacity>
  );
}
