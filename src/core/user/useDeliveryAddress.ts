/*
 * Reads the delivery address from the store's cart slice and replaces it by dispatch, so
 * components using this hook share one address.
 */
import { dispatch, useTypedSelector } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { DeliveryLocation } from "@/core/store/records";

/** Where the user wants things delivered. */
export const useDeliveryAddress = () => ({
  deliveryAddress: useTypedSelector(({ cart }) => cart.deliveryAddress),
  setDeliveryAddress: (address: DeliveryLocation) => void dispatch(setDeliveryAddress(address)),
});
