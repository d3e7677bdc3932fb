import { AppStore, dispatch } from "@/core/store/index";
import type { DeliveryLocation } from "@/core/store/records";
import { setDrops, setPickup, type TaxiPlace } from "@/core/store/taxi";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { addressPatience, PlaceApi } from "@/screens/address/shared/PlaceApi";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

/** Where the ride begins or ends now. */
export function readEnd(end: LocationType) {
  const { pickup, drops } = AppStore.getState().taxi;
  return end === "pickUp" ? pickup : drops[0];
}

export const hasDropOff = () => Boolean(pointOf(readEnd("dropOff")));

export const keepEnd = (end: LocationType, place: TaxiPlace) =>
  void dispatch(end === "pickUp" ? setPickup(place) : setDrops([place]));

/** A choice of the location picker, with what it knows of a saved address. */
export function toPlace(location: DeliveryLocation): TaxiPlace | undefined {
  const point = pointOf(location);
  const { address, user_addr_id, address_type } = location;
  return point && { ...point, address, user_addr_id, address_type };
}

/** The point counts at once, and its text follows, unless the end is elsewhere by then. */
export async function placeEnd(end: LocationType, { latitude, longitude }: Coordinate) {
  const place: TaxiPlace = { latitude, longitude, address: "" };
  keepEnd(end, place);
  const found = await PlaceApi.reverseGeoCoding(place).catch(() => undefined);
  if (found && readEnd(end) === place) keepEnd(end, { ...place, address: found.formatted_address });
}

/** For the driver. A text that hasn't come is asked for again, in vain at worst. */
export async function readAddress(place: TaxiPlace) {
  if (place.address) return place.address;
  const again = PlaceApi.reverseGeoCoding(place, { timeout: addressPatience });
  return (await again.catch(() => undefined))?.formatted_address ?? "";
}
