/*
 * Shows one address for reading only: a map with a marker, three text fields and, if there is one,
 * the photo. Everything comes from the route's params, and nothing is changed or sent. The only
 * state is whether the map is ready, which decides when the marker may appear.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { CustomMarker } from "@/components/map/CustomMarker";
import { MapUtils } from "@/components/map/MapUtils";
import { MapView } from "@/components/map/MapView";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";

import { AddressSectionTitle } from "./AddressSectionTitle";

/** Where a store's own delivery address lies, and what it looks like. */
export default function ViewDeliveryAddressScreen({
  route,
}: ScreenProps<"ViewDeliveryAddressScreen">) {
  // Of the three fields shown below, landmark and address are read under their own names, while
  // building is only a label and its value comes from building_no.
  const { address } = route.params;
  // The map is as high as it is wide, and the photo is two thirds as high: a width of 390 gives a
  // map of 390 by 390 and a photo of 390 by 260.
  const width = useContentWidth();
  // The marker is held back until the map reports that it is ready.
  const [isLaidOut, setIsLaidOut] = useState(false);
  // An address may have no point. The map then still opens on a default region, but without a
  // marker, which would point to a wrong place.
  const point = pointOf(address);
  const region = MapUtils.defaultRegion(point);

  return (
    <ScrollView className="flex-1 bg-background" contentContainerClassName="pb-6">
      <View style={{ height: width }}>
        <MapView initialRegion={region} onMapReady={() => setIsLaidOut(true)}>
          {isLaidOut && point && (
            <CustomMarker
              coordinate={region}
              title={address.address_type ?? undefined}
              description={address.address ?? undefined}
            />
          )}
        </MapView>
      </View>
      <AddressSectionTitle title="location_detail" />
      <View className="gap-4 p-4">
        {(["building", "landmark", "address"] as const).map((field) => (
          <View key={field}>
            <TextProximaSoft
              fontSize={12}
              textTransform="uppercase"
              className="text-muted-foreground"
            >
              <TextI18n code={field} />
            </TextProximaSoft>
            <TextProximaSoft fontSize={16} fontWeight="bold" className="mt-2.5">
              {address[field === "building" ? "building_no" : field]}
            </TextProximaSoft>
          </View>
        ))}
      </View>
      {address.image ? (
        <>
          <AddressSectionTitle title="photo" />
          <NetworkFastImage
            source={{ uri: address.image }}
            contentFit="contain"
            style={{ width, height: (width * 2) / 3 }}
          />
        </>
      ) : null}
    </ScrollView>
  );
}
