/*
 * Searches the menus of many stores at once, and lists a single store's menu for the explore page.
 * The stores are chosen first, then their menus are joined, filtered by name and sorted, and only
 * then cut into pages.
 */
import type { Context } from "hono";

import { paged } from "../answers";
import { feature } from "../Backend";
import { chooseStores, isNamed } from "./chooseStores";
import menus from "./menus";
import storeCatalogue from "./stores";

/** Finds dishes and goods by their names, in all stores at once. */
export default feature({
  start(backend) {
    const { api } = backend;
    const { stores, toRecord } = backend.state(storeCatalogue);
    const { menuOf, toItem } = backend.state(menus);

    const listItems = (c: Context) => {
      // An unknown or missing sort gives 0, which leaves the order as it was. With "-price", goods
      // at 5 and 12 compare as -1 * (5 - 12) = 7, so the dearer one comes first.
      const sign = { price: 1, "-price": -1 }[c.req.query("sort") ?? ""] ?? 0;
      const found = chooseStores(c, stores, "")
        .flatMap((store) => menuOf(store.store_id).items.map((item) => ({ store, item })))
        .filter(({ item }) => isNamed(c.req.query("filter[name]"), item.name_en, item.name_kh))
        .sort((one, other) => sign * (one.item.price - other.item.price));
      return paged(c, found, 15, {}, ({ store, item }) => ({
        ...toItem(c, item),
        service_id: Number(c.req.param("service")) || store.service_id,
        store: toRecord(c, store),
      }));
    };
    api.get("/store/item", listItems);
    // With a `company_id` it is the menu of that store.
    api.get("/store/item/:service", (c, next) =>
      c.req.query("company_id") ? next() : listItems(c),
    );

    api.get("/explore/item/:service", (c) => {
      const { items } = menuOf(Number(c.req.query("company_id")));
      return paged(c, items, 15, {}, (item) => toItem(c, item));
    });
  },
});
