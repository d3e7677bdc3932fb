/*
 * Checks how taps change a category path and how paths and levels are found in a small tree.
 */
import { chooseCategory, levelsOf, pathTo } from "./chooseCategory";

/**
 * One branch goes down three levels, while the other has no `children` at all.
 */
const tree = [
  { id: 1, name: "A", children: [{ id: 11, name: "B", children: [{ id: 111, name: "C" }] }] },
  { id: 2, name: "D" },
];

test("a tap chooses a category, and a second one goes back to the level above", () => {
  // Each row has the path before, the tapped level and id, and the path after.
  const taps: [path: number[], level: number, id: number, next: number[]][] = [
    [[], 0, 1, [1]],
    [[1], 1, 11, [1, 11]],
    [[1, 11], 2, 111, [1, 11, 111]],
    [[1, 11, 111], 2, 111, [1, 11]],
    [[1, 11, 111], 1, 11, [1]],
    [[1, 11, 111], 0, 2, [2]],
    [[1, 11, 111], 0, 1, []],
  ];
  for (const [path, level, id, next] of taps)
    expect(chooseCategory(path, level, { id })).toEqual(next);
  // An ad's own category leaves its depths first.
  expect(chooseCategory([1, 11], 0, { id: 1, stepsUp: true })).toEqual([1]);
  // Nothing deeper is left here, so the same tap now clears the choice.
  expect(chooseCategory([1], 0, { id: 1, stepsUp: true })).toEqual([]);
});

test("a stored category is found with what stands above it, also as text", () => {
  expect(pathTo("111", tree)).toEqual([1, 11, 111]);
  expect(pathTo(7, tree)).toBeUndefined();
  // The first id of each level shows which list was opened.
  expect(levelsOf([1, 11], tree).map(([first]) => first!.id)).toEqual([1, 11, 111]);
  // A list can be opened for a deep category, which shows no chip as chosen.
  expect(levelsOf(["111"], tree)).toEqual([tree]);
});
