/*
 * Decides which address a checkout may use and lets the person choose, add or edit one. The cart's
 * address is the source, but it only counts as the selection if it is a saved one or was chosen
 * through this hook. Choosing, adding and editing all end in `select`, which writes both the local
 * state and the cart.
 */
import { useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import { useUserInfo } from "@/core/user/useUserInfo";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { useCheckoutAddresses } from "./shared/address/useCheckoutAddresses";

/**
 * Without a point on the first side the answer is no, so two missing places don't count as the
 * same.
 */
function isSamePoint(one?: DeliveryLocation, other?: DeliveryLocation) {
  const [point, otherPoint] = [pointOf(one), pointOf(other)];
  return (
    !!point && point.latitude === otherPoint?.latitude && point.longitude === otherPoint.longitude
  );
}

/** Where the order goes. What is chosen, added or edited here is the cart's place too. */
export function useReviewPlace(origin: { service_id: Id; store_id?: Id }) {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { deliveryAddress } = useCart().cart;
  const userId = useUserInfo()?.id;
  const addresses = useCheckoutAddresses({ ...origin, userId });
  // A place that isn't saved must be chosen for this very store.
  const [chosen, setChosen] = useState<DeliveryLocation>();
  // `chosen` starts empty, so an unsaved place that the cart brings along isn't selected until it
  // is chosen here.
  const isChosen =
    deliveryAddress?.user_addr_id !== undefined || isSamePoint(deliveryAddress, chosen);
  const selection = isChosen ? deliveryAddress : undefined;

  // Both writes are needed: with the cart's alone, an unsaved place would fail the comparison with
  // `chosen` and `selection` would stay empty.
  function select(address?: DeliveryLocation) {
    setChosen(address);
    dispatch(setDeliveryAddress(address));
  }

  function edit(address: DeliveryLocation) {
    if (address.user_addr_id !== undefined)
      return navigation.navigate("AddressScreen", {
        type: "edit",
        address,
        onCallback({ address: edited }) {
          addresses.onUpdateAddress(edited);
          select(edited);
        },
      });
    navigation.navigate("AddressScreen", {
      type: "select",
      address,
      onCallback({ coordinates, reversedAddress }) {
        // Without coordinates the earlier choice stays as it was.
        if (!coordinates) return;
        // An empty address text also falls back to the translated label.
        const text = reversedAddress.formatted_address || translate("selected_location");
        select({ ...coordinates, address: text });
      },
    });
  }

  return {
    addresses,
    selection,
    select,
    edit,
    add(address: DeliveryAddress) {
      addresses.onAddNewAddress(address);
      select(address);
    },
  };
}
