/*
 * Keeps at most one running trip for each account. The action starts or ends a fixed trip for the
 * first account, and the route looks up the caller's own.
 */
import { found } from "../answers";
import { feature } from "../Backend";
import { drivers, place } from "../world";

/**
 * The demo world must have a tuktuk driver: without one, starting a trip would throw.
 */
const driver = drivers.find(({ vehicle }) => vehicle === "tuktuk")!;

/** The taxi trip that someone is on. */
export default feature({
  seed: () => ({
    /** By the account's id. */
    running: new Map<number, object>(),
  }),

  start(backend, { running }) {
    const { accounts, actions, api, pictures } = backend;

    api.get("/customer/taxi/current/trip", (c) =>
      c.json({ data: found(running.get(backend.account(c).id), "Trip") }),
    );

    actions.set("Start or end a taxi trip", () => {
      const { id } = accounts.all[0]!;
      // `delete` returns true when there was a trip, so this one call both ends it and decides
      // against starting another.
      if (running.delete(id)) return;
      const { latitude, longitude } = place("Central Market");
      // The first word of the driver's model becomes the make and the second the model; further
      // words are dropped.
      running.set(id, {
        request_id: 1,
        trip_id: 1,
        ride_no: "TX-10001",
        trip_status: "On Going Trip",
        latitude,
        longitude,
        active_dropoff: place("Royal Palace"),
        enable_socket: true,
        driver: {
          id: driver.person.id,
          fullname: `${driver.person.last_name} ${driver.person.first_name}`,
          image: pictures.icon(driver.person.face),
          active_vehicle: {
            Make: driver.model.split(" ")[0],
            Model: driver.model.split(" ")[1],
            Year: "2022",
            Plate: driver.plate,
          },
        },
        vehicle_types: { icon_gray: pictures.icon("🛺") },
      });
    });
  },
});
