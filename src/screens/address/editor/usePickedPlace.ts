/*
 * Answers the caller with the point under the pin and the address found for it; without a point it
 * shows a notice and the screen stays open.
 */
import { useCloseScreen } from "@/core/hooks/useCloseScreen";

import { showInvalidAddress } from "../parts/showInvalidAddress";
import type { ParamsOf } from "../shared/params";
import { usePlaceOnMap } from "./usePlaceOnMap";

/** Hands a place over, and saves nothing. */
export function usePickedPlace(params: ParamsOf<"select">) {
  const close = useCloseScreen();
  const place = usePlaceOnMap(params);

  const finish = () => {
    const { point, found } = place.pinned;
    if (!point) return showInvalidAddress("Please relocate your location on map");
    close();
    // With no address found the text is empty instead of missing, so the callback can read
    // `formatted_address` without a check.
    const reversedAddress = found ?? { formatted_address: "" };
    params.onCallback?.({ coordinates: point, reversedAddress });
  };

  return { place, finish };
}
