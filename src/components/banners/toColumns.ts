/** A few items stay in one row; many fill every column, the last one from the front again. */
export function toColumns<Item>(items: Item[], numberOfRows: number) {
  const rows = items.length / numberOfRows >= 3 ? numberOfRows : 1;
  const count = Math.ceil(items.length / rows);
  const full = [...items, ...items.slice(0, count * rows - items.length)];
  return Array.from({ length: count }, (_, column) =>
    full.slice(column * rows, (column + 1) * rows),
  );
}
