/*
 * Pins how readDollars treats decimals, thousands commas and texts without leading digits.
 */
import { readDollars } from "./wholeDollars";

test.each([
  ["25", 25],
  ["1.50", 1],
  ["1,50", 1],
  ["1,000", 1000],
  ["1,000,000.75", 1000000],
  ["", 0],
  [".5", 0],
])("%s means %d dollars", (text, dollars) => {
  expect(readDollars(text)).toBe(dollars);
});
