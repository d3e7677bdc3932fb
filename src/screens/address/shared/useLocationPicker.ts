/*
 * Gathers what a location picker needs: the address book, the one answer it gives, and the routes
 * into the address editor. A choice, whether made in the picker or on the editor's map, goes
 * through choose, which tells the opener and then closes the screen. The answer is kept in a ref,
 * so the close handler can read it at once, without a render in between.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";

import { CrashReporter } from "@/core/analytics/CrashReporter";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import { useUserInfo } from "@/core/user/useUserInfo";
import type { Id } from "@/core/utils/sameId";

import { addTextLater } from "./addTextLater";
import { deleteAddress } from "./deleteAddress";
import type { LocationPickerParams } from "./params";
import { reloadAddressBook, useAddressBook } from "./useAddressBook";

/** The picker's answer, and the ways through the address editor. */
export function useLocationPicker(params: LocationPickerParams) {
  const { onSelect, onBack, initialAddress, isShowTaxiStands, service, selectFor } = params;
  const navigation = useNavigation();
  const close = useCloseScreen();
  const isGuest = !useUserInfo();
  const book = useAddressBook();
  const { data: settings } = useAppSettingApi();
  const submission = useSubmit();
  const answer = useRef<DeliveryLocation>(undefined);
  const reload = () => void reloadAddressBook();

  // Closing without a choice calls onBack with undefined, which is how the opener tells the two
  // cases apart.
  useOnClose(() => onBack?.(answer.current));

  /** Hands over the choice and closes, once, also if the opener can't deal with it. */
  const choose = (location: DeliveryLocation) => {
    // A second tap while the screen is closing ends here, so onSelect is called once at most.
    if (answer.current) return;
    // Set before onSelect and close, because the close handler hands this value to onBack.
    answer.current = location;
    try {
      onSelect?.(location);
    } catch (failure) {
      CrashReporter.recordError("The opener could not take the place", failure);
    }
    close();
    void addTextLater(location, isGuest);
  };

  return {
    isGuest,
    book,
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
        // The editor may have no point yet and then sends undefined coordinates; nothing is chosen
        // and the picker stays open.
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

    deleteAddress: (id: Id) => void submission.submit(() => deleteAddress(id)),
  };
}
