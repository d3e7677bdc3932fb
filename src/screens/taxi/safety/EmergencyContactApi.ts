/*
 * Reads and replaces the person's emergency contacts, and sends the panic call of a ride. Each
 * contact read passes through withId, so screens work with ids made in the app. A change posts a
 * whole list and then invalidates the shared contactsKey, which makes a query in use load again.
 */
import { queryOptions, useMutation, useQuery, useQueryClient } from "@tanstack/react-query";

import { entriesOf, recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

export interface EmergencyContact {
  /** Name and phone in one: the server knows contacts by nothing else. */
  id: string;
  contact_name: string;
  contact_phone: string;
}

/**
 * The first part of each contacts key. Keys match by prefix, so invalidating with it reaches the
 * entries for both values of `enabled`.
 */
const contactsKey = ["queryCustomerEmergency"];

/**
 * Missing fields become empty strings. "Kim " with "077" gives the id "Kim077", while contact_name
 * keeps its blank. Two equal contacts share one id, so an id need not be unique in the list.
 */
const withId = ({ contact_name, contact_phone }: Omit<EmergencyContact, "id">) => {
  const [name, phone] = [String(contact_name ?? ""), String(contact_phone ?? "")];
  return { id: name.trim() + phone.trim(), contact_name: name, contact_phone: phone };
};

const EmergencyContactApi = {
  async fetchEmergencyContact(signal?: AbortSignal): Promise<EmergencyContact[]> {
    const path = "/api/v1/customer/emergency/contact/list";
    const { data } = await request.get<{ data: unknown }>(path, { signal });
    const { emergency_contact } = recordOf<{ emergency_contact?: EmergencyContact[] }>(data);
    return entriesOf(emergency_contact).map(withId);
  },

  /** The list takes the place of the stored one. */
  createEmergencyContact: (emergency_contact: EmergencyContact[]) =>
    request.post(
      "/api/v1/customer/emergency/contact/store",
      { emergency_contact },
      { isUnread: true },
    ),
};

export const TaxiPanicApi = {
  customerTaxiPanic: ({ requestId, ...point }: Coordinate & { requestId: Id }) =>
    request.post<{ message?: string }>(`/api/v1/customer/taxi/panic/${segment(requestId)}`, point, {
      isUnread: true,
    }),
};

const contactsQuery = (enabled: boolean) =>
  queryOptions({
    queryKey: [...contactsKey, enabled],
    queryFn: ({ signal }) => EmergencyContactApi.fetchEmergencyContact(signal),
    enabled,
    gcTime: minute,
  });

/** Whom the person trusts in an emergency. */
export const useEmergencyContacts = ({ enabled = true } = {}) => useQuery(contactsQuery(enabled));

/** Ends once the list has been loaded again, so that the next change builds on this one. */
export function useStoreContacts() {
  const cache = useQueryClient();
  return useMutation({
    mutationKey: ["mutateCustomerEmergency"],
    mutationFn: EmergencyContactApi.createEmergencyContact,
    // The promise has to be returned: it keeps the mutation pending, and mutateAsync waiting,
    // until the refetch has ended.
    onSuccess: () => cache.invalidateQueries({ queryKey: contactsKey }),
  });
}
