/*
 * Registers named actions that each send one sample push message to all known devices. Every
 * sample differs in the data that goes with it, which is what tells the receiver what has
 * happened.
 */
import { fullName } from "../Accounts";
import { feature } from "../Backend";
import { drivers } from "../world";

const [driver] = drivers;
const driverName = fullName(driver.person);

type Data = Record<string, unknown>;

/** Push messages to try by hand, as the platform's other parts send them. */
export default feature({
  start(backend) {
    const { actions, pictures, pushService } = backend;

    // The data comes as a function, so it is built when the action runs and not at the start.
    const sample = (name: string, title: string, body: string, data: () => Data) =>
      actions.set(name, () => {
        // An empty title leaves out the notification, and the message then carries data alone.
        const notification = title ? { title, body } : undefined;
        for (const device of pushService.devices.names())
          backend.push(device, { notification, data: data() });
      });

    // The sender's details are packed into one JSON string, as every value in these samples is
    // plain text, ids included.
    sample("A driver writes", driverName, "I'm at the gate, next to the noodle cart.", () => ({
      action: "chat_by_channel",
      channel: "driver.1",
      extra: JSON.stringify({
        sender_name: driverName,
        sender_image: pictures.icon(driver.person.face),
        service: "delivery",
      }),
    }));
    sample("Support writes", "Support", "We have found your umbrella.", () => ({
      action: "chat_support",
    }));
    // Names the same order as the first message of the seeded inbox.
    sample("A store accepts an order", "Order accepted", "Mekong Grill is cooking.", () => ({
      eSystem: "VedaduzIze",
      type: "order_status_update",
      event: "StoreAcceptedEvent",
      order_id: "1001",
      order_no: "ZV-1001",
    }));
    sample("Airtime arrives", "Top-up", "$5 of airtime has arrived.", () => ({ action: "topup" }));
    sample("A spotlight is announced", "For rainy days", "Soups, and tea to go.", () => ({
      service_id: "1",
      spotlight_id: "1",
      title: "For rainy days",
    }));
    sample("Another device ends the session", "Zorvik", "You have been signed out.", () => ({
      event: "forcingLogout",
    }));
  },
});
