/*
 * Answers the lists through which people get to stores: cuisines, filters, brands, groups and
 * spotlights. The groups and spotlights are fixed tables of tests, which the routes run over the
 * shared catalogue. Stores that pass mostly go through `chooseStores`, which also gets the
 * request, and then `toRecord`. Spotlights of dishes take another way, through the menus, because
 * the app needs whole item records there.
 */
import type { Context } from "hono";

import { type Bilingual, byId, found, paged, say } from "../answers";
import { feature } from "../Backend";
import { chooseStores, ownFilters } from "./chooseStores";
import type { Item, Store } from "./createStores";
import menus from "./menus";
import storeCatalogue from "./stores";

interface Spotlight {
  id: number;
  title: Bilingual;
  emojis: string;
  badge?: Bilingual;
  service_id: number;
  isFeatured: boolean;
  /** What it puts together: stores, or items. */
  stores?(store: Store): boolean;
  /**
   * When this is given, the detail route uses it and doesn't look at `stores`. A spotlight with
   * neither of them shows all stores.
   */
  items?(item: Item): boolean;
}

const isFood = ({ service_id }: Store) => service_id === 1;

const spotlights: Spotlight[] = [
  {
    id: 1,
    title: { en: "For rainy days", km: "សម្រាប់ថ្ងៃភ្លៀង" },
    emojis: "🌧️🍲🍜",
    service_id: 1,
    isFeatured: true,
    // Cuisine numbers are places in the catalogue, counted by its lines with an address. Putting a
    // store in between shifts the later numbers, and these lists have to follow.
    stores: ({ cuisine }) => [1, 21].includes(cuisine),
  },
  {
    id: 2,
    title: { en: "Sweet afternoons", km: "រសៀលផ្អែម" },
    emojis: "🍰🧁☕",
    badge: { en: "New", km: "ថ្មី" },
    service_id: 1,
    isFeatured: true,
    stores: ({ cuisine }) => [6, 7, 8].includes(cuisine),
  },
  {
    id: 3,
    title: { en: "Lunch below $3", km: "អាហារថ្ងៃត្រង់ក្រោម $3" },
    emojis: "🍛🍳💵",
    badge: { en: "Save", km: "សន្សំ" },
    service_id: 1,
    isFeatured: true,
    // Both price limits are exclusive, so 1.5 and 3 themselves stay out. Only stores 1 to 8 take
    // part.
    items: ({ price, store_id }) => price < 3 && price > 1.5 && store_id < 9,
  },
  {
    id: 4,
    title: { en: "Best rated kitchens", km: "ម្ហូបពិន្ទុខ្ពស់" },
    emojis: "⭐🍽️🍣",
    service_id: 1,
    isFeatured: false,
    // New stores have a rating of 0 and so never get in. Store 6 is rated 4 + (18 % 10) / 10 =
    // 4.8, which is just enough.
    stores: (store) => isFood(store) && store.rating >= 4.8,
  },
  {
    id: 5,
    title: { en: "From the garden", km: "ពីសួនបន្លែ" },
    emojis: "🥬🥕🍅",
    service_id: 2,
    isFeatured: true,
    stores: ({ cuisine }) => cuisine === 9,
  },
  {
    id: 6,
    title: { en: "Say it with flowers", km: "ជូនផ្កាមួយបាច់" },
    emojis: "💐🌹🌸",
    service_id: 5,
    isFeatured: true,
    stores: ({ service_id }) => service_id === 5,
  },
];

/** The groups of stores that a service's home shows. */
const groups: Record<string, (store: Store) => boolean> = {
  "special-offer": ({ offer }) => offer > 0,
  new: ({ isNew }) => isNew,
  "delivery-fee": ({ delivery_fee }) => delivery_fee === 0,
};

/** What leads people to stores: cuisines, filters, brands, groups and spotlights. */
export default feature({
  start(backend) {
    const { api, pictures } = backend;
    const { stores, items, originals, toRecord } = backend.state(storeCatalogue);
    const { menuOf, toItem } = backend.state(menus);
    // Takes the service from the path, or else from the query. Without either it is NaN, which the
    // lists of cuisines and spotlights read as "any service".
    const serviceOf = (c: Context) => Number(c.req.param("service") ?? c.req.query("service_id"));

    // The originals have one store for each cuisine, so no cuisine comes twice. With the feature
    // filter, those whose number divides by 3 are left out: 6 goes, 7 stays.
    api.get("/store/cuisine", (c) =>
      c.json({
        data: originals
          .filter(({ service_ids }) => !serviceOf(c) || service_ids.includes(serviceOf(c)))
          .filter(({ cuisine }) => cuisine % 3 || !c.req.query("filter[is_feature]"))
          .map(({ cuisine, kind, emoji }) => ({
            cuisine_id: cuisine,
            name: kind.en,
            name_en: kind.en,
            name_kh: kind.km,
            image: pictures.icon(emoji),
          })),
      }),
    );

    api.get("/customer/company/filters", (c) =>
      c.json(
        ownFilters.map(({ id, en, km, emoji }) => ({
          id,
          title_en: en,
          title_kh: km,
          icon: pictures.icon(emoji),
        })),
      ),
    );

    // This has to be registered before the route with `:group`, which would otherwise take
    // "option" for the name of a group. Bakeries show up under both of their services, as
    // `service_ids` is what counts.
    api.get("/customer/store/feature/option/:service", (c) => {
      const data = originals
        .filter(({ service_ids }) => service_ids.includes(serviceOf(c)))
        .slice(0, 10)
        .map(({ store_id, company_name: en, name_km: km, image, brand }) => ({
          store_id,
          company_name: say(c, { en, km }),
          image,
          branch_id: brand ?? null,
        }));
      return c.json({ data, interval: 6 });
    });

    api.get("/customer/store/feature/:group/:service", (c) => {
      const isIn = found(groups[c.req.param("group")], "Group");
      // The cut to ten comes last, so that stores which the request rules out don't use up places.
      const data = chooseStores(c, stores.filter(isIn)).slice(0, 10);
      return c.json({ data: data.map((store) => toRecord(c, store)) });
    });

    const toSpotlight = (c: Context, { id, title, emojis, badge, service_id }: Spotlight) => ({
      id,
      title: say(c, title),
      image: pictures.banner(emojis),
      badge: badge ? say(c, badge) : null,
      service_id,
    });
    const listSpotlights = (c: Context) => {
      // Featured spotlights are always listed, the others only while `is_feature` isn't asked for.
      const data = spotlights
        .filter(({ service_id }) => !serviceOf(c) || service_id === serviceOf(c))
        .filter(({ isFeatured }) => isFeatured || !c.req.query("is_feature"));
      return c.json({ data: data.map((spotlight) => toSpotlight(c, spotlight)) });
    };
    api.get("/customer/spotlight", listSpotlights);
    api.get("/customer/spotlight/:service", listSpotlights);

    api.get("/customer/spotlight/detail/:id", (c) => {
      const spotlight = byId(c, spotlights, "id", "Spotlight");
      const { service_id } = spotlight;
      const spotlight_image = pictures.banner(spotlight.emojis);
      if (spotlight.items) {
        const beside = { type: "food_item", spotlight_image };
        // The test runs on the catalogue's items, but `toItem` needs goods with a category, which
        // only the menus have. So the ids are collected first and the same goods then picked from
        // the menus. This goes through the menu of every store, and makes those that don't exist
        // yet.
        const ids = new Set(items.filter(spotlight.items).map(({ id }) => id));
        const dishes = stores
          .flatMap(({ store_id }) => menuOf(store_id).items)
          .filter(({ id }) => ids.has(id));
        return paged(c, dishes, 15, beside, (item) => ({
          ...toItem(c, item),
          service_id,
          store: toRecord(c, stores[item.store_id - 1]!),
        }));
      }
      const chosen = chooseStores(c, stores.filter(spotlight.stores ?? (() => true)));
      return paged(c, chosen, 15, { type: "store", spotlight_image }, (store) => ({
        ...toRecord(c, store),
        spotlight_service_id: service_id,
      }));
    });

    api.post("/customer/shop/layout", (c) => {
      backend.account(c);
      return c.json({ data: {} });
    });
  },
});
