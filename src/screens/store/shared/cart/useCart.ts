import { dispatch, useTypedSelector } from "@/core/store";
import type { CartState } from "@/core/store/cart";
import * as CartActions from "@/core/store/CartActions";

/** In ascending order, as an object keeps its numeric keys. */
export const idsOf = ({ stores }: CartState) =>
  Object.keys(stores).map((id) => (Number.isNaN(Number(id)) ? id : Number(id)));

/** What the person is about to order. */
export function useCart() {
  const cart = useTypedSelector((state) => state.cart);
  return {
    cart,
    storeIds: idsOf(cart),
    cartActions: CartActions,
    dispatch,
    clearCart: () => void dispatch(CartActions.clearCart()),
  };
}
