/*
 * Follows a phone number from typed text to national digits and back to grouped text, including
 * the round trip that a field makes at each key press.
 */
import { isCambodianPhone, readCambodianPhone, showCambodianPhone } from "./cambodianPhone";

test("digits typed one by one, and deleted again, stay the person's own", () => {
  let phone = "";
  for (const key of "12345678") phone = readCambodianPhone(showCambodianPhone(phone) + key);
  expect([phone, showCambodianPhone(phone)]).toEqual(["012345678", "+855 (0)12 345 678"]);
  // The limit of 12 presses ends the loop should a deletion ever leave the phone unchanged, so
  // that the test fails instead of hanging.
  for (let presses = 0; phone && presses < 12; presses++) {
    phone = readCambodianPhone(showCambodianPhone(phone).slice(0, -1));
  }
  expect(phone).toBe("");
});

test.each([
  ["+855 12 345 678", "012345678", true],
  ["85512345678", "012345678", true],
  ["00855 (0)97-123-4567", "0971234567", true],
  ["097 123 4567", "0971234567", true],
  ["085 512 345", "085512345", true],
  ["012 345", "012345", false],
  ["+1 202 555 0123", "012025550123", false],
])("%s is read as %s", (text, phone, isWhole) => {
  expect(readCambodianPhone(text)).toBe(phone);
  expect(isCambodianPhone(phone)).toBe(isWhole);
});

test("a digit too many is shown", () => {
  expect(showCambodianPhone("09712345678")).toBe("09712345678");
});
