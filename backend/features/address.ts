/*
 * Keeps the address book: one array in memory for all accounts, in which each entry carries its
 * owner's `user_id`. Every route first narrows the array to the caller's entries through `own`,
 * and those that name an address pick it from there with `chosen`, so nobody reaches another's.
 * Writing goes to the shared array itself, and photos go to the picture store, with what it
 * returns kept in `image`.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, number, read } from "../answers";
import { feature } from "../Backend";
import { place } from "../world";

/**
 * May be left out or null; both pass.
 */
const optional = z.string().nullish();

/** What the app may write. */
const fields = {
  address: optional,
  latitude: number,
  longitude: number,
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
 * What the app wrote, plus the two ids that the server sets.
 */
export interface DeliveryAddress extends z.infer<z.ZodObject<typeof fields>> {
  /**
   * Unique across all accounts, not just within one.
   */
  user_addr_id: number;
  user_id: number;
}

/**
 * Makes a seeded entry. `type` is the label in lower case, which the list looks for: "HOME"
 * becomes "home", and "Mother" becomes "mother" and lands among the others.
 */
const saved = (
  user_addr_id: number,
  user_id: number,
  address_type: string,
  where: string,
  landmark: string,
): DeliveryAddress => ({
  user_addr_id,
  user_id,
  ...place(where),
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
      saved(1, 1, "HOME", "12 Street 278", "Blue gate, 2nd floor"),
      saved(2, 1, "WORK", "26 Street 240", "Reception, ground floor"),
      saved(3, 1, "Mother", "5 Street 315", ""),
      saved(4, 2, "HOME", "41 Street 450", "Beside the pharmacy"),
    ],
  }),

  start(backend, { addresses }) {
    const { api } = backend;
    // A filtered copy: adding to it or removing from it wouldn't change the book.
    const own = (c: Context) => {
      const { id } = backend.account(c);
      return addresses.filter(({ user_id }) => user_id === id);
    };
    const chosen = (c: Context) => byId(c, own(c), "user_addr_id", "Address");

    api.get("/customer/delivery/address", (c) => {
      const all = own(c);
      const home = all.find(({ type }) => type === "home") ?? null;
      const work = all.find(({ type }) => type === "work") ?? null;
      // Compared by identity, so a second address of type "home" isn't lost but stays among the
      // others.
      const data = { home, work, others: all.filter((one) => one !== home && one !== work) };
      const { company_id, service_id, cloud_id } = c.req.query();
      // The two further fields are sent when at least one of these ids is in the query.
      if (!company_id && !service_id && !cloud_id) return c.json({ data });
      return c.json({ data, special_delivery_address: [], checkout_current_location: true });
    });

    /** A new photo comes as a data address, and gets one of its own. */
    const keepPhoto = (image?: string | null) => {
      // "data:image/png;base64,..." gives the type "image/png" and a file named "photo.png".
      // Without a match the list is empty, and `data` stays undefined.
      const [, type = "", data] = /^data:([^;]+);base64,(.+)$/s.exec(image ?? "") ?? [];
      // Anything else, such as the address of a photo kept earlier, passes unchanged.
      if (!data) return image;
      const file = new File([Buffer.from(data, "base64")], `photo.${type.split("/")[1]}`, { type });
      return backend.pictures.keep(file);
    };

    api.post("/customer/delivery/address", async (c) => {
      const { id } = backend.account(c);
      const address = await read(c, fields);
      // One more than the highest id of all accounts; the 0 makes an empty book start at 1.
      // Nothing is awaited between here and the push, so two requests can't get the same id.
      const last = Math.max(0, ...addresses.map(({ user_addr_id }) => user_addr_id));
      const image = keepPhoto(address.image);
      const data = { ...address, image, user_addr_id: last + 1, user_id: id };
      addresses.push(data);
      return c.json({ data });
    });

    api.put("/customer/delivery/address/:id", async (c) => {
      const stored = chosen(c);
      const { user_addr_id, user_id } = stored;
      const change = await read(c, fields);
      // A photo that isn't sent again is gone.
      const image = keepPhoto(change.image);
      // The ids come last, so nothing in the body can move the entry to another number or owner.
      const data = { ...stored, ...change, image, user_addr_id, user_id };
      // Looked up again, because another request may have replaced the entry while the body was
      // read. `indexOf` on the older object would then give -1, and `splice` would overwrite the
      // last address of the book.
      addresses.splice(addresses.indexOf(chosen(c)), 1, data);
      return c.json({ data });
    });

    api.delete("/customer/delivery/address/:id", (c) => {
      addresses.splice(addresses.indexOf(chosen(c)), 1);
      return c.json({ message: "Deleted" });
    });
  },
});
