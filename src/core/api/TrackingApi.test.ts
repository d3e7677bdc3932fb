/*
 * Feeds one raw driver answer through `getCurrentLocationByChannel` and compares the whole
 * reading.
 */
import { withBackend } from "../../../jest/withBackend";
import { getCurrentLocationByChannel } from "./TrackingApi";

const platform = withBackend();

test("a driver's place is made of numbers, however the service writes it", async () => {
  await platform.signIn();
  // The "0" is the hard case: as a non-empty text it is truthy, yet it must become false.
  const body = {
    locations: [{ latitude: "11.55", longitude: "104.92", bearing: "90", is_moving: "0" }],
  };
  platform.backend.inject("GET /api/v2/driver/7/locations", { status: 200, body });
  expect(await getCurrentLocationByChannel({ channel: 7 })).toEqual({
    locations: [{ latitude: 11.55, longitude: 104.92, bearing: 90, is_moving: false }],
  });
});
