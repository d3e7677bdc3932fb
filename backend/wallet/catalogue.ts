/*
 * Holds all that the voucher shop offers, as plain data: the categories and the vouchers in them.
 * The voucher helper builds each entry from short pairs of English and Khmer texts and gives it a
 * fitting badge. The routes in vouchers.ts show and sell these entries, and name them by their
 * position in the list.
 */
import type { Bilingual } from "../answers";

/**
 * The keys are what the category filter compares with and what Voucher accepts as a category. The
 * app gets the categories in this order.
 */
export const categories = {
  games: { en: "Games", km: "ហ្គេម" },
  watching: { en: "Films & music", km: "ភាពយន្ត និងតន្ត្រី" },
  food: { en: "Food & drinks", km: "អាហារ និងភេសជ្ជៈ" },
  shopping: { en: "Shopping", km: "ទិញទំនិញ" },
  learning: { en: "Learning", km: "ការសិក្សា" },
} satisfies Record<string, Bilingual>;

/**
 * The optional fields decide how a voucher is sold. With accountFields it goes to an account and
 * no code is made, with range the buyer chooses the amount, and with unit its values are named by
 * a count instead of a price.
 */
export interface Voucher {
  category: keyof typeof categories;
  emoji: string;
  name: Bilingual;
  description: Bilingual;
  badges: Bilingual[];
  /** Dollars; a former price may follow. */
  values: [price: number, former?: number][];
  /** What a dollar buys of it, where that isn't dollars. */
  unit?: Bilingual & { perDollar: number };
  /** For amounts that the person types. */
  range?: [min: number, max: number];
  /** What the account is called by, for those that go straight to one. */
  accountFields?: Record<string, Bilingual>;
  /**
   * A closed voucher stays in the list as inactive and can't be bought, so the positions of the
   * others don't move.
   */
  isClosed?: boolean;
}

/**
 * The default badge of vouchers that are delivered as a code.
 */
const atOnce = { en: "Code at once", km: "ទទួលកូដភ្លាមៗ" };
/**
 * The default badge of vouchers with accountFields.
 */
const direct = { en: "Straight to your account", km: "ចូលគណនីផ្ទាល់" };
/**
 * Has to be given by hand, since a former price alone doesn't add it.
 */
const sale = { en: "Sale", km: "បញ្ចុះតម្លៃ" };
/**
 * The names of this constant and the next two reach the app: the shorthand in accountFields makes
 * them the names of the input fields, so renaming one renames its field.
 */
const userId = { en: "User ID", km: "លេខសម្គាល់អ្នកប្រើ" };
const zoneId = { en: "Zone ID", km: "លេខតំបន់" };
const email = { en: "E-mail", km: "អ៊ីមែល" };

/**
 * Whatever stands in more is spread last and wins, so badges given there replace the default badge
 * instead of joining it.
 */
const voucher = (
  category: Voucher["category"],
  emoji: string,
  [en, km]: [string, string],
  [text, text_km]: [string, string],
  values: Voucher["values"],
  more: Partial<Voucher> = {},
): Voucher => ({
  category,
  emoji,
  name: { en, km },
  description: { en: text, km: text_km },
  badges: [more.accountFields ? direct : atOnce],
  values,
  ...more,
});

/**
 * Slugs count positions from 0: "0-2" is the third value of the first voucher, 10 dollars instead
 * of 11, or 860 diamonds at 86 for a dollar. New vouchers and values belong at the end, or
 * existing slugs and the samples in vouchers.ts would point to something else. A voucher with a
 * range needs a value as well, because a purchase has to name one by its slug.
 */
export const vouchers: Voucher[] = [
  voucher(
    "games",
    "🐉",
    ["Naga Legends diamonds", "ពេជ្រ Naga Legends"],
    ["Heroes, skins and the season pass.", "វីរបុរស សម្លៀកបំពាក់ និងសំបុត្ររដូវកាល។"],
    [[1], [5], [10, 11], [25, 29]],
    {
      accountFields: { userId, zoneId },
      badges: [direct, sale],
      unit: { en: "diamonds", km: "ពេជ្រ", perDollar: 86 },
    },
  ),
  voucher(
    "food",
    "☕",
    ["Two Sisters Coffee card", "កាត កាហ្វេបងប្អូនស្រី"],
    ["For coffee, tea and cakes in all branches.", "សម្រាប់កាហ្វេ តែ និងនំ នៅគ្រប់សាខា។"],
    [[5], [10], [20, 22]],
  ),
  voucher(
    "games",
    "⚔️",
    ["Angkor Battle credits", "ក្រេឌីត Angkor Battle"],
    ["Credits for weapons and maps.", "ក្រេឌីតសម្រាប់អាវុធ និងផែនទី។"],
    [[2], [5], [15]],
    { accountFields: { userId }, unit: { en: "credits", km: "ក្រេឌីត", perDollar: 100 } },
  ),
  voucher(
    "shopping",
    "🛍️",
    ["Central Market gift voucher", "ប័ណ្ណកាដូ ផ្សារធំថ្មី"],
    ["Choose the amount yourself.", "ជ្រើសរើសចំនួនទឹកប្រាក់ដោយខ្លួនឯង។"],
    [[5]],
    { range: [5, 100] },
  ),
  voucher(
    "watching",
    "🍿",
    ["Mekong Cinema tickets", "សំបុត្រ រោងកុន Mekong"],
    ["One seat for any film, any day.", "កៅអីមួយសម្រាប់រឿងណាក៏បាន ថ្ងៃណាក៏បាន។"],
    [
      [4.5, 5],
      [8.5, 10],
    ],
    { badges: [atOnce, sale] },
  ),
  voucher(
    "watching",
    "🎧",
    ["Apsara Music, premium", "Apsara Music កម្រិតពិសេស"],
    ["Khmer and foreign songs without advertisements.", "ចម្រៀងខ្មែរ និងបរទេស គ្មានពាណិជ្ជកម្ម។"],
    [[2.5], [7], [24, 30]],
    { accountFields: { email } },
  ),
  voucher(
    "learning",
    "📚",
    ["Bodhi Books", "បណ្ណាគារ ពោធិ"],
    ["School books, novels and comics.", "សៀវភៅសិក្សា ប្រលោមលោក និងរឿងគំនូរ។"],
    [[5], [10], [25]],
  ),
  voucher(
    "games",
    "🏰",
    ["Temple Builders gems", "ត្បូង Temple Builders"],
    ["Back after the maintenance.", "នឹងត្រឡប់មកវិញក្រោយការថែទាំ។"],
    [[5]],
    { isClosed: true },
  ),
  voucher(
    "food",
    "🍔",
    ["Riverside Burger card", "កាត Riverside Burger"],
    ["Burgers, fries and drinks.", "ប៊ឺហ្គឺ ដំឡូងបំពង និងភេសជ្ជៈ។"],
    [[5], [10], [15]],
  ),
  voucher(
    "shopping",
    "👗",
    ["Khmer Silk Online", "សូត្រខ្មែរ អនឡាញ"],
    ["Scarves, dresses and bags of silk.", "ក្រមា រ៉ូប និងកាបូបសូត្រ។"],
    [[10], [25], [50, 55]],
  ),
  voucher(
    "learning",
    "🎓",
    ["English with Sophal", "រៀនអង់គ្លេសជាមួយ សុផល"],
    ["A month of lessons on your phone.", "មេរៀនមួយខែលើទូរស័ព្ទរបស់អ្នក។"],
    [[6], [30, 36]],
  ),
  voucher(
    "games",
    "⚽",
    ["Dragon League coins", "កាក់ Dragon League"],
    ["Buy players for your own team.", "ទិញកីឡាករសម្រាប់ក្រុមរបស់អ្នក។"],
    [[1], [3], [10]],
    { accountFields: { userId }, unit: { en: "coins", km: "កាក់", perDollar: 250 } },
  ),
  voucher(
    "food",
    "🧋",
    ["Boba Corner card", "កាត Boba Corner"],
    ["Ten flavours of milk tea.", "តែទឹកដោះគោដប់រសជាតិ។"],
    [[3], [6], [12]],
  ),
  voucher(
    "watching",
    "📺",
    ["Lotus TV", "ទូរទស្សន៍ Lotus"],
    ["Series and football, on two screens.", "រឿងភាគ និងបាល់ទាត់ លើអេក្រង់ពីរ។"],
    [[4], [11, 12]],
  ),
];
