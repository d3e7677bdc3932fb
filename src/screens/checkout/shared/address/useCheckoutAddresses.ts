/*
 * Loads the address book for an order's origin and keeps the cached copy in step with edits. Both
 * handlers go through change, which rewrites the cache first and then asks the server again, so
 * the person sees the edit before the answer comes. The returned lists are read from that same
 * cache entry.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";

import type { DeliveryAddress } from "@/core/store/records";
import { isSet } from "@/core/utils/flags";
import { type Id, sameId } from "@/core/utils/sameId";
import {
  type CheckoutAddress,
  type CheckoutAddressBook,
  checkoutAddressesQuery,
  type OrderOrigin,
  ownAddresses,
} from "@/screens/address/shared/checkoutAddresses";

/** The addresses that a checkout offers. What is edited or added there shows at once. */
export function useCheckoutAddresses({ userId, ...origin }: OrderOrigin & { userId?: Id }) {
  const cache = useQueryClient();
  const question = checkoutAddressesQuery(userId, origin);
  // Both coordinates are needed. With neither them nor a cloud or store id the query stays off,
  // and isLoading stays true as long as nothing is cached.
  const hasPlace = !!origin.src_latitude && !!origin.src_longitude;
  const { data, failureReason, refetch } = useQuery({
    ...question,
    enabled: origin.cloud_id !== undefined || origin.store_id !== undefined || hasPlace,
    // Nobody can order without an address.
    retry: true,
  });

  // Without a cached book there is nothing to rewrite, and only the invalidation takes effect.
  function change(update: (book: CheckoutAddressBook["data"]) => CheckoutAddressBook["data"]) {
    cache.setQueryData(question.queryKey, (book) => book && { ...book, data: update(book.data) });
    void cache.invalidateQueries({ queryKey: question.queryKey });
  }

  return {
    userAddresses: data ? ownAddresses(data) : [],
    specialAddress: data?.special_delivery_address ?? [],
    allowCurrentLocation: isSet(data?.checkout_current_location),
    isLoading: !data,
    /** Why there are none yet. The query goes on trying. */
    error: data ? null : failureReason,
    async reload() {
      // A failing query keeps running between its retries, and before the first data a refetch
      // would just join it. Cancelling first makes the new attempt start at once.
      await cache.cancelQueries({ queryKey: question.queryKey });
      await refetch();
    },

    onUpdateAddress(address: DeliveryAddress) {
      // Lays the edited fields over the old entry, so those that the edit doesn't carry keep their
      // values until the server answers.
      const merge = <One extends CheckoutAddress | null | undefined>(one: One) =>
        sameId(one?.user_addr_id, address.user_addr_id) ? { ...one, ...address } : one;
      change((book) => ({
        home: merge(book.home),
        work: merge(book.work),
        others: book.others.map(merge),
      }));
    },

    onAddNewAddress(address: DeliveryAddress) {
      const type = address.type?.toLowerCase();
      // Marked valid so that its card can be pressed before the server has judged it.
      const added = { ...address, valid: true };
      change((book) => ({
        home: type === "home" ? added : book.home,
        work: type === "work" ? added : book.work,
        others: [...book.others, added],
      }));
    },
  };
}
