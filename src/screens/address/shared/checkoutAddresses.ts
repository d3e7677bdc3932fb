import { queryOptions } from "@tanstack/react-query";

import { entriesOf } from "@/core/api/answers";
import UserApi from "@/core/api/UserApi";
import type { AddressBook, DeliveryAddress } from "@/core/store/records";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

import { readPlaces } from "./readPlaces";

/** A saved address, with how the store or the Cloud serves it. */
export interface CheckoutAddress extends DeliveryAddress {
  valid?: boolean;
  valid_msg?: string | null;
  /** 0 for free delivery. */
  delivery_fee?: number | string | null;
  /** Minutes. */
  delivery_duration?: number | string | null;
}

export interface CheckoutAddressBook extends AddressBook {
  data: {
    home?: CheckoutAddress | null;
    work?: CheckoutAddress | null;
    others: CheckoutAddress[];
  };
  special_delivery_address: CheckoutAddress[];
}

const readAddress = <Address extends CheckoutAddress | null | undefined>(address: Address) =>
  address && withReadFlags(address, ["valid"]);

/** The person's own places, without the special ones. */
export const ownAddresses = ({ data: { home, work, others } }: CheckoutAddressBook) =>
  [home, work, ...others].filter((one): one is CheckoutAddress => !!one);

/** Where the order comes from: a store, or a Cloud with its own service and place. */
export interface OrderOrigin {
  service_id?: Id;
  store_id?: Id;
  cloud_id?: Id;
  src_latitude?: number | string;
  src_longitude?: number | string;
}

/** The person's addresses, as an order can reach them. */
export const checkoutAddressesQuery = (
  userId: Id = "",
  { service_id = "", store_id, cloud_id, src_latitude, src_longitude }: OrderOrigin,
) =>
  queryOptions({
    queryKey: [
      "queryCheckoutAddress",
      String(userId),
      String(service_id),
      String(cloud_id ?? store_id),
    ],
    async queryFn({ signal }): Promise<CheckoutAddressBook> {
      const question = { company_id: store_id, service_id, cloud_id, src_latitude, src_longitude };
      const answer = await UserApi.getAddresses<CheckoutAddressBook>(userId, question, signal);
      const { home, work, others } = readPlaces<CheckoutAddressBook["data"]>(answer.data);
      return {
        ...answer,
        data: {
          home: readAddress(home),
          work: readAddress(work),
          others: entriesOf(others).map(readAddress),
        },
        special_delivery_address: entriesOf(answer.special_delivery_address).map(readAddress),
      };
    },
  });
