import type { Context } from "hono";

import { say } from "../answers";
import type { Backend } from "../Backend";
import type { Store } from "./createStores";

/** Happy Toys also sells in the partner's app, and Lotus Garden hardly anywhere else. */
const offers = new Map([
  ["Happy Toys", { isForced: false }],
  ["Lotus Garden", { isForced: true }],
]);

/** What leads from a store's menu to the partner's app. */
export function partnerOffer(backend: Backend, c: Context, store: Store) {
  const offer = offers.get(store.company_name);
  if (!offer) return null;
  return {
    title: say(c, { en: "Also on TrelisFood", km: "មាននៅលើ TrelisFood ផងដែរ" }),
    body: say(c, { en: "Order there with free delivery.", km: "កុម្ម៉ង់នៅទីនោះ ដឹកឥតគិតថ្លៃ។" }),
    link: `${backend.url}/page/detail/4`,
    force_redirect: offer.isForced,
    popup_title: say(c, {
      en: `Find ${store.company_name} on TrelisFood`,
      km: `រក ${store.name_km} នៅលើ TrelisFood`,
    }),
    popup_body: say(c, {
      en: "The same things at the same prices, and the delivery is free this month.",
      km: "ទំនិញដដែល តម្លៃដដែល ហើយដឹកឥតគិតថ្លៃក្នុងខែនេះ។",
    }),
    image_link: store.cover,
    timeout: 8,
  };
}
