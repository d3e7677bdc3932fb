import { useDeliveryAddress } from "./useDeliveryAddress";
import { useFocusState } from "./useFocusState";

/** Where deliveries go, as it was when the screen was last in sight. */
export const useDeliveryAddressOnFocus = () =>
  useFocusState({ value: useDeliveryAddress().deliveryAddress });
