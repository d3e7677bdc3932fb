/*
 * Turns a ride into the flat record that the app reads: price lines, both ends of the way, the
 * driver with the vehicle, and flags for what the passenger may do now. billOf works out the price
 * lines, and toTrip spreads them in beside the rest. Nothing is stored or changed here, so the
 * record shows the ride as it stands at the call.
 */
import { fullName } from "../Accounts";
import type { Backend } from "../Backend";
import { distance, type Position } from "../world";
import { channelOf, hashOf, isRunning, type Ride, totalOf } from "./Ride";
import { listVehicles } from "./vehicles";

/**
 * Amounts in riel are rounded to whole hundreds: 1.85 dollars make 7585 riel, shown as 7,600.
 */
const rielOfDollar = 4100;

/**
 * Walks from the pickup through the drops in order, carrying the sum and the last point. Each leg
 * counts 1.3 times its distance, so 1000 becomes 1300 and is shown as 1.3. Without drops the
 * length is 0.
 */
const lengthOfRide = ({ pickup, drops }: Ride) =>
  drops.reduce<[number, Position]>(
    ([sum, from], to) => [sum + distance(from, to) * 1.3, to],
    [0, pickup],
  )[0];

/** What a ride costs, line by line. */
function billOf(ride: Ride) {
  // The total comes from totalOf, while total_fare and original_total start from ride.total. The
  // platform fee is taken out of total_fare and listed by itself: 2.35 becomes 2.25 and 0.10.
  const total = totalOf(ride);
  return {
    total: total.toFixed(2),
    total_distance: (lengthOfRide(ride) / 1000).toFixed(1),
    total_fare: (ride.total - 0.1).toFixed(2),
    platform_fee: "0.10",
    original_total: ride.discount ? ride.total.toFixed(2) : null,
    coupon_discount: ride.discount?.toFixed(2),
    tip: ride.tip ? ride.tip.toFixed(2) : 0,
    total_currencies: {
      usd: total.toFixed(2),
      khr: (Math.round((total * rielOfDollar) / 100) * 100).toLocaleString("en-US"),
      exchange_rate: rielOfDollar.toLocaleString("en-US"),
    },
  };
}

/** A ride as the app reads it. */
export function toTrip(ride: Ride, { pictures, url }: Pick<Backend, "pictures" | "url">) {
  const { request_id, pickup, drops, driver, status } = ride;
  const drop = drops.at(-1);
  const vehicles = listVehicles(pictures);
  // These kinds must stay in the order of the tariffs in vehicles.ts, because the index picks from
  // that list. A ride without a driver shows the tuk-tuk.
  const index = ["tuktuk", "motorbike", "car", "suv"].indexOf(driver?.kind ?? "tuktuk");
  // The first word of the model is the make, and the remaining words are joined again as the
  // model.
  const [Make, ...model] = driver?.driver.model.split(" ") ?? [];
  const person = driver?.driver.person;
  // Numbers are kept without their leading 0: 12345678 becomes 012345678, displayed as 012 345
  // 678.
  const phone = person && `0${person.phone}`;
  const runs = isRunning(ride);
  // Only card rides are ever due online. An unpaid one stays due after the finish, which keeps
  // allow_pay and can_change_payment true.
  const isDue = ride.payment === "Card" && !ride.isPaid;
  return {
    ...billOf(ride),
    request_id,
    trip_id: request_id,
    service_id: 21,
    ride_no: `TX-${10_000 + request_id}`,
    trip_status: status,
    is_arrived: status === "Active" && !!ride.arrivedAt,
    start_date: new Date(ride.time).toISOString(),
    latitude: pickup.latitude,
    longitude: pickup.longitude,
    address: pickup.address,
    drop_off_latitude: drop?.latitude ?? "",
    drop_off_longitude: drop?.longitude ?? "",
    drop_off_address: drop?.address,
    drop_off_locations: drops,
    active_dropoff: runs ? (drop ?? { latitude: 0, longitude: 0 }) : null,
    allow_route: drops.length > 0,
    notification_channel: channelOf(ride),
    tracking_channel: person && `driver-${person.id}`,
    calling_channel: `call-${request_id}`,
    enable_socket: true,
    note: ride.note,
    pay_by: ride.payment,
    payment_gateway: ride.payment_type ?? null,
    payment_card_id: ride.payment_card_id ?? null,
    is_paid: !!ride.isPaid,
    // The price is known once the passenger is on board.
    allow_pay: isDue && (status === "On Going Trip" || status === "Finished"),
    can_cancel: status === "Active",
    can_change_drop: runs,
    can_change_payment: !ride.isPaid && (runs || (isDue && status === "Finished")),
    share_tracking_link: `${url}/applink/taxi/track/${hashOf(ride)}`,
    driver: person && {
      id: person.id,
      fullname: fullName(person),
      image: pictures.icon(person.face),
      rating: (4.6 + (person.id % 4) / 10).toFixed(1),
      phone,
      phone_display: phone?.replace(/^(...)(...)/, "$1 $2 "),
      active_vehicle: {
        Make,
        Model: model.join(" "),
        Year: "2022",
        Plate: driver?.driver.plate,
        TrackingIcon: vehicles[index]?.icon_tracking,
      },
    },
    vehicle_types: vehicles[index],
    vehicle_group: { id: 1 },
  };
}
