/*
 * Answers calls about places and routes from the city's own data. The handlers take a place or
 * some points from the request, leave the work to the address and route code, and reshape the
 * result for the reply. Inside, a position is a [latitude, longitude] pair; the replies unpack it
 * under names such as lat and lng.
 */
import { z } from "zod";

import { found, languageOf, number, read, text } from "../answers";
import { feature } from "../Backend";
import { describe, findPlace, type Place, search } from "./addresses";
import type { Point } from "./geography";
import { encodeRoute, findRoute, lengthOf } from "./routes";

/** A house's position is known at once, that of other places only from their details. */
const toSuggestion = ({ id, name, address, at }: Place) => ({
  place_id: id,
  name,
  address,
  description: `${name}, ${address}`,
  ...(id.startsWith("house") && { latitude: at[0], longitude: at[1] }),
});

const point = z.object({ lat: number, long: number });

export default feature({
  start(backend) {
    // The second are the guests' paths, but the first answer them too.
    for (const base of ["/place", "/explore/place"]) {
      backend.api.get(`${base}/autocomplete`, (c) => {
        // "11.55,104.92" becomes [11.55, 104.92], latitude first. Without the parameter this stays
        // undefined, and the search gets no position.
        const near = c.req.query("location")?.split(",").map(Number) as Point | undefined;
        const places = search(c.req.query("input") ?? "", languageOf(c), near);
        return c.json(places.map(toSuggestion));
      });

      backend.api.get(`${base}/reverse`, async (c) => {
        const { latitude, longitude } = await read(c, { latitude: number, longitude: number });
        const { formatted_address, city } = describe([latitude, longitude], languageOf(c));
        return c.json({ data: [{ formatted_address, city }] });
      });

      backend.api.get(`${base}/details`, async (c) => {
        const { place_id } = await read(c, { place_id: text });
        const { id, name, address, at } = found(findPlace(place_id, languageOf(c)), "Place");
        return c.json({
          place_id: id,
          name,
          formatted_address: address,
          adr_address: address,
          geometry: { location: { lat: at[0], lng: at[1] } },
          address_components: address.split(", ").map((part) => ({ short_name: part })),
        });
      });
    }

    backend.app.post("/api/osrm/router", async (c) => {
      // Two points are the least that make a leg, as findRoute pairs each point with the next.
      const { type, coordinates } = await read(c, {
        type: text.optional(),
        coordinates: z.array(point).min(2),
      });
      const legs = findRoute(coordinates.map(({ lat, long }) => [lat, long]));
      // This type gets one encoded shape for each leg, with six decimals. Other requests get a
      // single line with five, so a reader must decode with the matching precision.
      if (type === "valhalla")
        return c.json({ data: { shapes: legs.map((leg) => encodeRoute(leg, 6)) } });
      // Where two legs join, the same point stands twice. That adds nothing to the length.
      const route = legs.flat();
      const geometry = encodeRoute(route, 5);
      return c.json({ data: { routes: [{ geometry, distance: lengthOf(route) }] } });
    });
  },
});
