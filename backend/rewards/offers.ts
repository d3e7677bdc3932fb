/*
 * Builds the fixed catalogue of what points buy, as plain data in English and Khmer. Each entry
 * goes through one builder, which fills in stock and days unless the entry brings its own. The
 * items are put together from two lists matched by position. rewardOffers copies the four exported
 * lists into its state and the stock is counted down there, so these constants stay unchanged.
 */
import type { Bilingual } from "../answers";

/** An offer that costs points. Those with outlets are handed out there. */
export interface Offer {
  /**
   * Must be unique across coupons and items together, because a redeemed reward is looked for
   * among the coupons first.
   */
  id: number;
  name: Bilingual;
  description: Bilingual;
  emojis: string;
  point: number;
  stock: number;
  /** Days in which it must be used or collected. */
  days: number;
  /** Ids of stores, and how many are left there. */
  outlets?: [store: number, stock: number][];
  /** Of a coupon that checkouts take. */
  code?: string;
  /** Of a gift card, in dollars. */
  amount?: number;
  /** Id of the membership that a plan is. */
  vantraId?: number;
}

type Words = [en: string, km: string];
const both = ([en, km]: Words): Bilingual => ({ en, km });

/**
 * The stock is the sum over the outlets, so 12, 0 and 5 make 17, or 40 when there are none. Since
 * more is spread last, a stock or days given there wins, even a stock of 0.
 */
const offer = (
  id: number,
  emojis: string,
  point: number,
  name: Words,
  description: Words,
  more: Partial<Offer> = {},
): Offer => ({
  id,
  emojis,
  point,
  name: both(name),
  description: both(description),
  stock: more.outlets?.reduce((sum, [, stock]) => sum + stock, 0) ?? 40,
  days: 30,
  ...more,
});

const atCounter: Words = [
  "Show the code at the counter. **Not together with other offers.**",
  "បង្ហាញលេខកូដនៅបញ្ជរ។ **មិនអាចប្រើរួមជាមួយការផ្ដល់ជូនផ្សេងទេ។**",
];

/**
 * Emojis, name and percentage off. The position gives the id, so a new partner belongs at the end,
 * or the ids after it shift.
 */
const partners: [string, Words, number][] = [
  ["🍜🥢🌶️", ["Sreymom Noodle House", "គុយទាវស្រីមុំ"], 10],
  ["🍚🍗", ["Golden Rice", "បាយមាស"], 15],
  ["🍕🍅🧀", ["Riverside Pizza", "ភីហ្សាមាត់ទន្លេ"], 20],
  ["🥐☕", ["Sweet Palm Bakery", "ហាងនំត្នោតផ្អែម"], 10],
  ["🍣🥢", ["Sakura Sushi", "ស៊ូស៊ីសាគូរ៉ា"], 15],
  ["🥗🥑", ["Lotus Garden", "សួនឈូក"], 20],
  ["🍔🍟", ["Lucky Cow Burgers", "ប៊ឺហ្គឺគោសំណាង"], 10],
  ["🍦🍓", ["Cold Spoon", "ស្លាបព្រាត្រជាក់"], 25],
  ["🌮🌶️", ["Taco Street", "ផ្លូវតាកូ"], 15],
  ["🍰🍒", ["Cake by Thida", "នំខេកធីតា"], 10],
  ["🥟🥢", ["Dumpling Lane", "ហាងនំចំហុយ"], 15],
  ["💐🌸", ["Rumduol Flowers", "ផ្ការំដួល"], 20],
];

/**
 * 503 is collected at a store, and 504 is sold out from the start. The partners follow from 510
 * on: Cold Spoon at index 7 gets id 517 and costs 25 * 12 = 300 points.
 */
export const coupons: Offer[] = [
  offer(
    501,
    "🛵📦",
    150,
    ["Free delivery", "ដឹកជញ្ជូនឥតគិតថ្លៃ"],
    [
      "We pay the rider for your next order. **Type the code at the checkout.**",
      "យើងបង់ថ្លៃដឹកឲ្យអ្នកលើកក្រោយ។ **វាយលេខកូដនៅពេលបង់ប្រាក់។**",
    ],
    { code: "FREERIDE", days: 14 },
  ),
  offer(
    502,
    "🍜🎉",
    300,
    ["20% off your next meal", "បញ្ចុះ ២០% សម្រាប់អាហារលើកក្រោយ"],
    ["Up to $3, in every restaurant.", "រហូតដល់ $3 នៅគ្រប់ភោជនីយដ្ឋាន។"],
    { code: "NEXTMEAL" },
  ),
  offer(
    503,
    "🧋🧊",
    120,
    ["An iced coffee", "កាហ្វេទឹកកកមួយកែវ"],
    ["Any size, with or without milk.", "ទំហំណាក៏បាន មាន ឬគ្មានទឹកដោះគោ។"],
    {
      outlets: [
        [6, 12],
        [7, 0],
        [8, 5],
      ],
    },
  ),
  offer(
    504,
    "🎬🍿",
    900,
    ["Cinema for two", "មើលកុនពីរនាក់"],
    ["Monday to Thursday, any film.", "ថ្ងៃចន្ទ ដល់ព្រហស្បតិ៍ រឿងណាក៏បាន។"],
    { stock: 0 },
  ),
  ...partners.map(([emojis, [en, km], percent], index) =>
    offer(
      510 + index,
      emojis,
      percent * 12,
      [`${percent}% off at ${en}`, `បញ្ចុះ ${percent}% នៅ${km}`],
      atCounter,
    ),
  ),
];

/**
 * Emojis, points, name and description. An entry without a partner in the list of outlets would
 * get a stock of 40, yet be refused as sold out when redeemed.
 */
const things: [string, number, Words, Words][] = [
  [
    "👕",
    800,
    ["Zorvik T-shirt", "អាវយឺត Zorvik"],
    ["Soft cotton, in four sizes.", "អំបោះទន់ មានបួនទំហំ។"],
  ],
  [
    "☂️",
    450,
    ["Umbrella for the rainy season", "ឆ័ត្ររដូវវស្សា"],
    ["Holds even in the wind by the river.", "រឹងមាំ ទោះខ្យល់ខ្លាំងមាត់ទន្លេ។"],
  ],
  [
    "🧢",
    350,
    ["Rider's cap", "មួកអ្នកដឹកជញ្ជូន"],
    ["The one that our riders wear.", "ដូចមួកដែលអ្នកដឹករបស់យើងពាក់។"],
  ],
  [
    "🎒",
    1200,
    ["Backpack", "កាបូបស្ពាយ"],
    ["Room for a laptop and lunch.", "ដាក់កុំព្យូទ័រ និងអាហារថ្ងៃត្រង់បាន។"],
  ],
  [
    "🍚",
    600,
    ["Jasmine rice, 5 kg", "អង្ករផ្កាម្លិះ ៥ គីឡូ"],
    ["From this year's harvest in Battambang.", "ពីរដូវប្រមូលផលឆ្នាំនេះ នៅបាត់ដំបង។"],
  ],
  ["🎧", 2400, ["Headphones", "កាស"], ["Twenty hours of music.", "ស្ដាប់តន្ត្រីបាន ២០ ម៉ោង។"]],
  ["🧸", 500, ["Teddy bear", "តុក្កតាខ្លាឃ្មុំ"], ["For the little ones.", "សម្រាប់កូនៗ។"]],
  [
    "⚽",
    700,
    ["Football", "បាល់ទាត់"],
    ["Size 5, for the street and the field.", "លេខ ៥ សម្រាប់ផ្លូវ និងទីលាន។"],
  ],
  ["☕", 400, ["Coffee mug", "កែវកាហ្វេ"], ["Keeps it hot.", "រក្សាកម្ដៅបានយូរ។"]],
  [
    "🪴",
    300,
    ["Plant for your desk", "រុក្ខជាតិលើតុ"],
    ["Needs water once a week.", "ស្រោចទឹកម្ដងក្នុងមួយសប្ដាហ៍។"],
  ],
  ["🕯️", 250, ["Lemongrass candle", "ទៀនក្លិនស្លឹកគ្រៃ"], ["Made in Siem Reap.", "ផលិតនៅសៀមរាប។"]],
  ["🧴", 200, ["Sun cream", "ឡេការពារកម្ដៅថ្ងៃ"], ["Factor 50.", "កម្រិត ៥០។"]],
];

/** Where each of them is, in the same order. */
const outlets: NonNullable<Offer["outlets"]>[] = [
  [
    [13, 8],
    [15, 0],
    [10, 2],
  ],
  [[10, 6]],
  [
    [13, 8],
    [14, 3],
  ],
  [[13, 4]],
  [
    [9, 20],
    [10, 15],
  ],
  [[12, 0]],
  [[14, 9]],
  [[14, 5]],
  [
    [6, 7],
    [8, 4],
  ],
  [[17, 11]],
  [[16, 6]],
  [
    [16, 3],
    [18, 12],
  ],
];

/**
 * Ids run from 601 to 612. Indexes 0, 3, 6 and 9 last 30 days, the others 14. The T-shirt's stock
 * becomes 8 + 0 + 2 = 10.
 */
export const items = things.map(([emojis, point, name, description], index) =>
  offer(601 + index, emojis, point, name, description, {
    days: index % 3 ? 14 : 30,
    outlets: outlets[index],
  }),
);

/**
 * The order matters: the badges show the first plan under the open level and the rest under the
 * locked one.
 */
export const plans: Offer[] = [
  offer(
    701,
    "🚴",
    750,
    ["A month of VANTRA Plus", "VANTRA Plus មួយខែ"],
    [
      "**20 free deliveries**, and 5 % off in partner stores.",
      "**ដឹកឥតគិតថ្លៃ ២០ ដង** និងបញ្ចុះ ៥ % នៅហាងដៃគូ។",
    ],
    { vantraId: 2 },
  ),
  offer(
    702,
    "💎",
    9000,
    ["A year of VANTRA Plus", "VANTRA Plus មួយឆ្នាំ"],
    ["For those who never cook.", "សម្រាប់អ្នកដែលមិនដែលចម្អិនអាហារ។"],
    { stock: 0, days: 365, vantraId: 2 },
  ),
];

/**
 * The amount is what makes a redemption add a card of that many dollars to the account.
 */
export const giftCards: Offer[] = [
  offer(
    801,
    "🎁",
    1500,
    ["Gift card of $10", "កាតកាដូ $10"],
    ["Comes into your gift cards.", "ចូលទៅក្នុងកាតកាដូរបស់អ្នក។"],
    { days: 365, amount: 10 },
  ),
];
