/*
 * Runs bannerGroup for consecutive places, counted from 0, and joins each place's banners into one
 * string to compare.
 */
import { bannerGroup } from "./bannerGroup";

test.each([
  ["ABC", 1, ["A", "B", "C", "A"]],
  ["ABC", 2, ["AB", "CA", "AB"]],
  ["AB", 3, ["ABA", "ABA"]],
  ["ABC", 0, ["A", "B"]],
  ["", 2, ["", ""]],
])("places for banners %p, %p at a time, show %p", (banners, perRow, groups) => {
  const shown = groups.map((_, slot) => bannerGroup(banners.split(""), slot, perRow).join(""));
  expect(shown).toEqual(groups);
});
