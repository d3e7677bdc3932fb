/*
 * Pins down small helpers for paging, JSON and ids, above all what they give for missing or broken
 * input.
 */
import { buildPage } from "./buildPage";
import { JSONParse } from "./CoreUtils";
import { sameId } from "./sameId";

test("a list goes on while the server links to its next page", () => {
  const meta = { current_page: 3 };
  expect(buildPage({ data: { links: { next: "https://next" }, meta } })).toBe(4);
  expect(buildPage({ data: { links: { next: null }, meta } })).toBeUndefined();
  expect(buildPage({ data: { meta } })).toBeUndefined();
});

test("text that isn't JSON gives the fallback", () => {
  expect(JSONParse("[1]")).toEqual([1]);
  // Empty text is no valid JSON, so it takes the default fallback, an empty object.
  expect(JSONParse("")).toEqual({});
  expect(JSONParse("{", null)).toBeNull();
});

test("an id is the same as text and as number, and a missing one is nobody's", () => {
  expect(sameId(7, "7")).toBe(true);
  expect(sameId(7, 8)).toBe(false);
  // Two missing ids don't match, so a guest is never taken for the owner of something.
  expect(sameId(undefined, undefined)).toBe(false);
});
