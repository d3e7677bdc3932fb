/*
 * Builds one list of places for the map: well-known ones at fixed coordinates, then invented
 * businesses. Each owner is paired with each trade, and the pairs are dealt out to the quarters in
 * turn, where a number made from the pair chooses the street and the block. Nothing is random, so
 * the list is the same at each start as long as the tables and the quarters stay as they are.
 */
import { type Named, type Point, quarters } from "./geography";
import { between, toPoint, toSpot } from "./plane";

export type PlaceKind =
  | "sight"
  | "pagoda"
  | "market"
  | "shop"
  | "food"
  | "stay"
  | "health"
  | "school"
  | "office"
  | "travel";

export interface Landmark extends Named {
  kind: PlaceKind;
  at: Point;
  /** Known by everyone, so it shows on the map from further away. */
  isFamous: boolean;
}

/**
 * One record a line: unlike the tables of geography.ts, these cannot be wrapped, and a place needs
 * numbers, not the name of a crossing, since pointOf looks nothing up.
 */
const famous = `
sight | Independence Monument | វិមានឯករាជ្យ | 11.5564 104.9282
sight | Royal Palace | ព្រះបរមរាជវាំង | 11.5638 104.9311
sight | National Museum | សារមន្ទីរជាតិ | 11.5658 104.9292
sight | Chaktomuk Hall | សាលសន្និសីទចតុមុខ | 11.5604 104.9351
sight | Toul Sleng Museum | សារមន្ទីរទួលស្លែង | 11.5495 104.9178
sight | Olympic Stadium | ពហុកីឡដ្ឋានអូឡាំពិក | 11.5581 104.9134
sight | Koh Pich Convention Centre | មជ្ឈមណ្ឌលសន្និបាតកោះពេជ្រ | 11.5522 104.9438
sight | Riverside Park | សួនមាត់ទន្លេ | 11.5648 104.9326
sight | Wat Botum Park | សួនវត្តបទុម | 11.5577 104.9354
pagoda | Wat Phnom | វត្តភ្នំ | 11.5763 104.9231
pagoda | Silver Pagoda | វត្តព្រះកែវមរកត | 11.5619 104.9319
pagoda | Wat Ounalom | វត្តឧណ្ណាលោម | 11.5684 104.93
pagoda | Wat Botum | វត្តបទុមវត្តី | 11.5585 104.9325
pagoda | Wat Langka | វត្តលង្កា | 11.5554 104.9273
pagoda | Wat Koh | វត្តកោះ | 11.5612 104.9241
pagoda | Wat Saravan | វត្តសារាវ័ន្ត | 11.5671 104.9279
pagoda | Wat Moha Montrei | វត្តមហាមន្ត្រី | 11.5546 104.9176
pagoda | Wat Sampov Meas | វត្តសំពៅមាស | 11.5631 104.9104
pagoda | Wat Toul Tom Poung | វត្តទួលទំពូង | 11.5383 104.9178
pagoda | Wat Niroth Rangsey | វត្តនិរោធរង្សី | 11.5277 104.9505
pagoda | Wat Stung Meanchey | វត្តស្ទឹងមានជ័យ | 11.5436 104.8915
market | Central Market | ផ្សារធំថ្មី | 11.5696 104.921
market | Russian Market | ផ្សារទួលទំពូង | 11.54 104.9154
market | Old Market | ផ្សារចាស់ | 11.5741 104.926
market | Orussey Market | ផ្សារអូរឫស្សី | 11.5637 104.9157
market | Olympic Market | ផ្សារអូឡាំពិក | 11.5537 104.9118
market | Kandal Market | ផ្សារកណ្ដាល | 11.5697 104.929
market | Night Market | ផ្សាររាត្រី | 11.5739 104.9275
market | Boeung Keng Kang Market | ផ្សារបឹងកេងកង | 11.5493 104.9228
market | Depo Market | ផ្សារដេប៉ូ | 11.5668 104.9052
market | Daeum Kor Market | ផ្សារដើមគរ | 11.5571 104.9033
market | Chbar Ampov Market | ផ្សារច្បារអំពៅ | 11.5308 104.9474
market | Toul Sangke Market | ផ្សារទួលសង្កែ | 11.5772 104.878
market | AEON Mall 1 | ផ្សារទំនើបអ៊ីអន ១ | 11.5479 104.9355
travel | Railway Station | ស្ថានីយរថភ្លើងភ្នំពេញ | 11.5724 104.9163
travel | Phnom Penh Airport | អាកាសយានដ្ឋានភ្នំពេញ | 11.5511 104.8545
travel | Passenger Port | កំពង់ផែអ្នកដំណើរ | 11.5794 104.9238
travel | Chroy Changvar Bridge | ស្ពានជ្រោយចង្វារ | 11.5864 104.9228
travel | Monivong Bridge | ស្ពានព្រះមុនីវង្ស | 11.5296 104.9372
health | Calmette Hospital | មន្ទីរពេទ្យកាល់ម៉ែត | 11.5808 104.9163
health | Kantha Bopha Hospital | មន្ទីរពេទ្យគន្ធបុប្ផា | 11.5752 104.9209
health | Khmer-Soviet Hospital | មន្ទីរពេទ្យខ្មែរ-សូវៀត | 11.5458 104.9069
health | National Pediatric Hospital | មន្ទីរពេទ្យកុមារជាតិ | 11.5704 104.8944
health | Preah Ket Mealea Hospital | មន្ទីរពេទ្យព្រះកេតុមាលា | 11.5796 104.9199
school | Royal University of Phnom Penh | សាកលវិទ្យាល័យភូមិន្ទភ្នំពេញ | 11.5701 104.8935
school | Institute of Technology | វិទ្យាស្ថានបច្ចេកវិទ្យា | 11.5711 104.8998
school | University of Health Sciences | សាកលវិទ្យាល័យវិទ្យាសាស្ត្រសុខាភិបាល | 11.5767 104.9166
school | University of Fine Arts | សាកលវិទ្យាល័យវិចិត្រសិល្បៈ | 11.5668 104.9294
school | Preah Sisowath High School | វិទ្យាល័យព្រះស៊ីសុវត្ថិ | 11.5627 104.9237
school | Bak Touk High School | វិទ្យាល័យបាក់ទូក | 11.5659 104.9113
office | Peace Palace | វិមានសន្តិភាព | 11.5731 104.9121
office | City Hall | សាលារាជធានីភ្នំពេញ | 11.5728 104.9196
office | National Assembly | រដ្ឋសភា | 11.5506 104.9358
office | Ministry of Foreign Affairs | ក្រសួងការបរទេស | 11.5535 104.9365
office | Central Post Office | ប្រៃសណីយដ្ឋានកណ្ដាល | 11.5744 104.9247
office | National Library | បណ្ណាល័យជាតិ | 11.5772 104.92
office | National Bank | ធនាគារជាតិ | 11.5737 104.9236`;

/**
 * With 10 trades, these 20 owners make 200 businesses. An owner added at the end leaves the
 * earlier businesses in place; one put in the middle moves those after it.
 */
const owners = `
Romduol | រំដួល
Golden Lotus | ឈូកមាស
Apsara | អប្សរា
Jasmine | ម្លិះ
Palm Sugar | ស្ករត្នោត
Bayon | បាយ័ន
Sunrise | អរុណរះ
Krama | ក្រមា
Mekong Breeze | ខ្យល់មេគង្គ
Sabay | សប្បាយ
Coconut Tree | ដើមដូង
Blue Elephant | ដំរីខៀវ
Sovann Phum | សុវណ្ណភូមិ
Full Moon | ព្រះច័ន្ទពេញវង់
Kampot Pepper | ម្រេចកំពត
Green Mango | ស្វាយខ្ចី
White Swan | ហង្សស
Chenla | ចេនឡា
Tamarind | អំពិល
Happy Family | គ្រួសាររីករាយ`;

/**
 * A trade's position goes into turn, and a new trade shifts the index of the businesses of each
 * owner after the first.
 */
const trades = `
food | Café | ហាងកាហ្វេ
food | Restaurant | ភោជនីយដ្ឋាន
shop | Mart | ម៉ាត
health | Pharmacy | ឱសថស្ថាន
stay | Guesthouse | ផ្ទះសំណាក់
shop | Bakery | ហាងនំប៉័ង
health | Dental Clinic | គ្លីនិកធ្មេញ
school | Language School | សាលាភាសា
stay | Hotel | សណ្ឋាគារ
shop | Bookshop | ហាងលក់សៀវភៅ`;

/**
 * Splits at the bar with its two spaces and trims no cell, so the spacing has to be exact.
 */
const rows = (table: string) =>
  table
    .trim()
    .split("\n")
    .map((line) => line.split(" | "));

const [kindOf, pointOf] = [
  (text = "") => text as PlaceKind,
  (text = "") => text.split(" ").map(Number) as Point,
];

/** Businesses stand in all quarters alike, each a few steps from a crossing. */
function businesses(): Landmark[] {
  // English puts the owner before the trade, Khmer after it. The factor 7 in turn spreads the
  // trades of one owner: Romduol's first three get 0, 7 and 14.
  const all = rows(owners).flatMap(([owner, khmerOwner], ownerIndex) =>
    rows(trades).map(([kind, trade, khmerTrade], tradeIndex) => ({
      kind: kindOf(kind),
      name: `${owner} ${trade}`,
      khmer: `${khmerTrade} ${khmerOwner}`,
      turn: ownerIndex + tradeIndex * 7,
    })),
  );
  return all.map(({ turn, ...business }, index) => {
    // The remainder shares the businesses out evenly: 200 over 33 quarters gives six or seven
    // each.
    const { corners, across, down } = quarters[index % quarters.length]!;
    const [nw, ne, se, sw] = corners.map(toSpot);
    // A share of the way from north to south. For turn 0 in Srah Chak, with 12 streets across, it
    // is 1.14 / 13 = 0.088, just south of the first street. Starting at 1 keeps clear of the
    // quarter's northern side, which is not in across.
    const row = (1 + (turn % across.length) + 0.14) / (across.length + 1);
    // Three tenths into a column, counted from the west: 0.3 / 4 = 0.075 for turn 0 in Srah Chak.
    // An empty down works too, as the divisor is then 1.
    const column = (0.3 + (turn % (down.length + 1))) / (down.length + 1);
    const spot = between(between(nw!, ne!, column), between(sw!, se!, column), row);
    return { ...business, at: toPoint(spot), isFamous: false };
  });
}

/**
 * Famous places go first because layOut in labels.ts gives space to the earlier label, so a
 * business cannot push one out.
 */
export const landmarks: Landmark[] = [
  ...rows(famous).map(([kind, name = "", khmer = "", at]) => ({
    kind: kindOf(kind),
    name,
    khmer,
    at: pointOf(at),
    isFamous: true,
  })),
  ...businesses(),
];
