/*
 * Serves the dialling codes of the countries that libphonenumber-js knows, sorted by English name,
 * with a short list of suggestions.
 */
import { getCountries, getCountryCallingCode } from "libphonenumber-js";

import { feature } from "../Backend";

const names = new Intl.DisplayNames("en", { type: "region" });
/**
 * Moves each capital letter to its regional indicator, and two of these show as a flag: K is 75,
 * and 0x1f1a5 + 75 gives 0x1f1f0.
 */
const toFlag = (short: string) =>
  short.replace(/./g, (letter) => String.fromCodePoint(0x1f1a5 + letter.charCodeAt(0)));

const countries = getCountries()
  .map((short) => ({
    short,
    code: Number(getCountryCallingCode(short)),
    flag: toFlag(short),
    country: names.of(short) ?? short,
  }))
  .toSorted((one, other) => one.country.localeCompare(other.country));

const suggested = ["KH", "TH", "VN", "CN", "KR"];

export default feature({
  seed: () => ({
    data: countries,
    suggested: suggested.map((short) => countries.find((country) => country.short === short)!),
  }),

  start({ api }, prefixes) {
    api.get("/phone/prefix", (c) => c.json(prefixes));
  },
});
