/*
 * Holds the editable fields of an address as separate states, filled once from the saved address
 * or left empty for a new one.
 */
import { validatePhoneNumberLength } from "libphonenumber-js";
import { useState } from "react";

import type { DeliveryAddress } from "@/core/store/records";

import type { SearchedPlace } from "../shared/PlaceAutoCompleteList";
import { phoneCountryOf, withoutZeros } from "./storedAddress";

/** What the form of a saved address holds beside the place. */
export function useAddressFields(saved?: DeliveryAddress) {
  // Has no setter: it stays the country the form began with, while `code` follows the user's
  // choice.
  const [country] = useState(() => phoneCountryOf(saved));
  const [note, setNote] = useState(saved?.landmark ?? undefined);
  const [label, setLabel] = useState(saved?.address_type ?? "");
  const [code, setCode] = useState<number | undefined>(country.code);
  const [phone, setPhone] = useState(withoutZeros(saved?.phone));
  const [photo, setPhoto] = useState(saved?.image);

  return {
    country,
    note,
    setNote,
    label,
    setLabel,
    code,
    setCode,
    phone,
    setPhone,
    photo,
    setPhoto,

    // An empty phone is valid; 855 and 12345678 are checked as "+85512345678".
    isPhoneValid: () => !phone || validatePhoneNumberLength(`+${code}${phone}`) === undefined,

    /** A place that was searched for brings its name and its street. */
    takeOver(place: SearchedPlace) {
      setLabel(place.address_type);
      setNote(place.landmark);
    },
  };
}

export type AddressFields = ReturnType<typeof useAddressFields>;
