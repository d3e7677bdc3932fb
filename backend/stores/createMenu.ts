/*
 * Builds a store's menu from its own items plus goods that are shared between stores. The store's
 * own things always form the first category. A supermarket then gets shelves generated from every
 * product and quality, a store with `using_eticket` gets nothing more, and the others get the
 * departments listed for their service. The helpers `open` and `add` are closures over the growing
 * lists and number new entries by the current length, so entries may only be appended, never
 * removed midway.
 */
import type { Bilingual } from "../answers";
import { toCents } from "../money";
import type { Item, Store } from "./createStores";
import { departments, qualities, shelves } from "./departments";

export interface Category {
  id: number;
  name: Bilingual;
  emoji: string;
  subCategories?: { id: number; name: Bilingual }[];
}

/**
 * The image is left out, so goods carry just their emoji. `category` and `subCategory` refer by id
 * to entries in the menu's `categories`.
 */
export type Goods = Omit<Item, "image"> & {
  category: number;
  subCategory?: number;
  /** A former price. */
  was?: number;
  min?: number;
  max?: number;
  /** Counted only where it says so. */
  stock?: number;
  /** For grown-ups. */
  isRestricted?: boolean;
  isShowcase?: boolean;
  isRecommended?: boolean;
};

export interface Menu {
  categories: Category[];
  items: Goods[];
}

/**
 * `trim` drops the line breaks at both ends of the text, which would otherwise yield empty rows.
 * The separator includes its spaces, so a bar without them stays part of a field.
 */
const rows = (text: string) =>
  text
    .trim()
    .split("\n")
    .map((line) => line.split(" | "));

/** "was 1.2", "min 3", "max 2", "stock 0", "age", "showcase" */
function readTrait(trait = ""): Partial<Goods> {
  // "min 3" becomes { min: 3 }: the word itself is the property name, so it must be spelt as in
  // `Goods`. The cast-free spread means a misspelt word would go unnoticed. No trait gives an
  // empty object.
  const [name = "", value] = trait.split(" ");
  if (name === "age") return { isRestricted: true };
  return name === "showcase" ? { isShowcase: true } : name ? { [name]: Number(value) } : {};
}

/**
 * Both conditions are needed; a store of that cuisine without a brand gets the ordinary
 * departments.
 */
const isSupermarket = ({ brand, cuisine }: Store) => brand !== undefined && cuisine === 10;

/** Ids tell the store, and leave those of its own things alone. */
const firstId = ({ store_id }: Store) => 100_000 + store_id * 2000;

/** What a store has, in its categories. `own` are the things that only it sells. */
export function createMenu(store: Store, own: readonly Item[]): Menu {
  // Takes the first id of the store's range: store 3 starts at 100,000 + 3 * 2000 = 106,000.
  const special: Category = {
    id: firstId(store),
    name: { en: "House specials", km: "មុខពិសេសរបស់ហាង" },
    emoji: store.emoji,
  };
  const categories = [special];
  // Own items are copied and keep the ids they came with; only the goods added later are numbered
  // here. The first two are marked as recommended.
  const items: Goods[] = own.map((item, index) => ({
    ...item,
    category: special.id,
    isRecommended: index < 2,
  }));
  // The id is worked out before the push, so with four own items the first addition gets `firstId
  // + 4`. Ranges are 2000 apart, so a menu must stay within 2000 items or its ids run into the
  // next store's.
  const add = (category: Category, goods: Omit<Goods, "id" | "store_id" | "category">) =>
    items.push({
      ...goods,
      id: firstId(store) + items.length,
      store_id: store.store_id,
      category: category.id,
    });
  // Numbers categories from the same start as items; the two are separate lists, so a category and
  // an item may share a number.
  const open = (emoji: string, en: string, km: string) => {
    const category: Category = {
      id: firstId(store) + categories.length,
      name: { en, km },
      emoji,
    };
    categories.push(category);
    return category;
  };

  if (isSupermarket(store)) fillShelves(open, add);
  else if (!store.using_eticket) {
    let category = special;
    let isOwn = false;
    // The text mixes two kinds of rows. One that starts with a digit is a heading, whose last
    // field is an emoji; in the others the last field is a price.
    for (const [first = "", en = "", km = "", last = "", trait] of rows(departments)) {
      if (/^\d/.test(first)) {
        // A heading for another service switches adding off until the next heading for this
        // store's own one, so foreign goods are skipped.
        isOwn = Number(first) === store.service_id;
        if (isOwn) category = open(last, en, km);
      } else if (isOwn)
        add(category, {
          emoji: first,
          name_en: en,
          name_kh: km,
          price: Number(last),
          ...readTrait(trait),
        });
    }
  }
  return { categories, items };
}

type Open = (emoji: string, en: string, km: string) => Category;
/**
 * Leaves out the ids, which `createMenu` fills in, so `fillShelves` can't break the numbering.
 */
type Add = (category: Category, goods: Omit<Goods, "id" | "store_id" | "category">) => void;

/** A thousand things in sixty categories, each with a sub-category for small packs and large ones. */
function fillShelves(open: Open, add: Add) {
  for (const [emoji = "", en = "", km = "", price = ""] of rows(shelves))
    for (const [quality, quality_km, factor] of qualities) {
      const category = open(emoji, `${en}, ${quality}`, `${km} ${quality_km}`);
      // Ten times the category's id keeps these distinct between categories: 106,001 yields
      // 1,060,010 and 1,060,011.
      const [small, large] = [category.id * 10, category.id * 10 + 1];
      category.subCategories = [
        { id: small, name: { en: "Small packs", km: "កញ្ចប់តូច" } },
        { id: large, name: { en: "Large packs", km: "កញ្ចប់ធំ" } },
      ];
      // Packs of 1 to 8 count as small and 9 to 17 as large. The price grows in step with the
      // size, without a discount, and goes through `toCents` only after the multiplication, so
      // rounding isn't multiplied.
      for (let size = 1; size <= 17; size++)
        add(category, {
          emoji,
          name_en: `${en}, ${quality}, pack of ${size}`,
          name_kh: `${km} ${quality_km} កញ្ចប់ ${size}`,
          price: toCents(Number(price) * factor * size),
          subCategory: size < 9 ? small : large,
        });
    }
}
