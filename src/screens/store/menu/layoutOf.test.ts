/*
 * Covers a number, a numeric string, an unknown layout and none.
 */
import { layoutOf } from "./layoutOf";

test.each([
  [1, 1],
  ["2", 2],
  [7, 3],
  [undefined, 3],
])("a store that asks for layout %s gets number %s", (using_layout, layout) => {
  expect(layoutOf({ store_id: 1, using_layout })).toBe(layout);
});
