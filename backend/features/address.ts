import { feature } from "../Backend";
import { address, streets } from "../world";

export interface DeliveryAddress {
  user_addr_id: number;
  user_id: number;
  address: string;
  latitude: number;
  longitude: number;
  /** The note to the driver. */
  landmark: string;
  /** The label; "home" and "work" have places of their own in the list. */
  address_type: string;
  type: string;
  phone: string;
  country_code: string;
  image: string;
}

const saved = (
  user_addr_id: number,
  user_id: number,
  address_type: string,
  house: number,
  street: (typeof streets)[number],
  landmark: string,
): DeliveryAddress => ({
  user_addr_id,
  user_id,
  address: address(house, street),
  latitude: street.latitude,
  longitude: street.longitude,
  landmark,
  address_type,
  type: address_type.toLowerCase(),
  phone: "",
  country_code: "855",
  image: "",
});

/** The address book. */
export default feature({
  seed: () => ({
    addresses: [
      saved(1, 1, "HOME", 12, streets[7], "Blue gate, 2nd floor"),
      saved(2, 1, "WORK", 83, streets[0], "Reception, ground floor"),
      saved(3, 1, "Mother", 5, streets[12], ""),
      saved(4, 2, "HOME", 41, streets[11], "Beside the pharmacy"),
    ],
  }),

  start(backend, { addresses }) {
    backend.api.get("/customer/delivery/address", (c) => {
      const { id } = backend.account(c);
      const own = addresses.filter(({ user_id }) => user_id === id);
      const home = own.find(({ type }) => type === "home") ?? null;
      const work = own.find(({ type }) => type === "work") ?? null;
      const data = { home, work, others: own.filter((one) => one !== home && one !== work) };
      const { company_id, service_id, cloud_id } = c.req.query();
      if (!company_id && !service_id && !cloud_id) return c.json({ data });
      return c.json({ data, special_delivery_address: [], checkout_current_location: true });
    });
  },
});
