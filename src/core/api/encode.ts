/** Commas and colons are harmless, and part of everyday coordinates, lists and times. */
const encode = (value: string | number | boolean) =>
  encodeURIComponent(value).replaceAll("%2C", ",").replaceAll("%3A", ":");

/** One segment of a path, whatever the value holds. */
export function segment(value: string | number) {
  if (value === "." || value === "..") throw new Error(`Not a path segment: ${value}`);
  return encode(value);
}

export type QueryValues = Record<string, Value>;

type Value = string | number | boolean | null | undefined;

/** "?a=1&filter[b]=2", or "" when no value is given. */
export function query(values: QueryValues) {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    value === undefined || value === null ? [] : `${name}=${encode(value)}`,
  );
  return pairs.length ? `?${pairs.join("&")}` : "";
}
