/*
 * Shows the pickup on a small map with its address, and books only when the person confirms. The
 * sheet holds no state: the parent decides when it is visible, and both ways out, closing and
 * confirming, are callbacks.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { MapUtils } from "@/components/map/MapUtils";
import { MapView } from "@/components/map/MapView";
import { PickUpMarker } from "@/components/map/TripMarkers";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { TaxiPlace } from "@/core/store/taxi";

interface Props {
  /**
   * May be absent while the sheet is closed or the place is unknown; the map is then left out and
   * the address reads "...". An empty address gives the same dots.
   */
  pickupLocation?: TaxiPlace;
  visible: boolean;
  /**
   * Shows the confirm button as loading while the booking is under way.
   */
  isBusy: boolean;
  onRequestClose(): void;
  onUserConfirmPickup(): void;
}

/** A second look at a pickup that is far from the person. */
export function TaxiConfirmPickupModal({
  pickupLocation: pickup,
  visible,
  isBusy,
  onRequestClose,
  onUserConfirmPickup,
}: Props) {
  const translate = useTranslate();
  // Scrolling and zooming are off because the map is there to be looked at: the pickup can't be
  // changed from here, only confirmed or left.
  return (
    <Sheet open={visible} label={translate("confirm_pickup")} onClose={onRequestClose}>
      <SheetTitle title="confirm_pickup" />
      {pickup && (
        <View className="h-80">
          <MapView
            initialRegion={MapUtils.latLngToRegion(pickup)}
            scrollEnabled={false}
            zoomEnabled={false}
          >
            <PickUpMarker coordinate={pickup} />
          </MapView>
        </View>
      )}
      <View className="gap-3 px-4 pt-3">
        <TextProximaSoft numberOfLines={3}>{pickup?.address || "..."}</TextProximaSoft>
        <Button title="book_now" tone="brand" loading={isBusy} onPress={onUserConfirmPickup} />
      </View>
    </Sheet>
  );
}
