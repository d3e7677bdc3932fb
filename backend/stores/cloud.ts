/*
 * Serves groups of stores over the API: a searchable list, a single group, and the stores within
 * one. `seed` builds the groups once from the store catalogue's state, so that state has to be
 * available first; `start` then registers the routes that read them. The list and the single group
 * share `toRecord`, which keeps their fields alike.
 */
import type { Context } from "hono";

import { byId, found, paged, say } from "../answers";
import { feature } from "../Backend";
import { isNamed } from "./chooseStores";
import { type Cloud, createClouds } from "./createClouds";
import storeCatalogue from "./stores";

/** The Clouds, and which stores belong to them. */
export default feature({
  seed: (backend) => ({
    clouds: createClouds(backend.pictures, backend.state(storeCatalogue).stores),
  }),

  start(backend, { clouds }) {
    const { api } = backend;

    // Whether a Cloud is open follows only from the absence of `opensAt`; no clock is consulted.
    // The delivery fee goes out as text with two decimals, so 0 becomes "0.00", while the pickup
    // fee stays a number.
    const toRecord = (c: Context, cloud: Cloud) => ({
      id: cloud.id,
      title: say(c, cloud.title),
      description: say(c, cloud.description),
      cover: cloud.cover,
      ...cloud.position,
      max_stores: cloud.most,
      is_open: !cloud.opensAt,
      open_at: cloud.opensAt ? say(c, cloud.opensAt) : null,
      is_free_delivery: cloud.deliveryFee === 0,
      title_free_delivery: null,
      is_feature_special_offer: !!cloud.offer,
      title_promotion: cloud.offer ? say(c, cloud.offer) : null,
      delivery_fee: { price: cloud.deliveryFee.toFixed(2), label: null },
      pickup_fee: cloud.pickupFee,
    });

    api.get("/customer/store/cloud/group", (c) => {
      backend.account(c);
      const search = c.req.query("filter[title]");
      // The search covers both titles whatever the reader's language, and an empty one keeps the
      // whole list.
      const list = clouds.filter(({ title }) => isNamed(search, title.en, title.km));
      return paged(c, list, 15, {}, (cloud) => toRecord(c, cloud));
    });

    api.get("/customer/store/cloud/group/:id", (c) => {
      backend.account(c);
      return c.json({ data: toRecord(c, byId(c, clouds, "id", "Cloud")) });
    });

    // Shares its path with the search of the whole city. Hono runs handlers in the order they were
    // registered, so this one has to come before the handler that answers the rest, or it would
    // never be reached.
    api.get("/customer/store", (c, next) => {
      const id = c.req.query("filter[cloud_group_id]");
      // Without a Cloud, the stores of the whole city are searched.
      if (!id) return next();
      // The id from the query is text, so the Cloud's number is turned into text for the
      // comparison.
      const { stores } = found(
        clouds.find((cloud) => String(cloud.id) === id),
        "Cloud",
      );
      // Each store keeps the record it has elsewhere, with `cloud_service_id` added after the
      // spread.
      return paged(c, stores, 15, {}, (store) => ({
        ...backend.state(storeCatalogue).toRecord(c, store),
        cloud_service_id: store.service_id,
      }));
    });
  },
});
