/*
 * Answers a store's address on the web site with a plain page of its name, address and goods. It
 * reads the shared catalogue afresh for each request and keeps nothing itself. Once loaded, the
 * page's script posts its title to the React Native app around it.
 */
import { html, raw } from "hono/html";

import { found, say } from "../answers";
import { feature } from "../Backend";
import { webPage } from "../webPage";
import storeCatalogue from "./stores";

/** The menus of the public web site. */
export default feature({
  start(backend) {
    const { stores, items } = backend.state(storeCatalogue);
    backend.app.get("/e-menu/:service/:store", (c, next) => {
      // A browser that opens the address itself gets the app, which shows the page inside.
      const isInApp =
        c.req.header("X-Requested-With") || c.req.header("Sec-Fetch-Dest") === "iframe";
      // Without the header or the iframe mark the request goes on to whatever handler comes next,
      // so the same address can serve both.
      if (!isInApp) return next();
      // The key may be an id or a slug. Where two stores share a slug, the earlier one in the list
      // wins.
      const key = c.req.param("store");
      const store = found(
        stores.find(({ store_id, company_slug }) => [String(store_id), company_slug].includes(key)),
        "Store",
      );
      const name = say(c, { en: store.company_name, km: store.name_km });
      const menu = items.filter(({ store_id }) => store_id === store.store_id);
      return c.html(
        webPage(
          name,
          html`<h1>${name}</h1>
            <p>${store.address}</p>
            ${menu.map(
              (item) =>
                html`<p style="display: flex; align-items: center; gap: 12px">
                  <img
                    src="${item.image}?w=160"
                    width="72"
                    height="48"
                    style="border-radius: 8px"
                  />
                  <span style="flex: 1">${item.name_en}<br />${item.name_kh}</span>
                  <b>$${item.price.toFixed(2)}</b>
                </p>`,
            )}
            <script>
              ReactNativeWebView.postMessage(
                JSON.stringify({ title: ${raw(JSON.stringify(name))} }),
              );
            </script>`,
        ),
      );
    });
  },
});
