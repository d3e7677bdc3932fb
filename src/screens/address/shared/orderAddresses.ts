import type { AddressBook, DeliveryAddress } from "@/core/store/records";
import { type Id, sameId } from "@/core/utils/sameId";

const labels = ["home", "work"];

/** 0 for home, 1 for work, 2 for the rest. */
function rankOf({ address_type }: DeliveryAddress) {
  const rank = labels.indexOf(address_type?.toLowerCase() ?? "");
  return rank < 0 ? labels.length : rank;
}

const isSaved = (address?: DeliveryAddress | null): address is DeliveryAddress => Boolean(address);

/** For the address book: what the server holds to be home or work leads its kind. */
export function orderAddressBook({ home, work, others = [] }: AddressBook["data"] = {}) {
  const rest = others.filter(isSaved);
  const ofRank = (rank: number) => rest.filter((address) => rankOf(address) === rank);
  return [home, ...ofRank(0), work, ...ofRank(1), ...ofRank(2)].filter(isSaved);
}

/** For the picker: by label alone, after the one that was confirmed last. */
export function mergeAvailableAddress(
  { home, work, others = [] }: AddressBook["data"] = {},
  confirmedId?: Id,
) {
  const all = [home, work, ...others].filter(isSaved);
  const isConfirmed = ({ user_addr_id }: DeliveryAddress) => sameId(user_addr_id, confirmedId);
  return [
    ...all.filter(isConfirmed),
    ...all.filter((address) => !isConfirmed(address)).sort((a, b) => rankOf(a) - rankOf(b)),
  ];
}
