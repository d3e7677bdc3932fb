import type { Pictures } from "../pictures/Pictures";
import { channelOf, type Ride } from "./Ride";
import { listVehicles } from "./vehicles";

/** A ride as the app reads it. */
export function toTrip(ride: Ride, pictures: Pictures) {
  const { request_id, pickup, drops, driver, status, total } = ride;
  const drop = drops.at(-1);
  const vehicles = listVehicles(pictures);
  const index = ["tuktuk", "motorbike", "car", "suv"].indexOf(driver?.kind ?? "tuktuk");
  const [Make, ...model] = driver?.driver.model.split(" ") ?? [];
  const person = driver?.driver.person;
  const isRunning = status === "Active" || status === "On Going Trip";
  return {
    request_id,
    trip_id: request_id,
    ride_no: `TX-${10_000 + request_id}`,
    trip_status: status,
    is_arrived: false,
    start_date: new Date(ride.time).toISOString(),
    latitude: pickup.latitude,
    longitude: pickup.longitude,
    address: pickup.address,
    drop_off_latitude: drop?.latitude ?? "",
    drop_off_longitude: drop?.longitude ?? "",
    drop_off_locations: drops,
    active_dropoff: isRunning ? (drop ?? { latitude: 0, longitude: 0 }) : null,
    allow_route: drops.length > 0,
    notification_channel: channelOf(ride),
    tracking_channel: person && `driver-${person.id}`,
    calling_channel: `call-${request_id}`,
    enable_socket: true,
    pay_by: ride.payment,
    total,
    can_cancel: status === "Active",
    can_change_drop: isRunning,
    can_change_payment: isRunning,
    driver: person && {
      id: person.id,
      fullname: `${person.last_name} ${person.first_name}`,
      image: pictures.icon(person.face),
      phone: `0${person.phone}`,
      active_vehicle: {
        Make,
        Model: model.join(" "),
        Year: "2022",
        Plate: driver?.driver.plate,
        TrackingIcon: vehicles[index]?.icon_tracking,
      },
    },
    vehicle_types: vehicles[index],
  };
}
