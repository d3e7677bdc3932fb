/*
 * Parses an indented outline into a tree of categories when the module loads, and finds the ids
 * that belong to a branch. Filters on ads use those ids, so that choosing a category also covers
 * its subcategories.
 */
import type { Bilingual } from "../answers";

export interface Category {
  id: number;
  name: Bilingual;
  emoji?: string;
  children: Category[];
}

const outline = `
1 📱 Phones & Tablets | ទូរស័ព្ទ និងថេប្លេត
  11 Smartphones | ស្មាតហ្វូន
    111 iPhone | អាយហ្វូន
    112 Samsung | សាំសុង
    113 Other brands | ម៉ាកផ្សេងៗ
  12 Tablets | ថេប្លេត
  13 Accessories | គ្រឿងបន្លាស់
2 🏍️ Vehicles | យានយន្ត
  21 Motorbikes | ម៉ូតូ
    211 Honda | ហុងដា
    212 Yamaha | យ៉ាម៉ាហា
  22 Cars | រថយន្ត
    221 Family cars | រថយន្តគ្រួសារ
    222 Pick-ups | ឡានភីកអាប់
  23 Bicycles | កង់
3 🏠 Houses & Land | ផ្ទះ និងដី
  31 Houses | ផ្ទះ
    311 Villas | វីឡា
    312 Flats | ផ្ទះល្វែង
  32 Rooms | បន្ទប់ជួល
  33 Land | ដី
4 🛋️ Home | គ្រឿងក្នុងផ្ទះ
  41 Furniture | គ្រឿងសង្ហារឹម
  42 Kitchen | ផ្ទះបាយ
5 💻 Electronics | អេឡិចត្រូនិក
  51 Computers | កុំព្យូទ័រ
    511 Laptops | ឡេបថប
    512 Desktops | កុំព្យូទ័រលើតុ
  52 Cameras | កាមេរ៉ា
  53 Televisions | ទូរទស្សន៍
6 👗 Fashion | សម្លៀកបំពាក់
  61 Women | នារី
  62 Men | បុរស
  63 Watches & Bags | នាឡិកា និងកាបូប
7 🎸 Sport & Music | កីឡា និងតន្ត្រី
  71 Sport | កីឡា
  72 Music | តន្ត្រី
8 🐶 Pets | សត្វចិញ្ចឹម
9 🌾 Farm | កសិកម្ម`;

/** The tree of three levels that the outline draws. */
export const categories = outline
  .split("\n")
  .filter(Boolean)
  .reduce<Category[]>((roots, line) => {
    // The groups are the indent, the id, an optional emoji and the two names around the bar.
    // Without an emoji that group is undefined.
    const [, indent = "", id, emoji, en = "", km = ""] =
      /^( *)(\d+) (?:(\p{Extended_Pictographic}\S*) )?(.+) \| (.+)$/u.exec(line) ?? [];
    // No indent means a root, two spaces a child of the last root, and four a child of that root's
    // last child. A parent must therefore stand above its children in the outline.
    const siblings = indent.length
      ? indent.length > 2
        ? roots.at(-1)!.children.at(-1)!.children
        : roots.at(-1)!.children
      : roots;
    siblings.push({ id: Number(id), name: { en, km }, emoji, children: [] });
    return roots;
  }, []);

/** The category and all below it. */
export function withinCategory(id: number, list = categories): number[] {
  // Searches depth first: 22 gives [22, 221, 222], and an unknown id gives an empty list.
  for (const category of list) {
    if (category.id === id) return all(category);
    const found = withinCategory(id, category.children);
    if (found.length) return found;
  }
  return [];
}

const all = ({ id, children }: Category): number[] => [id, ...children.flatMap(all)];
