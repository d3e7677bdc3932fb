/*
 * Ties the map, the address fields and a submission together into one `finish` that creates an
 * address on the server. When an address comes back, the caller's callback gets it first, then it
 * becomes the delivery address, the screen closes and the address book is reloaded. If `submit`
 * gives back nothing, none of these steps run and the screen stays open.
 */
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { useUserInfo } from "@/core/user/useUserInfo";

import { showInvalidAddress } from "../parts/showInvalidAddress";
import type { ParamsOf } from "../shared/params";
import { PlaceApi } from "../shared/PlaceApi";
import { findSavedAddress, reloadAddressBook } from "../shared/useAddressBook";
import { useAddressFields } from "./useAddressFields";
import { usePlaceOnMap } from "./usePlaceOnMap";

/** Saves a place in the address book, and has orders delivered there. */
export function useNewAddress(params: ParamsOf<"add_new">) {
  const close = useCloseScreen();
  const userId = useUserInfo()?.id;
  const { setDeliveryAddress } = useDeliveryAddress();
  const place = usePlaceOnMap(params);
  const fields = useAddressFields();
  const submission = useSubmit();

  const finish = async () => {
    // The point is read once, before anything is awaited, so the request and the lookup both use
    // the one that was valid at the press.
    const { pinned } = place;
    const { point } = pinned;
    const { note, label, phone, code, photo } = fields;
    if (!point) return showInvalidAddress("Please relocate your location on map");
    if (!fields.isPhoneValid()) return showInvalidAddress("Phone number incorrect!");
    const create = async () =>
      PlaceApi.createAddress({
        user_id: userId ?? "",
        address: await pinned.readAddress(),
        longitude: point.longitude,
        latitude: point.latitude,
        landmark: note,
        address_type: label,
        user_type: "Rider",
        image: photo,
        type: label.toLowerCase(),
        phone,
        country_code: code ? String(code) : undefined,
      });
    // The lookup goes by the same point and label that `create` sends, so a change to either in
    // the request has to be made here too.
    const address = await submission.submit(create, {
      find: () => findSavedAddress({ ...point, address_type: label }),
    });
    if (!address) return;
    params.onCallback?.({ address });
    setDeliveryAddress(address);
    close();
    // Nothing here needs the reloaded book, so the closing screen doesn't wait for it.
    void reloadAddressBook();
  };

  return { place, fields, submission, finish };
}
