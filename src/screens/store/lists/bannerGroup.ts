/**
 * What the n-th place for banners shows: so many at a time, and from the start again after the last.
 */
export function bannerGroup<Banner>(banners: Banner[], slot: number, perRow = 1) {
  const size = Math.max(1, perRow);
  if (!banners.length) return [];
  const start = (slot % Math.ceil(banners.length / size)) * size;
  return Array.from({ length: size }, (_, index) => banners[(start + index) % banners.length]!);
}
