/**
 * Holds sample content for the market: ads, tags, sellers' names and opinions. The ads are written
 * as a text table, one per line, which is parsed once, when the module loads, into objects of this
 * shape. The other lists are plain constants. The ads carry no ids or dates, and nothing here ties
 * one to a seller.
 */
interface SampleAd {
  emojis: string;
  category: number;
  price: number;
  en: string;
  km: string;
  /**
   * A line that ends after the Khmer text counts as "sale"; "rent" and "both" have to be written
   * out.
   */
  kind: "sale" | "rent" | "both";
}

/**
 * Columns: emojis, category, price, English, Khmer and, where needed, the kind. The separator is a
 * bar with a space on each side, so no text may contain that itself, and the order must match the
 * destructuring below.
 */
const list = `
📱✨ | 111 | 420 | iPhone 13, 128 GB, battery at 89% | អាយហ្វូន ១៣ ទំហំ ១២៨ ថ្មនៅ ៨៩%
📱📦 | 112 | 310 | Samsung Galaxy A54 with box | សាំសុង A54 មានប្រអប់គ្រប់
📱🔋 | 113 | 95 | Phone with a big battery | ទូរស័ព្ទថ្មធំ ប្រើបានពីរថ្ងៃ
🎧🎵 | 13 | 25 | Headphones, hardly used | កាសស្ដាប់ចម្រៀង ប្រើតិចណាស់
🏍️🔑 | 211 | 1850 | Honda Dream 2022, one owner | ហុងដាឌ្រីម ២០២២ ម្ចាស់ដើម
🛵🔑 | 212 | 1400 | Yamaha scooter, new tyres | ម៉ូតូយ៉ាម៉ាហា កង់ថ្មីទាំងពីរ
🚗🔑 | 221 | 14500 | Family car, tax paper until 2028 | រថយន្តគ្រួសារ ពន្ធរួច | both
🛻🔧 | 222 | 21000 | Pick-up for the farm or the road | ភីកអាប់ ប្រើចម្ការក៏បាន ផ្លូវឆ្ងាយក៏បាន | both
🚲🌳 | 23 | 60 | City bicycle with basket | កង់ជិះក្នុងក្រុង មានកន្ត្រក
🏡🌴 | 311 | 950 | Villa with garden near the river | វីឡាមានសួន ជិតមាត់ទន្លេ | rent
🏠🔑 | 312 | 280 | Flat on the first floor, quiet street | ផ្ទះល្វែងជាន់ទី១ ផ្លូវស្ងាត់ | rent
🛏️🪟 | 32 | 70 | Room for a student, Wi-Fi included | បន្ទប់ជួលសម្រាប់និស្សិត មានវ៉ាយហ្វាយ | rent
🌾🌅 | 33 | 12000 | Land of 20 by 40 metres with hard title | ដី ២០ គុណ ៤០ ម៉ែត្រ ប្លង់រឹង
🛋️🏠 | 41 | 180 | Sofa for four, grey | សាឡុង ៤ កន្លែង ពណ៌ប្រផេះ
🪑🍽️ | 41 | 90 | Table with six wooden chairs | តុ និងកៅអីឈើ ៦
🍳🍚 | 42 | 15 | Pans and a rice cooker | ឆ្នាំង និងឆ្នាំងដាំបាយអគ្គិសនី
💻✨ | 511 | 530 | Laptop for office and study | កុំព្យូទ័រយួរដៃ សម្រាប់ការងារ និងរៀន
🖥️🎮 | 512 | 690 | Gaming computer with screen | កុំព្យូទ័រលេងហ្គេម មានអេក្រង់
📷🎞️ | 52 | 340 | Camera with two lenses | កាមេរ៉ា មានឡង់ពីរ
📺🛋️ | 53 | 210 | Television, 50 inches | ទូរទស្សន៍ ៥០ អ៊ីញ
👗💃 | 61 | 18 | Evening dress, size M | រ៉ូបរាត្រី ទំហំ M | both
👟🏃 | 62 | 32 | Running shoes, size 42 | ស្បែកជើងរត់ លេខ ៤២
⌚✨ | 63 | 120 | Wristwatch with steel band | នាឡិកាដៃ ខ្សែដែក
👜👛 | 63 | 45 | Leather handbag, brown | កាបូបស្បែក ពណ៌ត្នោត
🎸🎵 | 72 | 75 | Guitar with bag and tuner | ហ្គីតា មានកាបូប និងឧបករណ៍រឹតខ្សែ
⚽🥅 | 71 | 12 | Football, nearly new | បាល់ទាត់ ស្ទើរតែថ្មី
🏸🏆 | 71 | 28 | Two badminton rackets | រ៉ាកែតវាយសី ពីរដើម
🐶🦴 | 8 | 80 | Puppies look for a home | កូនឆ្កែ រកម្ចាស់ថ្មី
🐱🧶 | 8 | 30 | Kitten, two months old | កូនឆ្មា អាយុ ២ ខែ
🚜🌾 | 9 | 6400 | Small tractor, ready for the season | ត្រាក់ទ័រតូច ត្រៀមសម្រាប់រដូវធ្វើស្រែ | both
🐄🌱 | 9 | 900 | Two young cows | គោជំទង់ ពីរក្បាល`;

/** What people sell, each a few times over. */
export const sampleAds = list
  .split("\n")
  .filter(Boolean)
  .map((line): SampleAd => {
    const [emojis = "", category, price, en = "", km = "", kind = "sale"] = line.split(" | ");
    // Both columns are text until here: the first line gives category 111 and price 420. Something
    // that isn't a number would become NaN and not an error.
    const [id, amount] = [category, price].map(Number);
    return { emojis, category: id!, price: amount!, en, km, kind: kind as SampleAd["kind"] };
  });

export const tags = [
  "Urgent",
  "Price can be discussed",
  "Like new",
  "Delivery",
  "ប្រញាប់លក់",
  "ធានាគុណភាព",
];

export const sellers = ["Tep Makara", "រស់ ចិន្តា", "Lim Vannak", "កែវ ស្រីពៅ", "Heng Rithy", "នួន ពិសិដ្ឋ"];

/**
 * Pairs of a name and what that person says. The four names also occur in `sellers`.
 */
export const opinions: [who: string, text: string][] = [
  ["រស់ ចិន្តា", "នៅមានទេបង?"],
  ["Lim Vannak", "Can I come and see it tomorrow morning?"],
  ["កែវ ស្រីពៅ", "តម្លៃចុងក្រោយប៉ុន្មាន?"],
  ["Heng Rithy", "Is delivery to Siem Reap possible?"],
];
