/*
 * Checks how a text is found before a language is chosen, after that, and while a browser still
 * loads one. The first two tests depend on their order: one needs a store without a language, the
 * other then puts English into it.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";

import type { Locale } from "@/core/AppConstants";
import { AppStore, dispatch } from "@/core/store";

import { dispatchLocaleChange } from "./dispatchLocaleChange";
import { translate, translateSync } from "./I18n";

test("before the language is known, only the stored one can be asked for", async () => {
  expect(translateSync("msg_no_data")).toBe("msg_no_data");
  expect(await translate("ok")).toBe(translateSync("ok", { locale: "km" }));

  // A stored value that is not among the languages counts as none, so the default, Khmer, answers
  // again.
  await AsyncStorage.setItem("locale", "xx");
  expect(await translate("ok")).toBe(translateSync("ok", { locale: "km" }));
  await AsyncStorage.setItem("locale", "fr");
  expect(await translate("yes")).toBe("Oui");
});

test("a chosen language holds for all texts but those that ask for another", async () => {
  dispatch(dispatchLocaleChange("en"));
  expect(translateSync("ok")).toBe("OK");
  expect(translateSync("yes", { locale: "fr" })).toBe("Oui");
  expect(translateSync("Order #12 is late" as string)).toBe("Order #12 is late");
  // Only a table's own keys count, so the name of an inherited property comes back unchanged.
  expect(translateSync("constructor" as string)).toBe("constructor");
  expect(await AsyncStorage.getItem("locale")).toBe("en");
});

// Places are filled one parameter after another: in the last row `a` first gives "{b} or {b}:
// {b}", then `b` fills all three. "$&" stays literal because the replacement is passed as a
// function.
test.each([
  ["must_select_n", undefined, "Please select {n}"],
  ["must_select_n", { n: 3 }, "Please select 3"],
  ["must_select_n", { n: null }, "Please select "],
  ["must_select_n", { n: "$&" }, "Please select $&"],
  ["i_read_agree", { terms: ["A", " and B"] }, "I have read and agree to the updated A, and B"],
  [
    "i_read_agree",
    { terms: "@terms_and_condition" },
    "I have read and agree to the updated Terms and Conditions",
  ],
  ["i_read_agree", { terms: "@rules" }, "I have read and agree to the updated rules"],
  ["not a key", null, "not a key"],
  [undefined as never, { n: 3 }, ""],
  ["{a} or {a}: {b}", { a: "{b}", b: 1 }, "1 or 1: 1"],
])("%s with %j", (key: string, params, text) => {
  expect(translateSync(key, { params, locale: "en" })).toBe(text);
});

test("in a browser, a language that is still on its way never replaces a later choice", async () => {
  // Modules loaded afresh start with English in place of every language, whatever the tests above
  // have loaded.
  await jest.isolateModulesAsync(async () => {
    jest.doMock("./TranslationTable", () => jest.requireActual("./TranslationTable.web"));
    const { dispatchLocaleChange: choose } = await import("./dispatchLocaleChange");
    const { translateSync: translated } = await import("./I18n");
    const locales: (Locale | null)[] = [];
    const record = (action: { locale?: Locale }) => void locales.push(action.locale ?? null);

    choose("km")(record as typeof AppStore.dispatch);
    // English needs no loading and is dispatched at once. Khmer's file comes later, finds another
    // choice and changes nothing.
    choose("en")(record as typeof AppStore.dispatch);
    expect(translated("yes", { locale: "fr" })).toBe("Yes");
    choose("fr")(record as typeof AppStore.dispatch);
    expect(locales).toEqual(["en"]);

    await new Promise(setImmediate);
    expect(locales).toEqual(["en", "fr"]);
    expect(translated("yes", { locale: "fr" })).toBe("Oui");
  });
});
