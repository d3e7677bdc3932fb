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

type Pair = [name: string, value: string | number | boolean | null | undefined];

/** "name=value" for each value that is set. A name may occur twice. */
export const toPairs = (...pairs: Pair[]) =>
  pairs.flatMap(([name, value]) => (value ? query({ [name]: value }).slice(1) : []));

/** The path, or a link of the server's with a query of its own, with the pairs behind it. */
export const withPairs = (address: string, pairs: string[]) =>
  pairs.length ? address + (address.includes("?") ? "&" : "?") + pairs.join("&") : address;

/** Both coordinates, or none. */
export const placePairs = ({ latitude, longitude }: Place = {}) =>
  latitude && longitude ? toPairs(["latitude", latitude], ["longitude", longitude]) : [];

/** By which the server knows where the person is, with every request. */
export const placeHeader = ({ latitude, longitude }: Place = {}): Record<string, string> =>
  Number(latitude) && Number(longitude) ? { location: `${latitude},${longitude}` } : {};

export interface Place {
  latitude?: number | string | null;
  longitude?: number | string | null;
}
