/*
 * Shows the vehicle's picture beside its name, or nothing while the trip has no vehicle.
 */
import { View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextTranslator } from "@/components/text/TextTranslator";

import type { ExpressTrip } from "../shared/ExpressTrip";

/**
 * Shared by the image and by the plain circle drawn without an icon, so the name stays in the same
 * place either way.
 */
const picture = { width: 50, height: 50 };

/** What drives, once that is decided. */
export const DeliveryVehicle = ({ vehicle }: { vehicle: ExpressTrip["vehicle_types"] }) =>
  vehicle && (
    <View className="flex-row items-center gap-3">
      {vehicle.icon_orange ? (
        <NetworkFastImage
          source={{ uri: vehicle.icon_orange, ...picture }}
          contentFit="contain"
          style={picture}
        />
      ) : (
        <View className="rounded-full bg-muted" style={picture} />
      )}
      <TextTranslator
        item={vehicle}
        prefix="name"
        defaultValue={vehicle.name_en}
        className="font-bold"
      />
    </View>
  );
