/*
 * Shows a card that opens the settings, so that the person can permit the use of their position.
 * It appears only if the permission was found missing and there is no delivery address.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { isLocationPermitted } from "@/platform/location";
import { openSettings } from "@/platform/openSettings";

/** Invites those to share their position who have neither done so nor chosen a place. */
export function EnableLocationBanner({ hasDeliveryAddress }: { hasDeliveryAddress: boolean }) {
  // False until the check has answered, so the card doesn't flash up for those who have given the
  // permission.
  const [isDenied, setIsDenied] = useState(false);
  // Checked once per mount. The second handler swallows a rejection, so a failed check counts as
  // no denial and the card stays hidden.
  useEffect(() => {
    isLocationPermitted().then(
      (isPermitted) => setIsDenied(!isPermitted),
      () => {},
    );
  }, []);

  // A delivery address is enough to hide the card, even when the permission is denied.
  if (hasDeliveryAddress || !isDenied) return null;
  return (
    <TouchableOpacity
      role="button"
      className="mx-4 mb-2 flex-row items-center gap-3 rounded-2xl border border-border bg-card p-4"
      onPress={openSettings}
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
