/*
 * Reads one stop whose address is still missing and posts the place found for it, as a pickup or
 * as a drop-off. Both posts run through `give`, and every call builds its address with `pathTo`,
 * so a guest and a signed-in customer differ in the path alone, not in the body.
 */
import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { ExpressPackageType } from "@/core/store/express";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import type { ExpressDrop } from "../shared/ExpressTrip";

/** What is known of a stop whose address is missing. */
export interface LaterStop extends Pick<
  ExpressDrop,
  "recipient_name" | "phone" | "payment_by_receiver" | "is_cash_collection" | "collect_amount"
> {
  delivery_location_id?: Id;
  item_type?: Partial<ExpressPackageType> | null;
  note?: string | null;
  extra_services?: ExpressDrop["extra_services"] | null;
  /** Of a pickup. */
  customer_name?: string | null;
}

interface GivenPlace extends Coordinate {
  address: string;
}

/**
 * For a guest "explore/" goes in before "customer": drop 7 becomes
 * "/api/v1/explore/customer/express/destination/later/drop/7".
 */
const pathTo = (step: "detail" | "pickup" | "drop", id: Id, isGuest: boolean) =>
  `/api/v1/${isGuest ? "explore/" : ""}customer/express/destination/later/${step}/${segment(id)}`;

const give = (step: "pickup" | "drop", id: Id, isGuest: boolean, place: GivenPlace) =>
  request.post(pathTo(step, id, isGuest), place, { isUnread: true });

/** Gives the addresses that a sender has left to others. Guests may do so too. */
export const DestinationLaterApi = {
  async getDestinationlaterDetail(
    { destinationLaterId }: { destinationLaterId: Id },
    isGuest: boolean,
  ) {
    const path = pathTo("detail", destinationLaterId, isGuest);
    return recordOf<LaterStop>((await request.get<{ data: LaterStop }>(path)).data);
  },

  // The place is rebuilt from its three fields, so the id goes into the path and stays out of the
  // body, as does anything else the caller's object carries.
  addDestinationlaterPickup: (
    { cabRequestId, longitude, latitude, address }: GivenPlace & { cabRequestId: Id },
    isGuest: boolean,
  ) => give("pickup", cabRequestId, isGuest, { longitude, latitude, address }),

  addDestinationlaterDropOf: (
    { dropOfId, longitude, latitude, address }: GivenPlace & { dropOfId: Id },
    isGuest: boolean,
  ) => give("drop", dropOfId, isGuest, { longitude, latitude, address }),
};
