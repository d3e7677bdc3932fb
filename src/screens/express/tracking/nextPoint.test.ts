/*
 * Checks how nextPoint merges a full or partial fix into the point held before.
 */
import { nextPoint } from "./nextPoint";

const place = { latitude: 11.5, longitude: 104.9 };
/**
 * Differs from the place above in each coordinate, and its 45 shows up wherever a fix brings no
 * direction of its own.
 */
const former = { latitude: 11.6, longitude: 104.8, bearing: 45 };

test.each([
  ["a place with a bearing", { ...place, bearing: 90, heading: 10 }, { ...place, bearing: 90 }],
  [
    "a compass in place of a bearing",
    { ...place, bearing: 0, heading: 10 },
    { ...place, bearing: 10 },
  ],
  ["a place alone", { ...place, bearing: 0 }, { ...place, bearing: 45 }],
  ["a direction alone", { bearing: 90 }, { ...former, bearing: 90 }],
  ["a place that is none", { latitude: 0, longitude: 0 }, former],
])("the driver follows %s", (_, fix, expected) => {
  expect(nextPoint(former, fix)).toEqual(expected);
});
