import { SCHEME_DEEP_LINK, SCHEME_SHORT_LINK, SCHEME_UNIVERSAl_LINK } from "../AppConfig";
import { Languages } from "../AppConstants";

const languages = new Set<string>([...Languages.map(({ key }) => key), "ch"]);
const [shortLinks = ""] = SCHEME_SHORT_LINK.split("?");

/** The link that a short link carries, as its query says, but often written raw. */
function unwrap(link: string) {
  const wrapped = link.startsWith(shortLinks) && /[?&]link=(.+)/.exec(link)?.[1];
  if (!wrapped) return link;
  const [value = "", ...others] = wrapped.split("&");
  if (!value.includes("://")) return decodeURIComponent(value);
  // A raw link with a query of its own runs on into the short link's.
  return value.includes("?") ? [value, ...others].join("&") : value;
}

/** The part of a link that says what to open. */
export function stripPrefixes(link: string) {
  const address = unwrap(link);
  if (!address.startsWith(SCHEME_UNIVERSAl_LINK)) return address.replace(SCHEME_DEEP_LINK, "");
  const path = address.slice(SCHEME_UNIVERSAl_LINK.length);
  const [, language = ""] = /^\/(\w+)/.exec(path) ?? [];
  return languages.has(language) ? path.slice(language.length + 1) : path;
}
