/** Words and amounts that the app or the server chose, and never the person. */
const kinds = new Set([
  "amount",
  "delivery_option",
  "kind",
  "mode",
  "payment_method",
  "payment_type",
  "position",
  "provider",
  "reutrn_to_home",
  "screen",
  "searchType",
  "status",
  "store_name",
  "trans_type",
  "type",
  "utensil",
  "utm_source",
]);

const isId = (name: string) => /(^i|_i|I)d$/.test(name);

/** A longer text under such a name is a key that opens something. */
const longestId = 24;

function mayTell([name, value]: [string, unknown]) {
  if (typeof value === "boolean") return true;
  if (typeof value !== "number" && typeof value !== "string") return false;
  return kinds.has(name) || (isId(name) && String(value).length <= longestId);
}

/**
 * Of a screen's params, what the analytics service may learn: ids, kinds and flags. Everything else
 * stays here, for screens are opened with names, phone numbers, codes and cards.
 */
export const withoutPersonalData = (params: object = {}) =>
  Object.fromEntries(Object.entries(params).filter(mayTell));
