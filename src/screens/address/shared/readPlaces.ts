import { recordOf } from "@/core/api/answers";
import type { AddressBook, DeliveryAddress } from "@/core/store/records";

/** Whoever has saved no home gets nothing for it, or an empty record. */
const savedOnly = (address?: DeliveryAddress | null) =>
  address?.user_addr_id == null ? null : address;

/** The saved addresses of an answer. */
export function readPlaces<Places extends NonNullable<AddressBook["data"]>>(answer: unknown) {
  const places = recordOf<Places>(answer);
  return { ...places, home: savedOnly(places.home), work: savedOnly(places.work) };
}
