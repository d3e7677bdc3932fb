/*
 * Checks that Khmer's word for the morning ends at noon.
 */
import { formatDate } from "./dates";

test.each([
  ["11:45", "11:45 ព្រឹក"],
  ["12:30", "12:30 ល្ងាច"],
])("%s is told in Khmer as %s", (time, text) => {
  expect(formatDate(`2027-01-04T${time}`, "hh:mm A", "km")).toBe(text);
});
