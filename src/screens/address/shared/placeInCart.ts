import { AppStore, dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { DeliveryAddress } from "@/core/store/records";
import { type Id, sameId } from "@/core/utils/sameId";

// The cart has a copy of the saved address that it goes to, which follows the address book.

function placeInCart(id: Id) {
  const { deliveryAddress } = AppStore.getState().cart;
  return sameId(deliveryAddress?.user_addr_id, id) ? deliveryAddress : undefined;
}

export function movePlaceInCart(address: DeliveryAddress) {
  if (placeInCart(address.user_addr_id)) dispatch(setDeliveryAddress(address));
}

/** The place stays, for what is shown around it, but nothing is ordered to a deleted address. */
export function forgetPlaceInCart(id: Id) {
  const place = placeInCart(id);
  if (!place) return;
  const { latitude, longitude, address } = place;
  dispatch(setDeliveryAddress({ latitude, longitude, address: address ?? undefined }));
}
