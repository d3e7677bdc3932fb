import { useEffect } from "react";

import { AppStore, dispatch } from "@/core/store";
import { setDeliveryTime } from "@/core/store/CartActions";

/** Each visit of a checkout starts with as soon as possible. */
export function useFreshDeliveryTime() {
  useEffect(() => {
    if (AppStore.getState().cart.deliveryTime) dispatch(setDeliveryTime());
  }, []);
}
