import type { Id } from "@/core/utils/sameId";

import { PlaceApi } from "./PlaceApi";
import { forgetPlaceInCart } from "./placeInCart";
import { reloadAddressBook, removeFromAddressBook } from "./useAddressBook";

export async function deleteAddress(id: Id) {
  await PlaceApi.deleteAddress(id);
  forgetPlaceInCart(id);
  removeFromAddressBook(id);
  void reloadAddressBook();
}
