/*
 * Pins the score as the share of characters in the language's own script, and that a match needs
 * at least one of them.
 */
import { detectLanguage } from "./detectLanguage";

test.each([
  ["កខab", "km", 0, { result: true, score: 0.5 }],
  ["កខab", "km", 0.6, { result: false, score: 0.5 }],
  ["កខ", "en", 0, { result: false, score: 0 }],
  ["你好", "zh", 1, { result: true, score: 1 }],
  ["", "en", 0, { result: false, score: 0 }],
  ["été", "fr", 0, { result: false, score: 0 }],
] as const)("%s, asked for %s with at least %d", (text, locale, minScore, found) => {
  expect(detectLanguage({ text, locale, minScore })).toEqual(found);
});
