/*
 * Runs PlaceApi against the backend from withBackend and checks the requests that arrive there and
 * the ends of the routes that come back. The first test reads the requests by index, so the order
 * of its calls matters.
 */
import {
  decodeForDirections,
  decodeForDirectionV2,
  distanceInMeters,
} from "@/core/utils/LocationUtils";

import { withBackend } from "../../../../jest/withBackend";
import { PlaceApi } from "./PlaceApi";

const platform = withBackend();
const monument = { latitude: 11.5564, longitude: 104.9282 };
const market = { latitude: 11.54, longitude: 104.9154 };

test("questions reach the place service as they were asked, guests' ones on their own path", async () => {
  // An unencoded "&" would cut the input short, so getting it back whole shows that it was
  // encoded.
  const input = "ផ្សារ & café?";
  await PlaceApi.autoComplete(
    { input, country: ["kh", "vn"], location: monument },
    { isGuest: true },
  );
  await PlaceApi.reverseGeoCoding(monument);
  // The id must arrive as one path segment, not climb to another path. A rejection is ignored
  // because only the request is checked.
  await PlaceApi.updateAddress("1/../2", {}).catch(() => {});
  const { received } = platform.backend;
  expect(received[0]).toMatchObject({
    route: "GET /explore/place/autocomplete",
    query: { input, country: "kh,vn", location: "11.5564,104.9282" },
  });
  expect(received[1]?.route).toBe("GET /place/reverse");
  // Entries, unlike an object, also check that longitude comes first.
  expect(Object.entries(received[1]!.query)).toEqual([
    ["longitude", "104.9282"],
    ["latitude", "11.5564"],
  ]);
  expect(received[2]?.route).toBe("PUT /customer/delivery/address/1%2F..%2F2");
});

test("both kinds of road route lead from one point to the other", async () => {
  const [plain, byCar] = await Promise.all([
    PlaceApi.getDirections([monument, market]),
    PlaceApi.getDirectionsV2({ coordinates: [monument, market] }),
  ]);
  const [route] = plain.data!.routes!;
  expect(route!.distance).toBeGreaterThan(distanceInMeters(monument, market));
  for (const line of [
    decodeForDirections(route!.geometry),
    decodeForDirectionV2(byCar.data?.shapes),
  ]) {
    // Routes follow roads, so their ends may lie a little off the points.
    expect(distanceInMeters(line[0]!, monument)).toBeLessThan(60);
    expect(distanceInMeters(line.at(-1)!, market)).toBeLessThan(120);
  }
});
