/*
 * Resolves the links that open the app at a certain place. The seed holds two maps, promotions by
 * their id and payment references by their key; two routes look entries up in them, and the same
 * keys produce the sample links that are pushed to the backend's shared list. An entry added to
 * either map therefore gets its link without further work.
 */
import type { Context } from "hono";

import { type Bilingual, found, say } from "../answers";
import { feature } from "../Backend";
import storeCatalogue from "../stores/stores";

/**
 * Only the title is known here, since it must be put into the reader's language. All other fields
 * go to the app as they are.
 */
interface Promotion {
  title?: Bilingual;
  [field: string]: unknown;
}

/** What links into the app lead to. */
export default feature({
  seed(backend) {
    // The noodles promotion needs the catalogue's state at this point, with at least one store in
    // it.
    const { stores, items } = backend.state(storeCatalogue);
    const [company] = stores;
    return {
      promotions: new Map<string, Promotion>([
        [
          "noodles",
          {
            title: { en: "Noodles for breakfast", km: "គុយទាវពេលព្រឹក" },
            service_id: company!.service_id,
            company,
            items: items.filter(({ store_id }) => store_id === company!.store_id),
          },
        ],
        ["grocery", { service_id: 2 }],
        [
          "rainy-days",
          { title: { en: "For rainy days", km: "សម្រាប់ថ្ងៃភ្លៀង" }, service_id: 1, spotlight_id: 1 },
        ],
        ["pizza", { type: "search_item", search: "pizza" }],
        ["school-bags", { type: "donee_detail", donee_id: 1 }],
        [
          "partner",
          {
            utm_source: "campaign",
            agreement: { consent: false, step: null, consent_type: "campaign", page_id: 60 },
          },
        ],
      ]),
      /** The references of payments, by the keys of their links. */
      payments: new Map([["k3y/+9==", "PAY-2027-0616"]]),
    };
  },

  start(backend, { promotions, payments }) {
    const { api, links } = backend;
    const site = backend.url;

    // Without a title the field becomes undefined, and JSON leaves it out.
    const toRecord = (c: Context, { title, ...fields }: Promotion) => ({
      ...fields,
      title: title && say(c, title),
    });

    api.get("/customer/promotion/:id", (c) => {
      backend.account(c);
      return c.json({ data: toRecord(c, found(promotions.get(c.req.param("id")), "Promotion")) });
    });

    api.get("/explore/deeplink/payment/:key", (c) =>
      c.json({ payment: found(payments.get(c.req.param("key")), "Payment") }),
    );

    // Keys are encoded because they may contain a slash: k3y/+9== becomes k3y%2F%2B9%3D%3D, which
    // stays one path segment, and the route's parameter is decoded again before the lookup.
    links.push(
      ...[...promotions.keys()].map((id) => `zorvik://promotion/${id}`),
      ...[...payments.keys()].map((key) => `${site}/deeplink/payment/${encodeURIComponent(key)}`),
      `${site}/km/e-menu/food/mekong-grill`,
      `${site}/share/donation/1`,
      `${site}/short/?link=${site}/en/spotlight?service_id=1&spotlight_id=1`,
    );
  },
});
