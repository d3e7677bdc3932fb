/*
 * Builds the menu of a store when it is first asked for and answers requests for its goods,
 * options and categories. The seed step makes `menuOf` and `toItem`, which the routes here and
 * other features share through the backend's state. Goods found by a route go through `toItem`,
 * which looks up their menu again for the category. Store ids count from 1 in list order, so a
 * store is found at its id minus one.
 */
import type { Context } from "hono";

import { found, paged, say } from "../answers";
import { feature } from "../Backend";
import { choicesOf } from "./choices";
import { isNamed } from "./chooseStores";
import { createMenu, type Goods, type Menu } from "./createMenu";
import storeCatalogue from "./stores";
import { toOptions } from "./toOptions";

/**
 * Texts for goods in general, not for a single one: `toItem` picks one of them or none.
 */
const descriptions = {
  own: {
    en: "Made fresh every morning from what the market has, after the family's own recipe.",
    km: "ធ្វើស្រស់ៗរៀងរាល់ព្រឹក ពីគ្រឿងផ្សំនៅផ្សារ តាមរូបមន្តគ្រួសារ។",
  },
  restricted: { en: "Only for people over 18.", km: "សម្រាប់តែអ្នកមានអាយុលើស ១៨ ឆ្នាំ។" },
};

/** The stores' menus: what they sell, in its categories, and what can be chosen with it. */
export default feature({
  seed(backend) {
    const { pictures, url } = backend;
    const { stores, items } = backend.state(storeCatalogue);
    // Keeps each menu once it is made, so later requests get the same object with the same goods.
    const menus = new Map<number, Menu>();

    function menuOf(storeId: number) {
      const store = found(stores[storeId - 1], "Store");
      const own = items.filter(({ store_id }) => store_id === storeId);
      const menu = menus.get(storeId) ?? createMenu(store, own);
      menus.set(storeId, menu);
      return menu;
    }

    /** The whole `ItemRecord`: wherever an item is found, it can be ordered. */
    function toItem(c: Context, item: Goods) {
      const { categories } = menuOf(item.store_id);
      // The item has to come from the menu of its own store, since its category is looked up there
      // and taken to exist.
      const category = categories.find(({ id }) => id === item.category)!;
      // Only the first category of a store of service 1 counts as its own cooking, so the order of
      // the categories matters. A restricted item gets the warning even there.
      const isHomemade = category === categories[0] && stores[item.store_id - 1]!.service_id === 1;
      const description = item.isRestricted
        ? descriptions.restricted
        : isHomemade
          ? descriptions.own
          : undefined;
      // A missing limit or stock becomes 0 for the app. `enabled_stock` tells the two kinds of
      // zero apart: a stock of 0 is counted and used up, an undefined one isn't counted.
      return {
        id: item.id,
        name_en: item.name_en,
        name_kh: item.name_kh,
        description_en: description?.en,
        description_kh: description?.km,
        price: item.price,
        original_price: item.was,
        currency_symbol: "$",
        image: pictures.photo(item.emoji),
        galleries: item.isShowcase
          ? ["🧵", "🪡", "🎨"].map((emoji) => ({ image: pictures.banner(item.emoji + emoji) }))
          : [],
        is_showcase: !!item.isShowcase,
        item_option_url: choicesOf(item.emoji) && `${url}/api/v1/store/item/option/${item.id}`,
        min_order: item.min ?? 0,
        max_order: item.max ?? 0,
        enabled_stock: item.stock !== undefined,
        stock: item.stock ?? 0,
        category_id: category.id,
        category_name: say(c, category.name),
        recommended: item.isRecommended ? "Yes" : "No",
        allow_availability_option: stores[item.store_id - 1]!.service_id === 2,
      };
    }

    return { menuOf, toItem };
  },

  start(backend, { menuOf, toItem }) {
    const { api, pictures } = backend;
    const { stores } = backend.state(storeCatalogue);

    api.get("/store/item/:service", async (c, next) => {
      const ask = (name: string) => c.req.query(name);
      // Without a store, all of them are searched.
      if (!ask("company_id")) return next();
      const store = found(stores[Number(ask("company_id")) - 1], "Store");
      // A filter that wasn't sent lets everything through. One that was sent is compared as a
      // number, so goods without a subcategory fail it.
      const matches = (wanted: string | undefined, id?: number) => !wanted || Number(wanted) === id;
      const items = menuOf(store.store_id).items.filter(
        (item) =>
          matches(ask("category_id"), item.category) &&
          matches(ask("sub_category_id"), item.subCategory) &&
          (!ask("filter[is_recommended]") || item.isRecommended) &&
          isNamed(ask("filter[name]"), item.name_en, item.name_kh),
      );
      // Both notices are lists, empty when there is nothing to tell. An offer of 20 gives "20% off
      // everything", while a fee of 0 gives the title about free delivery.
      const beside = {
        delivery_fee: store.delivery_fee
          ? []
          : [{ title: say(c, { en: "Free delivery today", km: "ដឹកឥតគិតថ្លៃថ្ងៃនេះ" }) }],
        promotion: store.offer
          ? [
              {
                title: say(c, {
                  en: `${store.offer}% off everything`,
                  km: `បញ្ចុះតម្លៃ ${store.offer}% លើទំនិញទាំងអស់`,
                }),
              },
            ]
          : [],
      };
      // Some menus show the whole of it at once.
      return paged(c, items, 1000, beside, (item) => toItem(c, item));
    });

    api.get("/store/item/option/:id", (c) => {
      const id = Number(c.req.param("id"));
      const item = found(findItem(id), "Item");
      return c.json({ data: toOptions(c, item) });
    });

    function findItem(id: number) {
      const { items } = backend.state(storeCatalogue);
      // Catalogue items have their place in the list plus one as id. For other ids the store is
      // worked out from the number: 114005 gives 14005 / 2000, rounded down to store 7. The check
      // on the next line lets an id that leads to no store end as undefined before `menuOf` is
      // called.
      const storeId = items[id - 1]?.store_id ?? Math.floor((id - 100_000) / 2000);
      return stores[storeId - 1] && menuOf(storeId).items.find((item) => item.id === id);
    }

    api.get("/store/category/:store", (c) => {
      const { categories, items } = menuOf(Number(c.req.param("store")));
      const data = categories.map(({ id, name, emoji, subCategories = [] }) => ({
        id,
        name_en: name.en,
        name_kh: name.km,
        icon: pictures.icon(emoji),
        count_active: items.filter(({ category }) => category === id).length,
        sub_categories: subCategories.map((sub) => ({
          id: sub.id,
          name_en: sub.name.en,
          name_kh: sub.name.km,
        })),
      }));
      return c.json({ data });
    });
  },
});
