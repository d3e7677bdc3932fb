/*
 * Sets up the catalogue and the favourites that other features share, and answers requests for
 * stores. Lists pass through `chooseStores` and `answerStores`, so they have the same sortings and
 * pages. A favourite is kept for each account as a delivery method and a store id in one string,
 * and reading and changing must build that string alike.
 */
import type { Context } from "hono";
import { z } from "zod";

import { bearer, byId, found, paged, read, say } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { chooseStores, methodOf, sortings } from "./chooseStores";
import { createStores, type Store } from "./createStores";
import { toStoreRecord } from "./toStoreRecord";

/** The stores, what they sell, and whose favourites they are. */
export default feature({
  seed(backend) {
    const catalogue = createStores(backend.pictures);
    /** "delivery 1" for a favourite among the stores that deliver. */
    const favourites = new ByAccount(
      ({ id }) => new Set(id === 1 ? ["delivery 1", "delivery 6", "pickup 6"] : []),
    );
    return {
      ...catalogue,
      favourites,
      /** The store as the app reads it. */
      toRecord(c: Context, store: Store) {
        // Someone who isn't signed in can still read stores, and then none is a favourite.
        const person = backend.accounts.find(bearer(c));
        // The method is part of the key, so a favourite for delivery isn't one for pickup.
        const isFavourite =
          !!person && favourites.of(person).has(`${methodOf(c)} ${store.store_id}`);
        return toStoreRecord(backend, c, store, { stores: catalogue.stores, isFavourite });
      },
    };
  },

  start(backend, { stores, favourites, toRecord }) {
    const { api } = backend;

    const answerStores = (c: Context, list: Store[]) => {
      const titles = Object.entries(sortings).map(([field, title]) => [field, say(c, title)]);
      const beside = { sort_listing: Object.fromEntries(titles) };
      return paged(c, list, 15, beside, (store) => toRecord(c, store));
    };
    const listStores = (c: Context) => answerStores(c, chooseStores(c, stores));
    api.get("/explore/store/:service", listStores);
    api.get("/customer/store", listStores);
    api.get("/customer/store/:service", listStores);

    api.get("/customer/store/detail/:id", (c) =>
      c.json({ data: toRecord(c, byId(c, stores, "store_id", "Store")) }),
    );

    const change = (path: string, action: "add" | "delete") =>
      api.post(path, async (c) => {
        const own = backend.own(c, favourites);
        const { store_id, deliveryMethod } = await read(c, {
          store_id: z.coerce.number(),
          deliveryMethod: z.string().default("delivery"),
        });
        // Checked before the change, as the set itself would take any number.
        found(stores[store_id - 1], "Store");
        // Adding a favourite twice or removing one that isn't there changes nothing, so the app
        // can repeat a request.
        own[action](`${deliveryMethod} ${store_id}`);
        return c.json({ data: {} });
      });
    change("/customer/favorite/store", "add");
    change("/customer/favorite/store/remove", "delete");

    api.get("/customer/store/favorite/:service", (c) => {
      const own = backend.own(c, favourites);
      const isOwn = ({ store_id }: Store) => own.has(`${methodOf(c)} ${store_id}`);
      return answerStores(c, chooseStores(c, stores.filter(isOwn)));
    });
  },
});
