/*
 * Compares the variables in global.css with the palettes in the code, which must name the same
 * colours.
 */
import { readFileSync } from "node:fs";

import { themeColors } from "./palettes";

test.each(["light", "dim", "dark"] as const)("global.css has the colours of %s", (theme) => {
  const css = readFileSync("global.css", "utf8");
  const [, block = ""] = new RegExp(`@variant ${theme} {([^}]*)}`).exec(css) ?? [];
  // Drops a "color-" prefix and the hsl() around a value: "--color-x: hsl(1 2% 3%);" gives "--x"
  // and "1 2% 3%".
  const found = [...block.matchAll(/--(?:color-)?([\w-]+): (?:hsl\((.*)\)|(.*));/g)].map(
    ([, name, colour, other]) => [`--${name}`, colour ?? other],
  );
  expect(Object.fromEntries(found)).toEqual(themeColors[theme]);
});
