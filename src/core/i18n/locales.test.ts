/*
 * Holds each file in the locales folder against the English texts, so that a missing or extra key,
 * a blank text or a lost placeholder fails under its language's name.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";

import { Languages } from "@/core/AppConstants";

import { en } from "./locales/en";

type Texts = Record<string, string>;

const folder = join(__dirname, "locales");
const languages = readdirSync(folder).map((file) => file.replace(/\.ts$/, ""));
/**
 * Each file must export its texts under its own file name, as fr.ts exports `fr`.
 */
const textsOf = (language: string): Texts => require(join(folder, language))[language];

/** What a translation must carry over: the places that the app fills in, and the names. */
const fixedParts = (text: string) => [
  ...(text.match(/\{[^}]*\}|[{}]/g) ?? []).sort(),
  ...["zorvik", "vantra", "trelis"].filter((name) => text.toLowerCase().includes(name)),
];

it("has no language that cannot be chosen", () => {
  expect(Languages.map(({ key }) => key)).toEqual(expect.arrayContaining(languages));
});

it.each(languages)("has every text, whole, in %s", (language) => {
  const texts = textsOf(language);
  expect(Object.keys(texts).sort()).toEqual(Object.keys(en).sort());
  // The keys are known to match by now, so each English key has a text here.
  const faulty = Object.entries(en as Texts).filter(
    ([key, text]) =>
      !texts[key]!.trim() || fixedParts(texts[key]!).join() !== fixedParts(text).join(),
  );
  expect(faulty.map(([key]) => key)).toEqual([]);
});
