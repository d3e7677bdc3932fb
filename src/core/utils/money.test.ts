/*
 * Checks what an amount field accepts, key by key and on paste, and how amounts from the server
 * become numbers.
 */
import { acceptAmount, numberOrZero, toAmount, toNumber } from "./money";

/**
 * Plays the field: a refused key leaves the text as it was. In "1.2.3" the second point is
 * refused, so the 3 joins "1.2" and makes "1.23".
 */
const type = (keys: string, rules?: Parameters<typeof acceptAmount>[1]) =>
  Array.from(keys).reduce((text, key) => acceptAmount(text + key, rules) ?? text, "");

test.each([
  ["12.75", {}, "12.75", 12.75],
  ["12,5", {}, "12.5", 12.5],
  ["12.", {}, "12.", 12],
  ["1.2.3", {}, "1.23", 1.23],
  ["1.239", {}, "1.23", 1.23],
  ["-5e3", {}, "53", 53],
  ["12.75", { decimals: 0 }, "12.", 12],
  ["12000", { max: 9999.99 }, "1200", 1200],
  [".", {}, ".", 0],
])("typed key by key, %s with %j is %s", (keys, rules, text, amount) => {
  expect(type(keys, rules)).toBe(text);
  expect(toAmount(text)).toBe(amount);
});

test("a pasted amount with two separators is refused, and a whole one loses its cents", () => {
  expect(acceptAmount("1,234.50")).toBeUndefined();
  expect(acceptAmount("12.75", { decimals: 0 })).toBe("12.");
  expect(acceptAmount("")).toBe("");
});

test("a number of the server's may be text, and what is none is nothing", () => {
  const values = ["1,250.50", 3, "0", "", " ", null, undefined, "free", Number.NaN];
  // "0" is a number and stays 0, unlike the six values after it, which hold none.
  expect(values.map(toNumber)).toEqual([1250.5, 3, 0, ...Array(6).fill(undefined)]);
  expect(values.map(numberOrZero)).toEqual([1250.5, 3, ...Array(7).fill(0)]);
});
