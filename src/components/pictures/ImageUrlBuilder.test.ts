/*
 * Pins down how queries are written and which address counts as the default picture.
 */
import AppConfig from "@/core/AppConfig";

import { ImageUrlBuilder } from "./ImageUrlBuilder";

test("addresses hold what is asked for, and nothing that is 0 or absent", () => {
  // Both work when taken out of the object, since neither uses `this`.
  const { build, isDefaultImage } = ImageUrlBuilder;
  expect(build("/a.png", { w: 150, h: undefined, q: 80, blur: 0 })).toBe("/a.png?w=150&q=80");
  expect(build("/a.png")).toBe("/a.png");
  expect(build("/a.png?v=2", { w: 150 })).toBe("/a.png?v=2&w=150");
  const none = `${AppConfig.fileServerUrl}/upload/default/default_image.png`;
  expect([none, `${none}?w=50`, null].map(isDefaultImage)).toEqual([true, false, false]);
});
