import { useFocusState } from "@/core/hooks/useFocusState";

import { useDeliveryAddress } from "./useDeliveryAddress";

/** Where deliveries go, as it was when the screen was last in sight. */
export const useDeliveryAddressOnFocus = () =>
  useFocusState({ value: useDeliveryAddress().deliveryAddress });
