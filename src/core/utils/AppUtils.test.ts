/*
 * Checks the text helpers mostly through tables of input and expected output: record texts by
 * language, phone and card formats, search, e-mail form and Base64. The phone tables cover both
 * directions, from stored digits to the field's text and back. The last test changes the app's
 * language in the store and leaves it at Vietnamese.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import dayjs from "dayjs";

import { dispatchLocaleChange } from "@/core/i18n/dispatchLocaleChange";
import { AppStore, dispatch } from "@/core/store";

import { AppUtils } from "./AppUtils";
import { formatInternationalPhoneNumber } from "./formatInternationalPhoneNumber";

const { getLocaleField, formatPhone, reverseFormatedPhone, formatDateWithLocale } = AppUtils;

// Khmer and Chinese also try the older suffixes `kh` and `ch`, but French doesn't borrow the
// English text. A record's `id` counts as Indonesian text only beside an `en` key, so the number
// 12 is passed over and "Nasi" is taken.
test.each([
  ["en", { name_en: "Rice" }, "Rice"],
  ["en", { en: "Rice" }, "Rice"],
  ["km", { name_km: "បាយ", name_kh: "" }, "បាយ"],
  ["km", { name_kh: "បាយ", name_en: "Rice" }, "បាយ"],
  ["zh", { name_ch: "米饭" }, "米饭"],
  ["fr", { name_en: "Rice", name_kh: "បាយ" }, "?"],
  ["id", { id: 12, name_en: "Rice" }, "?"],
  ["id", { id: "Nasi", en: "Rice" }, "Nasi"],
  ["en", {}, "?"],
])("a record's text in %s: %j", (locale, record, text) => {
  expect(getLocaleField(record, "name", locale, "?")).toBe(text);
});

// One leading zero moves into "(0)" and the rest is cut into groups of 2, 3 and up to 4 digits. Of
// "09723456789" that leaves 9723456789, whose tenth digit no longer fits and is dropped.
test.each([
  ["", ""],
  ["0", "+855 (0)"],
  ["012345678", "+855 (0)12 345 678"],
  ["0972345678", "+855 (0)97 234 5678"],
  ["09723456789", "+855 (0)97 234 5678"],
])("the phone %j shows as %j", (phone, shown) => {
  expect(formatPhone("+855", phone)).toBe(shown);
});

// "+855 (0" is three characters longer than the code, which marks a deleted last digit and empties
// the field. Without a leading zero, the eight digits 12345678 get one, while the seven of 1234567
// stay as they are.
test.each([
  ["+855 (0)12 345 678", "012345678"],
  ["+855 (0)", "0"],
  ["+855 (0", ""],
  ["+85512345678", "012345678"],
  ["+855 1234567", "1234567"],
])("the field's text %j stands for the phone %j", (text, phone) => {
  expect(reverseFormatedPhone("+855", text)).toBe(phone);
});

// Hyphens go only from a number that holds "+855" or "(0)", hence the one left in "012345-678". A
// space follows four card digits only if another digit comes after them.
test.each<[keyof typeof AppUtils, unknown[], unknown]>([
  ["formatPhone", ["", "012"], "(0)12"],
  ["formatPhoneNumber", ["+855 (0)12-345-678"], "012345678"],
  ["formatPhoneNumber", ["012 345-678"], "012345-678"],
  ["formatCardNumber", ["4111-1111 11111111"], "4111 1111 1111 1111"],
  ["formatCardNumber", ["41111"], "4111 1"],
  ["formatCardNumber", ["4111"], "4111"],
  ["matchFullText", ["phnom  penh", "PENH, Phnom"], true],
  ["matchFullText", ["phnom x", "Phnom Penh"], false],
  ["matchFullText", ["", ""], false],
  ["getFlagEmoji", ["kh"], "🇰🇭"],
  ["btoa", ['{"amount":5}'], "eyJhbW91bnQiOjV9"],
  ["atob", ["eyJhbW91\r\nbnQiOjV9=="], '{"amount":5}'],
])("%s of %j gives %j", (name, args, result) => {
  expect((AppUtils[name] as (...values: unknown[]) => unknown)(...args)).toBe(result);
});

test("a phone's international form, or none for what is no phone", () => {
  const countryCode = "+855";
  expect(formatInternationalPhoneNumber({ countryCode, phone: "012345678" })).toBe(
    "+855 12 345 678",
  );
  expect(formatInternationalPhoneNumber({ countryCode, phone: null })).toBeUndefined();
});

test("texts beyond one byte, and Base64 cut short, are refused", () => {
  expect(() => AppUtils.btoa("ខ្មែរ")).toThrow("outside of the Latin1 range");
  // Five characters leave one over after a group of four, and its six bits can't fill a byte.
  expect(() => AppUtils.atob("eyJhb")).toThrow("not correctly encoded");
});

test.each([
  ["sok.dara-2@mail.zorvik.com", true],
  ["a@b.co", true],
  ["sok+dara@shop.online", true],
  ["a@b", false],
  ["a@b..co", false],
  ["a b@c.com", false],
  ["a@b@c.com", false],
])("the e-mail address %j is valid: %j", (text, valid) => {
  expect(AppUtils.isEmailValid(text)).toBe(valid);
});

test("dates follow the app's language", async () => {
  const day = "2026-01-05";
  for (const [locale, month, anyMonth] of [
    ["km", "មករា, 2026", "មករា"],
    ["zh", "1月, 2026", "一月"],
    ["vi", "Th01, 2026", "tháng 1"],
  ] as const) {
    dispatch(dispatchLocaleChange(locale));
    expect(formatDateWithLocale(day, "MMM, YYYY")).toBe(month);
    expect(dayjs(day).format("MMMM")).toBe(anyMonth);
  }
  // The app's language is Vietnamese by now, so Khmer can only come from the option, which also
  // accepts the older code `kh`.
  expect(formatDateWithLocale(day, "MMM", { locale: "kh" })).toBe("មករា");
  expect(AppStore.getState().application.locale).toBe("vi");
  expect(await AsyncStorage.getItem("locale")).toBe("vi");
});
