/*
 * Checks the zoom and fallback of regions, and the four main compass directions seen from the
 * equator.
 */
import { MapUtils } from "./MapUtils";

const point = { latitude: 11.5, longitude: 104.9 };

test("an address is shown at a fixed zoom, and the city centre without one", () => {
  // The aspect is given so that the window of the test device does not matter: 0.0005 * 0.5 =
  // 0.00025.
  expect(MapUtils.latLngToRegion(point, 0.5)).toEqual({
    ...point,
    latitudeDelta: 0.003,
    longitudeDelta: 0.00025,
  });
  expect(MapUtils.defaultRegion({ latitude: "11.5", longitude: "104.9" })).toMatchObject(point);
  expect(MapUtils.defaultRegion()).toMatchObject({
    latitude: 11.556490500012801,
    longitude: 104.92822453379632,
  });
});

test.each([
  [0, { latitude: 1, longitude: 0 }],
  [90, { latitude: 0, longitude: 1 }],
  [180, { latitude: -1, longitude: 0 }],
  [270, { latitude: 0, longitude: -1 }],
])("bearing %d", (degrees, target) => {
  expect(MapUtils.bearing({ latitude: 0, longitude: 0 }, target)).toBeCloseTo(degrees);
});
