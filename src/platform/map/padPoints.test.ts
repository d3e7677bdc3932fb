/*
 * Checks that padPoints spreads a lone place evenly over 0.002 degrees, returns the very same
 * array for places 0.05 degrees apart, and stays empty without places.
 */
import { padPoints } from "./padPoints";

const here = { latitude: 11.55, longitude: 104.92 };

test("a single place is fitted with what lies around it, places far apart as they are", () => {
  const [southWest, northEast] = padPoints([here]);
  expect(northEast!.latitude - southWest!.latitude).toBeCloseTo(0.002);
  expect((northEast!.longitude + southWest!.longitude) / 2).toBeCloseTo(here.longitude);

  const far = [here, { latitude: 11.6, longitude: 104.92 }];
  expect(padPoints(far)).toBe(far);
  expect(padPoints([])).toEqual([]);
});
