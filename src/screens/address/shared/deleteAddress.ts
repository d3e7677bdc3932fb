/*
 * Deletes on the server first and clears the cart and the address book only afterwards, so a
 * rejection leaves both untouched. The final reload isn't awaited.
 */
import { createDeed } from "@/core/api/createDeed";
import type { Id } from "@/core/utils/sameId";

import { PlaceApi } from "./PlaceApi";
import { forgetPlaceInCart } from "./placeInCart";
import { findDeletion, reloadAddressBook, removeFromAddressBook } from "./useAddressBook";

const doOnce = createDeed();

export async function deleteAddress(id: Id) {
  await doOnce(
    () => PlaceApi.deleteAddress(id).then(() => true),
    () => findDeletion(id),
  );
  forgetPlaceInCart(id);
  removeFromAddressBook(id);
  void reloadAddressBook();
}
