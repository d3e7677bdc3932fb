/*
 * Turns an earlier trip into the draft that the booking screen takes. With offers, the vehicle,
 * item types and extras are looked up among them, and drop-offs without a contact fall away;
 * without offers, the trip's own values and all its stops are kept. The vehicle is settled first,
 * because extras are looked up among those of that vehicle.
 */
import type {
  ExpressExtraService,
  ExpressPackageType,
  ExpressStop,
  ExpressVehicle,
  Reorder,
} from "@/core/store/express";
import type { DeliveryLocation } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import { toNumber } from "@/core/utils/money";
import { type Id, sameId } from "@/core/utils/sameId";

import type { ExpressDrop, ExpressTrip } from "../shared/ExpressTrip";

/** What can be booked now. */
export interface Offers {
  vehicles: ExpressVehicle[];
  packageTypes: ExpressPackageType[];
}

/**
 * What find matches on: the id across the whole list first, and name_en only if no id fits. An
 * empty name matches nothing.
 */
interface Named {
  id?: Id | null;
  name_en?: string | null;
}

/** Trips may name things without their ids. */
const find = <Offered extends Named>(offered: Offered[], wanted?: Named | null) =>
  wanted
    ? (offered.find(({ id }) => sameId(id, wanted.id)) ??
      offered.find(({ name_en }) => !!name_en && name_en === wanted.name_en))
    : undefined;

/**
 * The trip itself has these fields as well, for its pickup, so toAddress serves both.
 */
type Place = Pick<ExpressDrop, "latitude" | "longitude" | "address" | "landmark" | "user_addr_id">;

/**
 * Gives undefined when there is no point, even if an address text is known.
 */
function toAddress(place: Place): DeliveryLocation | undefined {
  const point = pointOf(place);
  if (!point) return undefined;
  const { address, landmark, user_addr_id } = place;
  const known = { ...point, address: address ?? "", landmark: landmark ?? "" };
  // Tests for null and undefined only, so an id of 0 would be kept.
  return user_addr_id == null ? known : { ...known, user_addr_id };
}

/** A return leg needs nobody's name. */
const isWhole = ({ return_trip, recipient_name, phone }: ExpressDrop) =>
  !!return_trip || (!!recipient_name && !!phone);

/**
 * Makes a new booking of an earlier trip, out of what is offered now. Without offers it is the trip
 * itself that goes on.
 */
export function toDraft(trip: ExpressTrip, offers?: Offers): Reorder {
  const { vehicle_types: driven } = trip;
  // The order is the matching offer, then the first one offered, then the trip's own vehicle. The
  // last alternative keeps the vehicle defined when there is none of these.
  const vehicle: ExpressVehicle = (offers &&
    (find(offers.vehicles, driven) ?? offers.vehicles[0])) ??
    driven ?? { id: "" };

  // An extra that isn't found becomes an empty list, which flatMap drops: two extras with one
  // still offered give a list of one.
  const extrasOf = (drop: ExpressDrop) =>
    drop.extra_services.flatMap((service): ExpressExtraService | ExpressExtraService[] =>
      offers
        ? (find(vehicle.extra_services ?? [], service) ?? [])
        : { ...service, id: service.id ?? service.name_en ?? "" },
    );
  const typeOf = ({ item_type }: ExpressDrop): ExpressPackageType | undefined =>
    offers
      ? find(offers.packageTypes, item_type)
      : item_type
        ? { id: "", ...item_type }
        : undefined;

  // An amount is read only for a cash collection: "1,250.50" becomes 1250.5.
  const toStop = (drop: ExpressDrop): ExpressStop => ({
    type: "dropoff",
    address: toAddress(drop),
    contactName: drop.recipient_name ?? undefined,
    contactPhone: drop.phone ?? undefined,
    return_trip: !!drop.return_trip,
    return_trip_remark: drop.return_trip_remark ?? undefined,
    itemType: typeOf(drop),
    itemNote: drop.delivery_instruction ?? undefined,
    payer: drop.payment_by_receiver ? "receiver" : "sender",
    extraServices: extrasOf(drop),
    collectionAmount: drop.is_cash_collection ? toNumber(drop.collect_amount) : undefined,
  });

  return {
    vehicle,
    pickup: {
      type: "pickup",
      address: toAddress(trip),
      contactName: trip.customer_name ?? undefined,
      contactPhone: trip.phone ?? undefined,
    },
    dropOffList: trip.drop_off_locations.filter((drop) => !offers || isWhole(drop)).map(toStop),
  };
}
