import { useNavigation } from "@react-navigation/native";
import { useMutation } from "@tanstack/react-query";

import { ListRow } from "@/components/lists/ListRow";
import { showToast } from "@/components/overlays/feedback";
import { offerSettings } from "@/components/overlays/offerSettings";
import type { PickedLocation } from "@/core/store/records";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { PositionError } from "@/platform/location";

import { addressPatience, PlaceApi } from "./PlaceApi";

/** Where the device is, with its address if that comes soon. */
async function findCurrentPlace(isGuest: boolean): Promise<PickedLocation> {
  const { latitude, longitude } = await getCurrentLocation();
  const place = { isCurrentLocation: true, latitude, longitude };
  const options = { isGuest, timeout: addressPatience };
  const found = await PlaceApi.reverseGeoCoding(place, options).catch(() => undefined);
  const address = found?.formatted_address;
  return address ? { ...place, address, address_display: address } : place;
}

function explain(error: Partial<PositionError>) {
  const title = "can_not_get_location";
  if (!error.permission_denied) return showToast({ text: title, type: "error" });
  void offerSettings({ title, text: "can_not_get_location_description" });
}

interface Props {
  isGuest: boolean;
  onFound(place: PickedLocation): void;
}

/** Finds the device's place, and leads to the settings when that isn't permitted. */
export function CurrentLocationButton({ isGuest, onFound }: Props) {
  const navigation = useNavigation();
  const { mutate, isPending } = useMutation({ mutationFn: () => findCurrentPlace(isGuest) });

  // Callbacks of `mutate` are skipped once a search has unmounted the button.
  const locate = () =>
    mutate(undefined, {
      // The person may be on a map or in the address editor by now.
      onSuccess: (place) => navigation.isFocused() && onFound(place),
      onError: explain,
    });

  return (
    <ListRow
      icon="locate"
      title="use_current_location"
      description="Using GPS"
      isBusy={isPending}
      onPress={locate}
    />
  );
}
