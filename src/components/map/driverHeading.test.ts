/*
 * Runs each fix through all three functions to show where they differ: a bearing of 0 counts as
 * north for orders alone.
 */
import { headingOf, lastingHeadingOf, travelHeadingOf } from "./driverHeading";

test.each([
  [{ bearing: 0, heading: 90 }, 0, undefined, 90],
  [{ bearing: 45, heading: 90 }, 45, 45, 45],
  [{ heading: 90 }, 90, undefined, 90],
  [{ bearing: null, heading: null }, 0, undefined, 10],
])("a fix with %j turns the vehicle", (fix, order, trip, parcel) => {
  expect(headingOf(fix)).toBe(order);
  expect(travelHeadingOf(fix)).toBe(trip);
  expect(lastingHeadingOf(fix, 10)).toBe(parcel);
});
