/*
 * Holds the state of both address forms and checks it before sending. It starts from the saved
 * address if there is one, and otherwise empty. The position and its address form one object, so
 * they are replaced together. When saving, read() joins them with the text fields.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";

import type { DeliveryAddress } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

import { showInvalidAddress } from "../parts/showInvalidAddress";
import type { FoundAddress } from "../shared/PlaceApi";

/**
 * A position without a found address means that the lookup has not answered, and read() refuses
 * such a place.
 */
interface Place {
  position?: Coordinate;
  found?: FoundAddress;
  /** It is where the device is. */
  isCurrent?: boolean;
}

/** What both older address forms hold, and what they check before they send it. */
export function useDeliveryAddressForm(address?: DeliveryAddress) {
  const navigation = useNavigation();
  const [place, setPlace] = useState<Place>(() =>
    address
      ? {
          position: pointOf(address),
          found: { formatted_address: address.address ?? "" },
        }
      : {},
  );
  const [building_no, setBuilding] = useState(address?.building_no ?? "");
  const [landmark, setLandmark] = useState(address?.landmark ?? "");
  const [address_type, setLabel] = useState(address?.address_type ?? "");
  const [photo, setPhoto] = useState(address?.image);

  const choosePlace = () =>
    navigation.navigate("SelectLocationMapScreen", {
      coordinates: place.position,
      // Replaces the whole place, so isCurrent goes too.
      onSelect: (answer) => setPlace({ position: answer.coordinates, found: answer.address }),
    });

  /** The fields to send, or nothing after an alert that says what is missing. */
  const read = () => {
    const { position, found } = place;
    // The first gap wins: with no building and no place, the alert asks for the address.
    const missing =
      (!building_no.trim() && "Please enter Address") ||
      (!landmark && "Please enter Landmark") ||
      ((!position || !found) && "Please select Geolocation");
    // A missing position or address has already set the message; naming both again lets TypeScript
    // narrow them.
    if (missing || !position || !found) {
      showInvalidAddress(missing || "");
      return undefined;
    }
    return {
      address: found.formatted_address,
      longitude: position.longitude,
      latitude: position.latitude,
      landmark,
      address_type,
      building_no,
    };
  };

  return {
    place,
    setPlace,
    choosePlace,
    read,
    fields: {
      building_no,
      setBuilding,
      landmark,
      setLandmark,
      address_type,
      setLabel,
      photo,
      setPhoto,
    },
  };
}
