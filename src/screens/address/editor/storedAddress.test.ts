/*
 * Checks how stored addresses are made ready for the form and how numbers are written for
 * WhatsApp, with plain values and no screen.
 */
import { foldBuilding, phoneCountryOf, toWhatsapp } from "./storedAddress";

/**
 * The fields that no case changes; they have to come back as they were.
 */
const saved = { user_addr_id: 1, latitude: 11.5, longitude: 104.9 };

test.each([
  [
    { building_no: " 12B ", landmark: " " },
    { building_no: "", landmark: "12B" },
  ],
  [
    { building_no: "12B", landmark: "Gate 2" },
    { building_no: "", landmark: "Gate 2" },
  ],
  [
    { building_no: "", landmark: "Gate 2" },
    { building_no: "", landmark: "Gate 2" },
  ],
])("the building of an older address becomes its note: %j", (fields, expected) => {
  expect(foldBuilding({ ...saved, ...fields })).toEqual({ ...saved, ...expected });
});

test("a saved number keeps its country", () => {
  expect(phoneCountryOf({ country_code: "66", phone: "0812345678" })).toMatchObject({
    short: "TH",
    code: 66,
  });
  // A code without a number isn't enough, so the default country comes back.
  expect(phoneCountryOf({ country_code: "66" }).short).toBe("KH");
});

test.each([
  [undefined, "855 0"],
  ["855 12345678", "855 12345678"],
  ["66 0812345678", "66 812345678"],
  ["012345678", "855 12345678"],
  ["+855 12 345 678", "+855 12 345 678"],
])("WhatsApp number %s is sent as %s", (stored, sent) => {
  // Reading the digits as a number drops leading zeros and turns none into 0.
  expect(toWhatsapp(stored)).toBe(sent);
});
