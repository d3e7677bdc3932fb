/*
 * Shows where a reward is handed over, with the company's name, its address if it has one, and a
 * button that opens the position in Google Maps.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { query } from "@/core/api/encode";
import type { RedeemCompany } from "@/core/api/rewards";
import { openLink } from "@/platform/openLink";

type Place = Pick<
  RedeemCompany,
  "company_name" | "address" | "pickup_latitude" | "pickup_longitude"
>;

/** Where a reward is collected, and the way to the map. */
export function PickupPlace({ place }: { place: Place }) {
  const { company_name, address, pickup_latitude: latitude, pickup_longitude: longitude } = place;
  const openMap = () => {
    // Latitude comes first and the comma has no space: 11.5 and 104.9 give "11.5,104.9". The
    // template below adds no separator, so the question mark has to come from `query`.
    const position = query({ q: `${latitude},${longitude}` });
    void openLink(`https://www.google.com/maps${position}`);
  };
  // The button needs both coordinates. They are compared with null and not by truthiness, because
  // 0 is a valid latitude or longitude.
  return (
    <View className="flex-row items-center gap-3">
      <View className="flex-1 gap-1">
        <TextProximaSoft fontSize={17} className="font-bold">
          {company_name}
        </TextProximaSoft>
        {address && <TextProximaSoft className="text-muted-foreground">{address}</TextProximaSoft>}
      </View>
      {latitude != null && longitude != null && (
        <IconButton
          set="Ionicons"
          icon="map-outline"
          label="open_map"
          look="round"
          onPress={openMap}
        />
      )}
    </View>
  );
}
