/*
 * Checks the conversion of points to dollars, with its rounding and the rates that give nothing.
 */
import { walletValue } from "./walletValue";

// One point at 200 for a dollar is half a cent and rounds up; at 201 it falls short.
test.each([
  [500, { point: 100, wallet: "$1" }, "5.00"],
  [300, { point: "100", wallet: "$0.25" }, "0.75"],
  [201, { point: 200, wallet: "$1" }, "1.01"],
  [1, { point: 200, wallet: "$1" }, "0.01"],
  [1, { point: 201, wallet: "$1" }, undefined],
  [500, undefined, undefined],
  [500, { point: 0, wallet: "$1" }, undefined],
  [500, { point: 100, wallet: "" }, undefined],
])("%s points at %j are worth %s", (points, rate, worth) => {
  expect(walletValue(points, rate)).toBe(worth);
});
