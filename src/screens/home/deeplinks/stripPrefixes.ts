import { SCHEME_DEEP_LINK, SCHEME_SHORT_LINK, SCHEME_UNIVERSAl_LINK } from "@/core/AppConfig";

const prefixes = [
  ...["/en", "/km", "/ch", "/zh"].map((language) => SCHEME_UNIVERSAl_LINK + language),
  SCHEME_UNIVERSAl_LINK,
  SCHEME_DEEP_LINK,
  SCHEME_SHORT_LINK,
].sort((one, other) => other.length - one.length);

/** The part of a link that says what to open. */
export const stripPrefixes = (link: string) =>
  prefixes.reduce((rest, prefix) => rest.replace(prefix, ""), link);
