/*
 * Keeps an address book for each account and serves it with routes to list, add, change and
 * delete. When the list is asked for with a store, service or cloud, each address is copied with
 * its delivery fee, duration and whether it can be reached, while the stored entries stay as they
 * are. Hospitals join that list as places for gifts, with ids from 9001 on, well above those of
 * the seeded books.
 */
import type { Context } from "hono";
import { z } from "zod";

import type { Account } from "../Accounts";
import { byId, number, read } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { reach } from "../orders/priceOrder";
import cloudGroups from "../stores/cloud";
import storeCatalogue from "../stores/stores";
import { deliveryTo } from "../stores/toStoreRecord";
import { distance, place } from "../world";

/**
 * May be left out or null.
 */
const optional = z.string().nullish();

/** As many digits as databases keep. */
const degrees = number.transform((value) => Number(value.toFixed(7)));

/** What the app may write. */
const fields = {
  address: optional,
  latitude: degrees,
  longitude: degrees,
  /** The note to the driver. */
  landmark: optional,
  /** The label; "home" and "work" have places of their own in the list. */
  address_type: optional,
  type: optional,
  building_no: optional,
  phone: optional,
  country_code: optional,
  image: optional,
  facebook: optional,
  telegram: optional,
  whatsapp: optional,
};

/**
 * What the app may write, plus two ids that the server sets itself.
 */
export interface DeliveryAddress extends z.infer<z.ZodObject<typeof fields>> {
  user_addr_id: number;
  user_id: number;
}

/** The address book of one account: labels, places and notes to the driver. */
const book = (user_id: number, ...entries: [label: string, where: string, note: string][]) =>
  entries.map(([address_type, where, landmark], index): DeliveryAddress => ({
    user_addr_id: index + 1,
    user_id,
    ...place(where),
    landmark,
    address_type,
    type: address_type.toLowerCase(),
    phone: "",
    country_code: "855",
    image: "",
  }));

/**
 * Accounts other than the first two begin with an empty book.
 */
const firstBook = ({ id }: Account) => {
  if (id === 1)
    return book(
      id,
      ["HOME", "12 Street 278", "Blue gate, 2nd floor"],
      ["WORK", "26 Street 240", "Reception, ground floor"],
      ["Mother", "5 Street 315", ""],
    );
  return id === 2 ? book(id, ["HOME", "41 Street 450", "Beside the pharmacy"]) : [];
};

/** Where people can send food as a gift. */
export const hospitals = book(
  0,
  ["Kelvaro Children's Hospital", "22 Street 136", "Gate B, ask for the kitchen"],
  ["Kelvaro Clinic", "9 Street 105", "Reception"],
).map((address, index) => ({ ...address, user_addr_id: 9001 + index }));

/** The address books. */
export default feature({
  seed: () => ({ addresses: new ByAccount(firstBook) }),

  start(backend, { addresses }) {
    const { api } = backend;
    const own = (c: Context) => backend.own(c, addresses);
    const chosen = (c: Context) => byId(c, own(c), "user_addr_id", "Address");

    /** How a store serves an address. A Cloud serves the whole city. */
    const served = (c: Context, address: DeliveryAddress) => {
      // Store ids count from 1 and the array from 0, so company 3 is at index 2. Without a company
      // the index is NaN, which finds nothing and leads to the branch for clouds.
      const store = backend.state(storeCatalogue).stores[Number(c.req.query("company_id")) - 1];
      if (!store) {
        const { clouds } = backend.state(cloudGroups);
        const cloud = clouds.find(({ id }) => String(id) === c.req.query("cloud_id"));
        // An unknown cloud, or a request with just a service, gets a fee of 1.
        const delivery_fee = cloud?.deliveryFee ?? 1;
        return { ...address, valid: true, delivery_fee, delivery_duration: 35 };
      }
      const { fee, minutes } = deliveryTo(store, address);
      // An address exactly at the limit still counts. One beyond it stays in the list with its
      // fee, marked as not valid.
      const valid = distance(store, address) <= reach;
      return { ...address, valid, delivery_fee: fee, delivery_duration: minutes };
    };

    api.get("/customer/delivery/address", (c) => {
      const { company_id, service_id, cloud_id } = c.req.query();
      // Any one of the three parameters is enough to ask for delivery details.
      const isForOrder = !!company_id || !!service_id || !!cloud_id;
      const all = isForOrder ? own(c).map((address) => served(c, address)) : own(c);
      const home = all.find(({ type }) => type === "home") ?? null;
      const work = all.find(({ type }) => type === "work") ?? null;
      // Compares objects, not labels: a second address of type "home" isn't the one found above,
      // so it appears among the others and isn't lost.
      const data = { home, work, others: all.filter((one) => one !== home && one !== work) };
      if (!isForOrder) return c.json({ data });
      return c.json({
        data,
        special_delivery_address: cloud_id ? [] : hospitals.map((address) => served(c, address)),
        checkout_current_location: true,
      });
    });

    /** A new photo comes as a data address. */
    const keepPhoto = (image?: string | null) =>
      image?.startsWith("data:") ? backend.pictures.keepData(image) : image;

    api.post("/customer/delivery/address", async (c) => {
      const { id } = backend.account(c);
      const address = await read(c, fields);
      const image = keepPhoto(address.image);
      // One above the highest id in this book, so the first address of an empty book gets 1. Ids
      // are unique within an account only.
      const last = Math.max(0, ...own(c).map(({ user_addr_id }) => user_addr_id));
      const data = { ...address, image, user_addr_id: last + 1, user_id: id };
      own(c).push(data);
      return c.json({ data });
    });

    api.put("/customer/delivery/address/:id", async (c) => {
      const stored = chosen(c);
      const { user_addr_id, user_id } = stored;
      const change = await read(c, fields);
      // A photo that isn't sent again is gone.
      const image = keepPhoto(change.image);
      // Later parts win: what was sent replaces what was stored, and the two ids come last so that
      // they stay the same. The image is named on its own, so that a missing one overwrites the
      // old one with undefined.
      const data = { ...stored, ...change, image, user_addr_id, user_id };
      // The entry is looked up again, because the book may have changed while the body was
      // awaited. With a stale object, indexOf would give -1 and the last address would be
      // replaced. The new entry takes the old one's position.
      own(c).splice(own(c).indexOf(chosen(c)), 1, data);
      return c.json({ data });
    });

    api.delete("/customer/delivery/address/:id", (c) => {
      own(c).splice(own(c).indexOf(chosen(c)), 1);
      return c.json({ message: "Deleted" });
    });
  },
});
