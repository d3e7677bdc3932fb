/*
 * Turns the device's position into a picked location, adding the address text when reverse
 * geocoding yields one. The hook wraps that lookup for a button: it tracks progress, hands over
 * the result and offers the settings when permission is missing.
 */
import { useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";
import type { PickedLocation } from "@/core/store/records";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import { alert } from "@/platform/alert";
import type { PositionError } from "@/platform/location";
import { openSettings } from "@/platform/openSettings";

import { PlaceApi } from "./PlaceApi";

/** Where the device is, with its address if there is one. */
export async function findCurrentPlace(isGuest: boolean): Promise<PickedLocation> {
  // This stands outside the try, so a failed position rejects to the caller, while a failed
  // address lookup still gives the bare coordinates.
  const { latitude, longitude } = await getCurrentLocation();
  const place = { isCurrentLocation: true, latitude, longitude };
  try {
    const { data } = await PlaceApi.reverseGeoCoding({ latitude, longitude }, undefined, isGuest);
    const address = data.data[0]?.formatted_address;
    return address ? { ...place, address, address_display: address } : place;
  } catch {
    return place;
  }
}

/** Finds the device's place for a press, and leads to the settings when that isn't permitted. */
export function useCurrentPlace(isGuest: boolean, onFound: (place: PickedLocation) => void) {
  const translate = useTranslate();
  const [isLocating, setIsLocating] = useState(false);

  const locate = async () => {
    setIsLocating(true);
    try {
      onFound(await findCurrentPlace(isGuest));
    } catch (error) {
      // Other failures, such as a timeout, end without a message. The finally block runs on this
      // return too, so the progress flag is cleared.
      if (!(error as PositionError).permission_denied) return;
      alert(translate("can_not_get_location"), translate("can_not_get_location_description"), [
        { text: translate("cancel"), style: "cancel" },
        { text: translate("open_settings"), onPress: openSettings },
      ]);
    } finally {
      setIsLocating(false);
    }
  };

  return { locate, isLocating };
}
