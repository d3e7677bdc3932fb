/*
 * Turns a stored delivery into the flat shape that the app reads, with its price, vehicle, driver
 * and stops. `toTrip` prices the delivery anew at each call and stores nothing, so the answer
 * follows the delivery's present state. Amounts go out through `money`, dates as text, and most
 * missing values as null. `toLaterDrop` gives a much smaller view of one drop, without prices or
 * other stops.
 */
import dayjs from "dayjs";

import { fullName } from "../Accounts";
import type { Backend } from "../Backend";
import { money } from "../money";
import {
  channelOf,
  type Delivery,
  type Drop,
  isCancelable,
  isComplete,
  noOf,
  type Stop,
} from "./Delivery";
import { listVehicles, packageTypeOf, servicesOf } from "./offers";
import { priceDelivery } from "./priceDelivery";

/**
 * A missing time, or 0, gives null. Otherwise it is day first on a twelve-hour clock, such as
 * "05/03/2027 02:30 PM", in the server's time zone.
 */
const write = (time?: number) => (time ? dayjs(time).format("DD/MM/YYYY hh:mm A") : null);
/**
 * Picks the three names and leaves the rest behind, such as ids, prices and the vehicle's list of
 * extras.
 */
const named = ({ name_en, name_kh, name_zh }: Record<string, unknown>) => ({
  name_en,
  name_kh,
  name_zh,
});

/**
 * The stop's key is what tells one link from another, so pickup and drops need keys that differ.
 */
const linkTo = (backend: Backend, key: string) => `${backend.url}/express/address/${key}`;

/** What whoever gives an address later is told of their stop. */
export const toLaterDrop = (drop: Drop) => ({
  delivery_location_id: drop.key,
  recipient_name: drop.name,
  phone: drop.phone,
  item_type: packageTypeOf(drop.package_type_id) ?? null,
  note: drop.note,
  extra_services: servicesOf(drop.additional),
  payment_by_receiver: !drop.isPaidBySender,
  is_cash_collection: !!drop.collect_amount,
  collect_amount: drop.collect_amount ?? 0,
});

/** A delivery as the app reads it, in lists and by itself. */
export function toTrip(backend: Backend, delivery: Delivery) {
  const { pickup, drops, driver, status, vehicleId, tip, rating } = delivery;
  const person = driver?.person;
  // No balance is passed, so nothing is taken from the wallet here: `forSender` is the sender's
  // whole share after the discount, even when `pay_by` says "Wallet".
  const price = priceDelivery(delivery);
  // Undefined for an unknown id; `vehicle_types` is then undefined too.
  const vehicle = listVehicles(backend.pictures).find(({ id }) => id === vehicleId);
  // While a location is pending, the trip can't be canceled through `allow_cancel`, but it can be
  // dispatched once `isComplete` holds.
  const isPending = status === "Pending Location";
  // The Khmer address needs both the language "km" and a text that isn't empty. Otherwise the
  // plain address serves, or "" when there is none.
  const addressOf = ({ address, address_km }: Stop) =>
    (delivery.language === "km" && address_km) || address || "";
  // `trip_id` exists once there is a driver: request 4 becomes 5004. `total` is what sender and
  // recipients pay together after the discount, while `total_sender_charge` is the sender's part.
  // The tracking channel is withdrawn when the trip is finished. `phone_display` splits the number
  // after two and five digits, so 12345678 reads "012 345 678".
  return {
    request_id: delivery.request_id,
    ride_no: noOf(delivery),
    trip_id: driver ? 5000 + delivery.request_id : null,
    trip_status: status,
    is_finished: status === "Finished",
    is_arrived: !!delivery.arrivedAt,
    allow_rating: status === "Finished" && !rating,
    rating: rating ? String(rating) : null,
    rating_comment: delivery.comment ?? null,
    allow_cancel: !isPending && isCancelable(delivery),
    contact_support: true,
    available_to_dispatch: isPending && isComplete(delivery),
    pickup_location_later: !!pickup.isLater && !pickup.address,
    pickup_deep_link: linkTo(backend, pickup.key),
    latitude: pickup.latitude ?? null,
    longitude: pickup.longitude ?? null,
    address: addressOf(pickup),
    user_addr_id: pickup.user_addr_id ?? null,
    customer_name: pickup.name,
    phone: pickup.phone,
    requested_date: write(delivery.requestedAt),
    accept_date: write(delivery.acceptedAt),
    start_date: write(delivery.arrivedAt),
    total: money(price.original - price.discount),
    total_sender_charge: money(price.forSender),
    tip_amount: tip ? money(tip) : 0,
    pay_by: delivery.apply_wallet ? "Wallet" : delivery.payment,
    note: delivery.note,
    // Trips name their vehicle, extras and parcels without what belongs to the lists of these.
    vehicle_types: vehicle && {
      id: vehicleId,
      icon_orange: vehicle.icon_orange,
      ...named(vehicle),
    },
    tracking_channel: person && status !== "Finished" ? channelOf(delivery) : null,
    driver: person && {
      id: person.id,
      fullname: fullName(person),
      phone: `0${person.phone}`,
      phone_display: `0${person.phone.slice(0, 2)} ${person.phone.slice(2, 5)} ${person.phone.slice(5)}`,
    },
    drop_off_locations: drops.map((drop, index) => {
      // `priceDelivery` makes one leg per drop in the same order, so the index fits and the leg
      // exists.
      const leg = price.legs[index]!;
      const type = packageTypeOf(drop.package_type_id);
      // `fare` holds the way and its extras; the charge for collecting cash stands apart in
      // `collection_charge`. Without cash to collect there is no label, so the template charge is
      // null.
      return {
        latitude: drop.latitude ?? null,
        longitude: drop.longitude ?? null,
        address: addressOf(drop),
        user_addr_id: drop.user_addr_id ?? null,
        recipient_name: drop.name ?? null,
        phone: drop.phone ?? null,
        delivered: !!drop.deliveredAt,
        timestamp: drop.deliveredAt ?? null,
        return_trip: !!drop.isReturn,
        return_trip_remark: drop.remark ?? null,
        item_type: type && named(type),
        delivery_instruction: drop.note ?? null,
        payment_by_receiver: !drop.isPaidBySender,
        fare: money(leg.total),
        is_cash_collection: !!drop.collect_amount,
        collect_amount: drop.collect_amount ? money(drop.collect_amount) : null,
        collection_charge: leg.charge ? money(leg.charge) : 0,
        template_collection_charge: leg.label ?? null,
        extra_services: servicesOf(drop.additional).map(({ price: amount, ...service }) => ({
          ...named(service),
          price: money(amount),
        })),
        drop_deeplink: linkTo(backend, drop.key),
      };
    }),
  };
}
