/*
 * Keeps each passenger's emergency contacts, answers the panic button during a ride, and lets
 * whoever holds a ride's hash follow it. Contacts are state of this feature, one list for each
 * account, while the rides are those of taxiRides. A callback added to whenRunning pushes the
 * tracking link of a ride to the backend's links, and the track route later finds the ride by the
 * same hashOf.
 */
import { z } from "zod";

import { fullName } from "../Accounts";
import { byId, fail, found, number, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { people } from "../world";
import { hashOf, isRunning } from "./Ride";
import taxiRides from "./taxiRides";
import { toTrip } from "./toTrip";

interface Contact {
  contact_name: string;
  contact_phone: string;
}

const contact = z.object({ contact_name: text, contact_phone: text });

/** Whom passengers trust, and what they do when they are afraid. */
export default feature({
  // Account 1 starts with the people called Bopha, their numbers written with a leading 0; other
  // accounts start without contacts.
  seed: () => ({
    contacts: new ByAccount(({ id }): Contact[] =>
      people
        .filter(({ first_name }) => id === 1 && first_name === "Bopha")
        .map((person) => ({
          contact_name: fullName(person),
          contact_phone: `0${person.phone}`,
        })),
    ),
  }),

  start(backend, { contacts }) {
    const { api, links } = backend;
    const { rides } = backend.state(taxiRides);

    api.get("/customer/emergency/contact/list", (c) =>
      c.json({ data: { emergency_contact: backend.own(c, contacts) } }),
    );

    api.post("/customer/emergency/contact/store", async (c) => {
      const own = backend.own(c, contacts);
      const { emergency_contact } = await read(c, { emergency_contact: z.array(contact).max(3) });
      // Empties and refills the array in place, since assigning a new one to own would leave the
      // stored list as it was. An empty list in the body clears the contacts.
      own.splice(0, own.length, ...emergency_contact);
      return c.json({ message: "Saved" });
    });

    api.post("/customer/taxi/panic/:id", async (c) => {
      const ride = byId(c, backend.mine(c, rides), "request_id", "Ride");
      await read(c, { latitude: number, longitude: number });
      if (!isRunning(ride)) fail(422, "This ride is over.");
      return c.json({
        message: say(c, {
          en: "Help is on its way. Your emergency contacts know where you are.",
          km: "ជំនួយកំពុងមក។ អ្នកទំនាក់ទំនងបន្ទាន់របស់អ្នកដឹងទីតាំងរបស់អ្នកហើយ។",
        }),
      });
    });

    // For everyone who has the link.
    api.get("/taxi/track/:hash", (c) => {
      // Only running rides are searched, so a shared link stops working when its ride is over.
      const ride = rides.find((one) => isRunning(one) && hashOf(one) === c.req.param("hash"));
      return c.json({ data: toTrip(found(ride, "Ride"), backend) });
    });

    backend.state(taxiRides).whenRunning.push((ride) => {
      links.push(`${backend.url}/applink/taxi/track/${hashOf(ride)}`);
    });
  },
});
