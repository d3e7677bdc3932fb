import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "@/core/api/answers";
import UserApi from "@/core/api/UserApi";
import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import type { AddressBook, DeliveryAddress } from "@/core/store/records";
import { USER_SET_ADDRESSES } from "@/core/store/user";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { useUserInfo } from "@/core/user/useUserInfo";
import { covertLatLng, distanceInMeters } from "@/core/utils/LocationUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { readPlaces } from "./readPlaces";

const store = (payload: AddressBook) => dispatch({ type: USER_SET_ADDRESSES, payload });

const questionFor = (userId: Id = "") =>
  queryOptions({
    queryKey: ["queryUserAddresses", String(userId)],
    async queryFn({ signal }) {
      const answer = await UserApi.getAddresses<AddressBook>(userId);
      const data = readPlaces(answer.data);
      const book = {
        ...answer,
        data: { ...data, others: listOf<DeliveryAddress>(data.others ?? []) },
      };
      if (!signal.aborted && isStillHere(userId)) store(book);
      return book;
    },
  });

async function loadAddressBook() {
  const question = questionFor(currentUserId());
  // A request that is under way may still answer with the old list.
  await queryClient.cancelQueries(question);
  return queryClient.fetchQuery(question);
}

/** For after a change. Nobody has to wait for the new list. */
export const reloadAddressBook = () => loadAddressBook().catch(() => {});

async function loadAddresses() {
  const { home, work, others } = (await loadAddressBook()).data;
  return [home, work, ...others].filter((address) => !!address);
}

/** For a deletion whose answer got lost. */
export const findDeletion = async (id: Id) =>
  (await loadAddresses()).some(({ user_addr_id }) => sameId(user_addr_id, id)) ? undefined : true;

/**
 * For a new address whose answer got lost: the one that was saved for that place and label, if any.
 * Servers keep fewer digits of a place than a map gives, and may keep no label as null.
 */
export async function findSavedAddress(wanted: Coordinate & { address_type: string }) {
  return (await loadAddresses()).find(
    (saved) =>
      distanceInMeters(covertLatLng(saved), wanted) < 1 &&
      (saved.address_type ?? "") === wanted.address_type,
  );
}

/** Takes a deleted address off the list before the new one is there. */
export function removeFromAddressBook(id: Id) {
  const book = AppStore.getState().user.addresses;
  if (!book?.data) return;
  const { home, work, others } = book.data;
  const keep = (address?: DeliveryAddress | null) =>
    address && !sameId(address.user_addr_id, id) ? address : null;
  store({ ...book, data: { home: keep(home), work: keep(work), others: others?.map(keep) } });
}

/** The person's saved addresses, which the store holds for all screens. */
export function useAddressBook({ isFresh = false } = {}) {
  const userId = useUserInfo()?.id;
  const book = useTypedSelector(({ user }) => user.addresses);
  const enabled = userId !== undefined && (isFresh || !book);
  const { error } = useQuery({ ...questionFor(userId), enabled });
  return {
    addresses: book?.data,
    isLoading: enabled && !book && !error,
    /** A list that is there stays when a new one can't be had. */
    error: book ? null : error,
  };
}
