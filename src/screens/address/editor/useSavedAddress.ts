/*
 * Opens a stored address in the editor and, on `finish`, sends the changed record, moves the place
 * in the cart, closes the screen and answers the caller. The record is built here from the stored
 * one with the form's values laid over it, so fields that the form doesn't know are kept. The
 * server's answer isn't read: cart and callback get the record that was sent.
 */
import { useState } from "react";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { DeliveryAddress } from "@/core/store/records";
import { delay } from "@/core/utils/CoreUtils";

import { showInvalidAddress } from "../parts/showInvalidAddress";
import type { ParamsOf } from "../shared/params";
import { PlaceApi } from "../shared/PlaceApi";
import { movePlaceInCart } from "../shared/placeInCart";
import { foldBuilding } from "./storedAddress";
import { useAddressFields } from "./useAddressFields";
import { usePlaceOnMap } from "./usePlaceOnMap";

/** Changes an address of the address book. */
export function useSavedAddress(params: ParamsOf<"edit">) {
  const close = useCloseScreen();
  // Folded once and kept, so that new params can't swap the record under a running edit.
  const [saved] = useState(() => foldBuilding(params.address));
  const place = usePlaceOnMap({ address: saved, coordinates: params.coordinates });
  const fields = useAddressFields(saved);
  const submission = useSubmit();

  const finish = async () => {
    const { pinned } = place;
    const { point } = pinned;
    const { note, label, phone, code, photo } = fields;
    if (!point) return showInvalidAddress("Please select Geolocation");
    if (!fields.isPhoneValid()) return showInvalidAddress("Phone number incorrect!");
    const address = await submission.submit(async () => {
      // The stored image is taken out and goes along only if the form has a photo. The country
      // code works the other way: it stays in `stored`, and is overwritten only when the form has
      // one.
      const { image: _, ...stored } = saved;
      const changed: DeliveryAddress = {
        ...stored,
        address: await pinned.readAddress(),
        longitude: point.longitude,
        latitude: point.latitude,
        landmark: note,
        address_type: label,
        phone,
        ...(photo && { image: photo }),
        ...(code && { country_code: String(code) }),
      };
      await PlaceApi.updateAddress(changed.user_addr_id, changed);
      return changed;
    });
    // A submission without a result leaves the cart, the screen and the caller as they were.
    if (!address) return;
    movePlaceInCart(address);
    await delay(100);
    close();
    const reversedAddress = { formatted_address: address.address ?? "" };
    params.onCallback?.({ coordinates: point, address, reversedAddress });
  };

  return { place, fields, submission, finish };
}
