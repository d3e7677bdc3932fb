/*
 * Pins down the exact strings that `segment` and `query` build.
 */
import { query, segment } from "./encode";

test("a value stays one segment of the path", () => {
  expect(`/orders/${segment("../1?a=b#c")}`).toBe("/orders/..%2F1%3Fa%3Db%23c");
  expect(segment(12)).toBe("12");
  // Percent-encoding leaves dots as they are, so ".." would still climb a level in the path; it
  // has to throw.
  expect(() => segment("..")).toThrow("Not a path segment");
});

test("a query keeps lists, times and filters readable, and leaves out what is not given", () => {
  const values = {
    "filter[price]": "1,2",
    at: "10:30",
    q: "rice & soup+",
    none: undefined,
    no: null,
    zero: 0,
  };
  expect(query(values)).toBe("?filter[price]=1,2&at=10:30&q=rice%20%26%20soup%2B&zero=0");
  expect(query({ none: undefined })).toBe("");
});
