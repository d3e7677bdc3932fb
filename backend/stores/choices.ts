/*
 * Holds fixed sets of options and add-on groups, and picks one by an item's emoji. Options are
 * variants of the item itself, while groups are lists to pick from within `min` and `max`. Since
 * the picture is the only key, items with the same emoji share their choices whichever store sells
 * them: the sour fish soup and the pork rib soup both get `bowl`. An emoji without an entry yields
 * undefined, meaning there is nothing to choose. The sets are shared objects, so changing one in
 * place would change it for all those items.
 */
import type { Bilingual } from "../answers";

/**
 * An option changes the price through `price` or `share`, and an add-on through `price` or
 * `prices`. The places that `prices` refers to are positions in the `options` of the same
 * `Choices`, so reordering options silently changes what add-ons cost.
 */
export interface Choice {
  name: Bilingual;
  /** Added to the item's price. */
  price?: number;
  /** In place of the item's price, as a share of it. */
  share?: number;
  isDefault?: boolean;
  /** Offered with one option only, by its place. */
  onlyWith?: number;
  /** What an add-on costs with each option, by their places. */
  prices?: number[];
}

/**
 * `min` and `max` bound how many of the items may be taken: 1 and 1 is a single pick, 0 and 3 is
 * up to three extras.
 */
interface Group {
  title: Bilingual;
  items: Choice[];
  min?: number;
  max?: number;
  required?: boolean;
}

/**
 * Both parts are optional: sauces have groups without options, clothes have options without
 * groups.
 */
export interface Choices {
  options?: Choice[];
  groups?: Group[];
}

const text = (en: string, km: string): Bilingual => ({ en, km });
/**
 * `more` is spread last, so a `price` in it would win over the argument. Without a price the
 * choice gets 0, not undefined.
 */
const choice = (en: string, km: string, price = 0, more: Partial<Choice> = {}): Choice => ({
  name: text(en, km),
  price,
  ...more,
});

/**
 * Two options, so each `prices` list here needs two entries: meatballs cost 0.75 with Regular and
 * 1.25 with Large.
 */
const bowl: Choices = {
  options: [choice("Regular", "ធម្មតា", 0, { isDefault: true }), choice("Large", "ធំ", 1)],
  groups: [
    {
      title: text("How hot?", "ហឹរប៉ុណ្ណា?"),
      required: true,
      min: 1,
      max: 1,
      items: [choice("Mild", "មិនហឹរ"), choice("Hot", "ហឹរ"), choice("Very hot", "ហឹរខ្លាំង")],
    },
    {
      title: text("Extras", "បន្ថែម"),
      min: 0,
      max: 3,
      items: [
        choice("Egg", "ស៊ុត", 0.5),
        choice("Meatballs", "ប្រហិត", 0.75, { prices: [0.75, 1.25] }),
        choice("Bean sprouts", "សណ្ដែកបណ្ដុះ", 0.25),
        choice("Herbs", "ជី"),
        choice("Marrow bone", "ឆ្អឹងខួរ", 1.5, { onlyWith: 1 }),
      ],
    },
  ],
};

/**
 * Sizes work by share instead of a surcharge. A pizza at 7 comes to 7 * 0.7 = 4.90 small, 7 medium
 * and 7 * 1.45 = 10.15 large. Toppings with `prices` list three amounts in that same order, and
 * their plain `price` equals the medium one; olives cost 0.5 with every size.
 */
const pizza: Choices = {
  options: [
    choice("Small", "តូច", 0, { share: 0.7 }),
    choice("Medium", "មធ្យម", 0, { share: 1, isDefault: true }),
    choice("Large", "ធំ", 0, { share: 1.45 }),
  ],
  groups: [
    {
      title: text("Toppings", "គ្រឿងពីលើ"),
      min: 0,
      max: 4,
      items: [
        choice("Cheese", "ឈីស", 1, { prices: [0.8, 1, 1.5] }),
        choice("Mushrooms", "ផ្សិត", 0.8, { prices: [0.6, 0.8, 1.2] }),
        choice("Olives", "អូលីវ", 0.5),
        choice("Chilli", "ម្ទេស"),
      ],
    },
  ],
};

/**
 * Serves coffee as well as the teas. The sugar group demands exactly one pick but marks Normal as
 * the default, unlike the heat of a bowl, where no item is marked.
 */
const drink: Choices = {
  options: [choice("Medium", "មធ្យម", 0, { isDefault: true }), choice("Large", "ធំ", 0.5)],
  groups: [
    {
      title: text("Sugar", "ស្ករ"),
      min: 1,
      max: 1,
      required: true,
      items: [
        choice("Normal", "ធម្មតា", 0, { isDefault: true }),
        choice("Half", "ពាក់កណ្ដាល"),
        choice("None", "គ្មានស្ករ"),
      ],
    },
    {
      title: text("In the cup", "ក្នុងកែវ"),
      min: 0,
      max: 2,
      items: [
        choice("Pearls", "គុជ", 0.3),
        choice("Grass jelly", "ចាហួយ", 0.3),
        choice("Coconut jelly", "ចាហួយដូង", 0.4),
      ],
    },
  ],
};

/**
 * `min` and `max` are both 2, so the choice is exactly two out of four. None of them carries a
 * price.
 */
const sauces: Choices = {
  groups: [
    {
      title: text("Two sauces", "ទឹកជ្រលក់ពីរ"),
      min: 2,
      max: 2,
      items: [
        choice("Lime and pepper", "អំបិលម្រេចក្រូចឆ្មារ"),
        choice("Chilli", "ទឹកម្ទេស"),
        choice("Sweet and sour", "ជូរអែម"),
        choice("Garlic", "ខ្ទឹមស"),
      ],
    },
  ],
};

/** One way to have it, which the card adds without asking. */
const steamed: Choices = { options: [choice("Steamed", "ចំហុយ", 0, { isDefault: true })] };

/**
 * The size serves as the name in both languages. All sizes cost the same and none is the default.
 */
const sizes: Choices = {
  options: ["S", "M", "L", "XL"].map((size) => choice(size, size)),
};
/**
 * Numbers become strings because a name is text in both languages.
 */
const shoeSizes: Choices = {
  options: [38, 39, 40, 41, 42, 43].map((size) => choice(String(size), String(size))),
};

/** What can be chosen with an item, by its picture. */
export const choicesOf = (emoji: string): Choices | undefined =>
  ({
    "🍜": bowl,
    "🍲": bowl,
    "🍕": pizza,
    "🥓": pizza,
    "🧋": drink,
    "☕": drink,
    "🍓": drink,
    "🍗": sauces,
    "🍔": sauces,
    "🥟": steamed,
    "👗": sizes,
    "👟": shoeSizes,
    "🩴": shoeSizes,
  })[emoji];
