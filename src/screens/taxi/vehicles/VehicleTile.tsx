/*
 * Draws one vehicle as a radio button, with a separate button for its details in the corner.
 * Selection changes the border, the icon, its size and the weight of the name, while fixed heights
 * keep the tile from jumping. Which of name and fare appear depends on both the selection and
 * whether there is a fare.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextTranslator } from "@/components/text/TextTranslator";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import type { TaxiVehicle } from "@/core/store/taxi";
import { AppUtils } from "@/core/utils/AppUtils";

import { Fare } from "./Fare";

interface Props {
  vehicle: TaxiVehicle;
  /**
   * Set by the parent, which also computes its scroll offset from it, so the tile must not add
   * outer margins.
   */
  width: number;
  isSelected: boolean;
  /** Only a known way has a fare. */
  hasFare: boolean;
  /** The fare is that of the former choice. */
  isOutdated: boolean;
  onPress(): void;
  /**
   * Its button lies beside the pressable area, not inside it, so asking for details doesn't select
   * the vehicle.
   */
  onDetail(): void;
}

export function VehicleTile({
  vehicle,
  width,
  isSelected,
  hasFare,
  isOutdated,
  onPress,
  onDetail,
}: Props) {
  const { locale } = useLocale();
  // An unselected tile with a fare drops its name to make room; a selected one shows both. If a
  // fare is expected but missing, the selected tile holds its line free with an empty box.
  const fare = hasFare ? vehicle.price_data : undefined;
  // Both sizes fit the 45 high box around the picture, so the name below stays in place when the
  // selection changes.
  const [imageWidth, imageHeight] = isSelected ? [90, 45] : [80, 40];
  return (
    <View
      className={cn("rounded-xl border", isSelected ? "border-brand" : "border-transparent")}
      style={{ width }}
    >
      <TouchableOpacity
        role="radio"
        aria-label={AppUtils.getLocaleField(vehicle, "name", locale, vehicle.name_en)}
        aria-checked={isSelected}
        className="min-h-24 items-center justify-center gap-0.5 px-1 py-1.5"
        onPress={onPress}
      >
        <View className="h-[45px] justify-center">
          <NetworkFastImage
            source={{ uri: isSelected ? vehicle.icon_orange : vehicle.icon_gray, width: 90 }}
            contentFit="contain"
            // The same for both pictures, so that a press doesn't make them blink.
            recyclingKey={String(vehicle.id)}
            style={{ width: imageWidth, height: imageHeight }}
          />
        </View>
        {(isSelected || !fare) && (
          <TextTranslator
            item={vehicle}
            prefix="name"
            defaultValue={vehicle.name_en}
            fontSize="small"
            className={cn(isSelected && "font-bold")}
          />
        )}
        {fare ? (
          <Fare data={fare} className={cn(isOutdated && "opacity-40")} />
        ) : (
          hasFare && isSelected && <View className="h-[17px]" />
        )}
      </TouchableOpacity>
      <IconButton
        set="Ionicons"
        icon="information-circle-outline"
        label="price_per_km"
        size={16}
        className="absolute -top-1 -right-1"
        iconClassName="text-info"
        onPress={onDetail}
      />
    </View>
  );
}
