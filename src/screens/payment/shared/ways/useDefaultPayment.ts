/*
 * Keeps the preferred way to pay in device storage and mirrors it in the query cache, so that the
 * components using the hook see a change at once. What is stored is only a reference; findDefault
 * turns it back into a full card or gateway from the lists offered now.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { StorageKeys } from "@/core/AppConstants";
import { isSet } from "@/core/utils/flags";
import { sameId } from "@/core/utils/sameId";

import { type DefaultPayment, getDefaultPayment } from "./getDefaultPayment";

/**
 * Never goes stale by itself, since setDefaultPayment updates the cache with each change.
 */
const defaultPaymentQuery = queryOptions({
  queryKey: ["default-payment"],
  // A query function may not resolve to undefined, so null stands for "looked up, nothing kept".
  // That leaves undefined to mean "not looked up yet", which isKnown relies on.
  queryFn: async () => (await getDefaultPayment()) ?? null,
  staleTime: Infinity,
});

/**
 * Builds new objects instead of copying, so a full card passed in as data is cut down to its id
 * before it is cached or written.
 */
function withoutTokens(payment: DefaultPayment): DefaultPayment {
  if (payment.type === "card") return { type: "card", data: { id: payment.data.id } };
  if (payment.type === "online") return { type: "online", data: { value: payment.data.value } };
  return { type: "cash" };
}

/** How the user likes to pay, for a form to start with. */
export function useDefaultPayment() {
  const cache = useQueryClient();
  const { data } = useQuery(defaultPaymentQuery);

  /** Without a payment there is no default any more. */
  async function setDefaultPayment(payment?: DefaultPayment) {
    const kept = payment && withoutTokens(payment);
    // The cache is set before the storage is awaited, so the form does not wait for the device.
    cache.setQueryData(defaultPaymentQuery.queryKey, kept ?? null);
    if (kept) await AsyncStorage.setItem(StorageKeys.DEFAULT_Payment, JSON.stringify(kept));
    else await AsyncStorage.removeItem(StorageKeys.DEFAULT_Payment);
  }

  return {
    defaultPayment: data ?? undefined,
    /** Whether it has been looked up. */
    isKnown: data !== undefined,
    setDefaultPayment,
  };
}

/** The remembered method among those that can be chosen now. */
export function findDefault(
  payment: DefaultPayment | undefined,
  { cards = [], providers = [] }: { cards?: PaymentCard[]; providers?: PaymentProvider[] },
) {
  // Disabled methods are dropped before the search, so a remembered card that is disabled now
  // gives undefined. Cash also ends in undefined, as it has no entry in either list.
  const isOpen = ({ disabled }: PaymentCard | PaymentProvider) => !isSet(disabled);
  if (payment?.type === "card") {
    const card = cards.filter(isOpen).find(({ id }) => sameId(id, payment.data.id));
    return card && ({ type: "card", card } as const);
  }
  if (payment?.type === "online") {
    const provider = providers.filter(isOpen).find(({ value }) => value === payment.data.value);
    return provider && ({ type: "online", provider } as const);
  }
  return undefined;
}
