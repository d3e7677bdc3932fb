import type { ItemRecord } from "@/core/store/records";

/** A row of a menu: a section's title, or cards beside each other. */
export type MenuRow =
  | { key: string; title: string }
  | { key: string; items: ItemRecord[]; type: "grid" | "list"; isFirst: boolean };

/** The section of what the store recommends. */
export const recommended = "recommended";

export interface Section {
  title: string;
  items: ItemRecord[];
}

/** One for each category, in the order of the items. */
export function toCategories(items: ItemRecord[]): Section[] {
  const categories = new Map<string, ItemRecord[]>();
  for (const item of items) {
    const title = item.category_name ?? "";
    const section = categories.get(title);
    if (section) section.push(item);
    else categories.set(title, [item]);
  }
  return [...categories].map(([title, own]) => ({ title, items: own }));
}

/** What is recommended comes first, and again in its own category. */
export function toSections(items: ItemRecord[]): Section[] {
  const best = items.filter((item) => item.recommended === "Yes");
  const sections = toCategories(items);
  return best.length ? [{ title: recommended, items: best }, ...sections] : sections;
}

/** Only what is recommended shows as tiles, two in a row. */
export function toRows(sections: Section[]) {
  const rows: MenuRow[] = [];
  /** The row at which each section begins. */
  const starts: number[] = [];
  sections.forEach(({ title, items }, place) => {
    starts.push(rows.length);
    rows.push({ key: `title-${place}`, title });
    const isGrid = place === 0 && title === recommended;
    const columns = isGrid ? 2 : 1;
    for (let index = 0; index < items.length; index += columns)
      rows.push({
        key: `${place}-${index}`,
        items: items.slice(index, index + columns),
        type: isGrid ? "grid" : "list",
        isFirst: index === 0,
      });
  });
  return { rows, starts };
}
