import { AppStore, dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { DeliveryLocation } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";

import { PlaceApi } from "./PlaceApi";

/** Gives the delivery address the text for which nobody waited, unless there is another by then. */
export async function addTextLater(place: DeliveryLocation, isGuest: boolean) {
  const point = pointOf(place);
  if (!point || place.user_addr_id !== undefined || place.address) return;
  const found = await PlaceApi.reverseGeoCoding(point, { isGuest }).catch(() => undefined);
  if (!found || AppStore.getState().cart.deliveryAddress !== place) return;
  dispatch(setDeliveryAddress({ ...place, address: found.formatted_address }));
}
