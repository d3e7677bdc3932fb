/*
 * Compares two orders of one address book by their ids: one led by the server's home and work, the
 * other by label alone.
 */
import type { DeliveryAddress } from "@/core/store/records";

import { mergeAvailableAddress, orderAddressBook } from "./orderAddresses";

const saved = (user_addr_id: number, address_type?: string): DeliveryAddress => ({
  user_addr_id,
  address_type,
  latitude: 0,
  longitude: 0,
});
const idsOf = (list: DeliveryAddress[]) => list.map(({ user_addr_id }) => user_addr_id);

/**
 * Id 1 is the server's home under another label, 3 has no label, 4 differs in case, and null must
 * be dropped.
 */
const data = {
  home: saved(1, "Villa"),
  work: saved(2, "Work"),
  others: [saved(3), null, saved(4, "WORK"), saved(5, "Home"), saved(6, "Mum")],
};

test("the address book keeps the server's home and work in front of their kind", () => {
  expect(idsOf(orderAddressBook(data))).toEqual([1, 5, 2, 4, 3, 6]);
  expect(orderAddressBook()).toEqual([]);
  expect(orderAddressBook({ home: null, work: null, others: [] })).toEqual([]);
});

test("the picker goes by label, after the address that was confirmed last", () => {
  expect(idsOf(mergeAvailableAddress(data))).toEqual([5, 2, 4, 1, 3, 6]);
  // The text "6" matches the number 6, whereas 99 matches nothing and leaves the order alone.
  expect(idsOf(mergeAvailableAddress(data, "6"))).toEqual([6, 5, 2, 4, 1, 3]);
  expect(idsOf(mergeAvailableAddress(data, 99))).toEqual([5, 2, 4, 1, 3, 6]);
});
