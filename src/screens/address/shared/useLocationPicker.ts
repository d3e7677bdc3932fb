import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useUserInfo } from "@/core/hooks/useUserInfo";
import { dispatch, useTypedSelector } from "@/core/store";
import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import { loadUserAddress } from "@/core/user/UserActions";
import type { Id } from "@/core/utils/sameId";

import type { LocationPickerParams } from "./params";
import { PlaceApi } from "./PlaceApi";

/** The picker's answer, and the ways through the address editor. */
export function useLocationPicker(params: LocationPickerParams) {
  const { onSelect, onBack, initialAddress, isShowTaxiStands, service, selectFor } = params;
  const navigation = useNavigation();
  const userId = useUserInfo()?.id;
  const addressBook = useTypedSelector(({ user }) => user.addresses);
  const { data: settings } = useAppSettingApi();
  const submission = useSubmit();
  const answer = useRef<DeliveryLocation>(undefined);

  const reload = () => {
    if (userId !== undefined) dispatch(loadUserAddress(userId));
  };
  const load = useEffectEvent(reload);
  const isLoading = userId !== undefined && !addressBook;
  useEffect(() => {
    if (isLoading) load();
  }, [isLoading, userId]);

  const close = useEffectEvent(() => onBack?.(answer.current));
  useEffect(() => () => close(), []);

  /** Hands over the choice and closes, once. */
  const choose = (location: DeliveryLocation) => {
    if (answer.current) return;
    answer.current = location;
    onSelect?.(location);
    navigation.goBack();
  };

  return {
    isGuest: userId === undefined,
    isLoading,
    addresses: addressBook?.data,
    /** In an app that is being given up, only saved addresses can still be chosen. */
    hasServices: settings ? !settings.discontinuing_app : false,
    submission,
    reload,
    choose,

    selectFromMap: () =>
      navigation.navigate("AddressScreen", {
        type: "select",
        coordinates: initialAddress,
        isShowTaxiStands,
        service,
        selectFor,
        onCallback: ({ coordinates, reversedAddress }) =>
          coordinates &&
          choose({
            ...coordinates,
            address: reversedAddress.formatted_address,
            isCurrentLocation: false,
          }),
      }),

    addNewAddress: () =>
      navigation.navigate("AddressScreen", {
        type: "add_new",
        coordinates: initialAddress,
        isShowTaxiStands,
      }),

    editAddress: (address: DeliveryAddress) =>
      navigation.navigate("AddressScreen", {
        type: "edit",
        address,
        isShowTaxiStands,
        onCallback: reload,
      }),

    deleteAddress: async (id: Id) => {
      if (await submission.submit(() => PlaceApi.deleteAddress(id))) reload();
    },
  };
}
