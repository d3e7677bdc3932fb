/*
 * Checks through the store that moving or deleting a saved address touches the cart only when the
 * ids match.
 */
import { AppStore, dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";

import { forgetPlaceInCart, movePlaceInCart } from "./placeInCart";

test("an order goes to where its address is now, and to no deleted one", () => {
  const home = { user_addr_id: 1, latitude: 11.55, longitude: 104.92, address: "Street 278" };
  const inCart = () => AppStore.getState().cart.deliveryAddress;
  dispatch(setDeliveryAddress(home));

  const moved = { ...home, latitude: 11.57 };
  // The cart holds id 1, so neither call for id 2 may change it.
  movePlaceInCart({ ...moved, user_addr_id: 2 });
  forgetPlaceInCart(2);
  expect(inCart()).toEqual(home);

  movePlaceInCart(moved);
  expect(inCart()).toEqual(moved);
  // The text "1" matches the number 1. Only the id goes, while the point and the address stay.
  forgetPlaceInCart("1");
  expect(inCart()).toEqual({ latitude: 11.57, longitude: 104.92, address: "Street 278" });
});
