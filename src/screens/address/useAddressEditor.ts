/*
 * Holds the state of the address editor for adding, editing and selecting a place. The starting
 * point comes from the parameters or, failing that, from the device; from then on usePinnedPlace
 * owns the point and its address, while the form fields live here. Searching, locating and
 * touching the map compete for the pin, and a shared ref decides whether a late device position
 * still counts. The mode picks which of the three finishing functions the screen gets.
 */
import { useNavigation } from "@react-navigation/native";
import { validatePhoneNumberLength } from "libphonenumber-js";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { type LoosePoint, MapUtils } from "@/components/map/MapUtils";
import { useDeliveryAddress } from "@/core/hooks/useDeliveryAddress";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useUserInfo } from "@/core/hooks/useUserInfo";
import { queryClient } from "@/core/queryClient";
import { dispatch } from "@/core/store";
import type { DeliveryAddress } from "@/core/store/records";
import { loadUserAddress } from "@/core/user/UserActions";
import { delay } from "@/core/utils/CoreUtils";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import { alert } from "@/platform/alert";
import type { Coordinate, PositionError } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import type { AddressEditorParams } from "./shared/params";
import { PlaceApi } from "./shared/PlaceApi";
import type { SearchedPlace } from "./shared/PlaceAutoCompleteList";
import { usePinnedPlace } from "./shared/usePinnedPlace";
import { foldBuilding, isPoint, phoneCountryOf, withoutZeros } from "./storedAddress";

const refuse = (message: string) => alert("Invalid data", message);

/**
 * Any failure of the first attempt leads to a second, which waits up to 5 seconds and accepts a
 * position up to 10 seconds old. The error of the second is the one callers see.
 */
const findPatiently = () =>
  getCurrentLocation().catch(() =>
    getCurrentLocation({ options: { timeout: 5000, maximumAge: 10_000 } }),
  );

/** What the address editor holds and does, in each of its modes. */
export function useAddressEditor(params: AddressEditorParams) {
  const navigation = useNavigation();
  const userId = useUserInfo()?.id;
  const { deliveryAddress, setDeliveryAddress } = useDeliveryAddress();
  const map = useRef<MapHandle>(null);
  const submission = useSubmit();

  // Computed once, on the first render, so later changes of the parameters can't overwrite what
  // the person has entered.
  const [start] = useState(() => {
    const saved = params.type === "edit" ? foldBuilding(params.address) : undefined;
    const place = saved ?? params.address;
    // The address's own point wins over the given coordinates. The delivery address further down
    // only sets the region shown: it doesn't count as pinned, so the device is still looked for.
    const known = [place, params.coordinates].find(isPoint);
    return {
      saved,
      region: MapUtils.defaultRegion([known, deliveryAddress].find(isPoint)),
      pinned: known && {
        centre: MapUtils.defaultRegion(known),
        found: isPoint(place) ? { formatted_address: place.address ?? "" } : undefined,
      },
      country: phoneCountryOf(saved),
    };
  });
  const pinned = usePinnedPlace(start.pinned);
  const coordinates = pinned.point;
  const [note, setNote] = useState(start.saved?.landmark ?? undefined);
  const [label, setLabel] = useState(start.saved?.address_type ?? "");
  const [code, setCode] = useState<number | undefined>(start.country.code);
  const [phone, setPhone] = useState(withoutZeros(start.saved?.phone));
  const [photo, setPhoto] = useState(start.saved?.image);
  const [isLocating, setIsLocating] = useState(!start.pinned);
  const [isSearchOpen, setIsSearchOpen] = useState(false);

  const moveTo = (point: Coordinate) =>
    map.current?.animateToRegion(MapUtils.latLngToRegion(point), 0);

  // True once the person has picked or moved something. It is a ref because the pending position
  // lookup must read the current value, not that of the render it started in.
  const hasChosen = useRef(false);
  const findDevice = () =>
    findPatiently()
      .then(
        (position) => {
          if (hasChosen.current) return;
          // Settling comes before the move: the map's own report of arriving within 3 metres then
          // matches a place already looked up and asks for no second address.
          pinned.settle(MapUtils.latLngToRegion(position));
          moveTo(position);
        },
        (error: PositionError) => error.permission_denied && setIsSearchOpen(true),
      )
      .finally(() => setIsLocating(false));
  const locate = () => {
    // Pressing locate withdraws an earlier choice, or the position found would be ignored.
    hasChosen.current = false;
    setIsLocating(true);
    void findDevice();
  };
  const begin = useEffectEvent(() => {
    if (!start.pinned) void findDevice();
  });
  useEffect(() => begin(), []);

  const pickSearched = (place: SearchedPlace) => {
    hasChosen.current = true;
    const centre = MapUtils.latLngToRegion(place);
    // The place is pinned before the map moves, and isNamed keeps its text when the map settles
    // there without a gesture.
    pinned.put({ centre, found: { formatted_address: place.address }, isNamed: true });
    moveTo(place);
    setLabel(place.address_type);
    setNote(place.landmark);
  };

  // An empty phone passes. Otherwise only the length is checked, where undefined means it fits:
  // code 855 with phone 12345678 is tested as +85512345678.
  const isPhoneValid = () => !phone || validatePhoneNumberLength(`+${code}${phone}`) === undefined;

  const create = async () => {
    if (params.type !== "add_new") return;
    if (!coordinates) return refuse("Please relocate your location on map");
    if (!isPhoneValid()) return refuse("Phone number incorrect!");
    const answer = await submission.submit(() =>
      PlaceApi.createAddress({
        user_id: userId ?? "",
        address: pinned.found?.formatted_address ?? "",
        longitude: coordinates.longitude,
        latitude: coordinates.latitude,
        landmark: note,
        address_type: label,
        user_type: "Rider",
        image: photo,
        type: label.toLowerCase(),
        phone,
        country_code: code ? String(code) : undefined,
      }),
    );
    // Without an answer the editor stays open with its fields intact.
    if (!answer) return;
    const address = answer.data.data;
    params.onCallback?.({ address });
    if (userId !== undefined) dispatch(loadUserAddress(userId));
    setDeliveryAddress(address);
    navigation.goBack();
    // The key has no user id, so it matches the address book query of whichever user is cached.
    void queryClient.invalidateQueries({ queryKey: ["queryUserAddresses"] });
  };

  const update = async () => {
    if (params.type !== "edit" || !start.saved) return;
    if (!coordinates || !pinned.found) return refuse("Please select Geolocation");
    if (!isPhoneValid()) return refuse("Phone number incorrect!");
    // The old image is taken out of the stored record, and a photo is added back only if the form
    // has one. The country code differs: when the form has none, the stored one stays.
    const { image: _, ...stored } = start.saved;
    const address: DeliveryAddress = {
      ...stored,
      address: pinned.found.formatted_address,
      longitude: coordinates.longitude,
      latitude: coordinates.latitude,
      landmark: note,
      address_type: label,
      phone,
      ...(photo && { image: photo }),
      ...(code && { country_code: String(code) }),
    };
    if (!(await submission.submit(() => PlaceApi.updateAddress(address.user_addr_id, address))))
      return;
    await delay(100);
    navigation.goBack();
    params.onCallback?.({ coordinates, address, reversedAddress: pinned.found });
  };

  const select = () => {
    if (params.type !== "select") return;
    // The editor leaves before the callback runs, as the location picker's callback goes on to
    // close the picker itself.
    navigation.goBack();
    // The picker's callback reads formatted_address directly, so a place without a known address
    // is sent with empty text.
    const reversedAddress = pinned.found ?? { formatted_address: "" };
    params.onCallback?.({ coordinates, reversedAddress });
  };

  return {
    map,
    start,
    pinned,
    submission,
    // Loose points may carry their coordinates as strings, which the map region can't be worked
    // out from.
    moveToPlace: ({ latitude, longitude }: LoosePoint) =>
      moveTo({ latitude: Number(latitude), longitude: Number(longitude) }),
    /** The position may have been found before there was a map to move. */
    showPinned: () => pinned.centre && moveTo(pinned.centre),
    /** The person moves the map: a position that is still being looked for comes too late. */
    touchMap: () => void (hasChosen.current = true),
    locate,
    isLocating,
    pickSearched,
    isSearchOpen,
    setIsSearchOpen,
    form: { note, setNote, label, setLabel, phone, setPhone, setCode, photo, setPhoto },
    finish: { add_new: create, edit: update, select }[params.type],
  };
}
