/*
 * Parses the text catalogue into stores and items when the state is seeded, then answers two
 * searches over them. Stores are found by service and name and sorted by distance from the caller;
 * items are found by their store. The two lists are linked by `store_id`, which comes from the
 * order of the lines, so the catalogue's order is part of the data.
 */
import { paged } from "../answers";
import { feature } from "../Backend";
import { distance, place } from "../world";

/** Each store with its service, name, pictures and address, and below it what it sells. */
const catalogue = `
1 food | Sreymom Noodle House | 🍜🥢🌶️ | 14 Street 278
🍜 | Beef noodle soup | គុយទាវសាច់គោ | 2.5
🍲 | Pork rib soup | គុយទាវឆ្អឹងជំនីរ | 3
🥟 | Steamed dumplings | គាវចំហុយ | 2
🍵 | Iced jasmine tea | តែម្លិះទឹកកក | 0.75
1 food | Mekong Grill | 🍗🔥🍋 | 21 Street 310
🍗 | Grilled chicken, half | មាន់អាំងកន្លះក្បាល | 5.5
🐟 | Grilled river fish | ត្រីទន្លេអាំង | 6
🍖 | Pork ribs with honey | ឆ្អឹងជំនីរជ្រូកទឹកឃ្មុំ | 6.5
🥗 | Green papaya salad | បុកល្ហុង | 2.25
1 food | Golden Rice | 🍛🍚🥚 | 8 Street 63
🍛 | Chicken curry with rice | បាយការីសាច់មាន់ | 3
🍳 | Pork and rice with egg | បាយសាច់ជ្រូកពងទា | 2
🍲 | Sour fish soup | សម្លម្ជូរត្រី | 3.25
🥤 | Sugar cane juice | ទឹកអំពៅ | 1
1 food | Riverside Pizza | 🍕🧀🍅 | 5 Street 240
🍕 | Margherita | ភីហ្សាម៉ាហ្គារីតា | 7
🥓 | Pizza with bacon | ភីហ្សាបេខន | 8.5
🧄 | Garlic bread | នំប៉័ងខ្ទឹមស | 2.5
🥗 | Garden salad | សាឡាត់បន្លែ | 3.5
1 food | Sakura Sushi | 🍣🥢🥑 | 17 Street 51
🍣 | Salmon set, 8 pieces | ស៊ូស៊ីសាម៉ុន ៨ ដុំ | 8
🍤 | Prawn tempura | បង្គាតេមពូរ៉ា | 5
🍙 | Rice ball with tuna | បាយដុំត្រីធូណា | 2
🍵 | Green tea | តែបៃតង | 1
1 food | Two Sisters Coffee | ☕🥐🍪 | 30 Street 308
☕ | Iced milk coffee | កាហ្វេទឹកដោះគោទឹកកក | 1.75
🥐 | Butter croissant | ក្រួសង់ប៊ឺ | 1.5
🥪 | Chicken sandwich | សាំងវិចសាច់មាន់ | 3
🍪 | Chocolate cookie | ខូគីសូកូឡា | 1
1 food | Boba Corner | 🧋🍵🍓 | 3 Street 105
🧋 | Milk tea with pearls | តែទឹកដោះគោគុជ | 1.9
🍓 | Strawberry tea | តែស្ត្របឺរី | 2.2
🥭 | Mango ice | ទឹកកកឈូសស្វាយ | 2.4
1 food | Sweet Palm Bakery | 🍰🎂🧁 | 11 Street 322
🎂 | Birthday cake | នំខួបកំណើត | 15
🍰 | Strawberry slice | នំស្ត្របឺរី | 2.5
🧁 | Palm sugar muffin | នំស្ករត្នោត | 1.25
🍮 | Coconut custard | សង់ខ្យាដូង | 1.5
2 store | Morning Market Fresh | 🥬🍅🥕🥚 | 9 Street 136
🥬 | Morning glory, 500 g | ត្រកួន ៥០០ ក្រាម | 0.6
🍅 | Tomatoes, 1 kg | ប៉េងប៉ោះ ១ គីឡូ | 1.4
🥚 | Ten duck eggs | ពងទា ១០ គ្រាប់ | 1.8
🥭 | Sweet mangoes, 1 kg | ស្វាយទុំ ១ គីឡូ | 1.6
🥥 | Young coconut | ដូងខ្ចី | 0.9
2 store | Green Basket | 🛒🍞🥛🍯 | 25 Street 271
🍚 | Jasmine rice, 5 kg | អង្ករផ្កាម្លិះ ៥ គីឡូ | 6.5
🥛 | Fresh milk, 1 l | ទឹកដោះគោស្រស់ ១ លីត្រ | 2.3
🧻 | Paper rolls, 10 | ក្រដាសអនាម័យ ១០ ដុំ | 3.2
🧴 | Washing-up liquid | សាប៊ូលាងចាន | 1.5
2 store | River Catch | 🦐🐟🦀 | 2 Street 178
🦐 | River prawns, 500 g | បង្កងទន្លេ ៥០០ ក្រាម | 9
🐟 | Snakehead fish, 1 kg | ត្រីរ៉ស់ ១ គីឡូ | 4.5
🦀 | Crab from Kampot, 1 kg | ក្ដាមកំពត ១ គីឡូ | 12
3 store | Volt Electronics | 🎧📱🔌 | 40 Street 214
🎧 | Headphones | កាសស្ដាប់ចម្រៀង | 19
🔌 | Fast charger | ឆ្នាំងសាកលឿន | 9
🔋 | Power bank | ថ្មសាកបម្រុង | 16
3 store | Step Up Shoes | 👟🧦👞 | 6 Street 276
👟 | Running shoes | ស្បែកជើងរត់ | 29
🩴 | Flip-flops | ស្បែកជើងផ្ទាត់ | 4
🧦 | Socks, 3 pairs | ស្រោមជើង ៣ គូ | 3
3 store | Happy Toys | 🧸🎨⚽ | 18 Street 182
🧸 | Teddy bear | តុក្កតាខ្លាឃ្មុំ | 8
⚽ | Football | បាល់ទាត់ | 7
🎨 | Paint box | ប្រអប់ថ្នាំគូររូប | 5
4 shop | Khmer Silk Online | 🧣👗🧵 | 7 Street 13
🧣 | Silk scarf | ក្រមាសូត្រ | 14
👗 | Summer dress | រ៉ូបរដូវក្ដៅ | 22
4 shop | Glow Beauty | 💄🧴🪞 | 15 Street 430
💄 | Lipstick | ក្រែមលាបមាត់ | 6
🧴 | Sun cream | ឡេការពារកម្ដៅថ្ងៃ | 9
5 store | Rumduol Flowers | 💐🌹🌸 | 4 Street 19
🌹 | A dozen roses | ផ្កាកូលាប ១២ ទង | 12
💐 | Mixed bouquet | បាច់ផ្កាចម្រុះ | 15
🌻 | Sunflowers | ផ្កាឈូករ័ត្ន | 9
6 store | Day and Night Pharmacy | 💊🩹🌡️ | 33 Street 163
💊 | Paracetamol, 10 tablets | ប៉ារ៉ាសេតាម៉ុល ១០ គ្រាប់ | 0.8
🩹 | Plasters, 20 | បង់ស្អិតបិទរបួស ២០ បន្ទះ | 1.2
🌡️ | Thermometer | ទែម៉ូម៉ែត្រ | 5
🧼 | Hand soap | សាប៊ូលាងដៃ | 1.9
`;

/** The stores and what they sell. */
export default feature({
  // Goes through the catalogue once, from top to bottom. An item belongs to the nearest store line
  // above it, and ids are counted on the way, so a store or item inserted in the middle shifts the
  // ids of all that follow in its list.
  seed({ pictures }) {
    const stores = [];
    const items = [];
    for (const line of catalogue.trim().split("\n")) {
      // Both kinds of line have four fields. For a store they are service, name, emojis and
      // street; for an item, emoji, English name, Khmer name and price. The separator includes its
      // spaces.
      const [first = "", name = "", detail = "", last = ""] = line.split(" | ");
      const [service, slug] = first.split(" ");
      // Only a store line has a space in its first field: "1 food" splits into "1" and "food",
      // while a lone emoji leaves `slug` undefined.
      if (slug) {
        // Ids start at 1, so the id of the latest store equals `stores.length` once it is pushed.
        // The item branch depends on this.
        const store_id: number = stores.length + 1;
        const { address, latitude, longitude } = place(last);
        // The figures are worked out from the id, so they vary between stores but stay the same on
        // each start. Store 1 gets a rating of 4.3, 177 ratings, 22 for the duration and a fee of
        // 0.75. The remainders keep ratings from 4 to 4.9, durations from 15 to 39 and fees from
        // 0.5 to 1.25.
        stores.push({
          store_id,
          company_name: name,
          company_slug: name.toLowerCase().replaceAll(" ", "-"),
          service_id: Number(service),
          service_slug: slug,
          image: pictures.photo(detail),
          cover: pictures.banner(detail),
          address,
          latitude,
          longitude,
          rating: 4 + ((store_id * 3) % 10) / 10,
          count_rating: 40 + ((store_id * 137) % 900),
          delivery_duration: 15 + ((store_id * 7) % 25),
          delivery_fee: 0.5 + (store_id % 4) / 4,
          store_open: true,
        });
      } else {
        // The first store has four items, so "Grilled chicken, half" becomes item 5 of store 2.
        items.push({
          id: items.length + 1,
          store_id: stores.length,
          name_en: name,
          name_kh: detail,
          price: Number(last),
          emoji: first,
          image: pictures.photo(first),
        });
      }
    }
    return { stores, items };
  },

  start({ api }, { stores, items }) {
    api.get("/explore/store/:service", (c) => {
      // Both 0 and NaN are falsy, so a service of 0 or one that is no number lists the stores of
      // every service.
      const service = Number(c.req.param("service"));
      // Without a filter this is an empty string, which every name includes.
      const name = (c.req.query("filter[name]") ?? "").toLowerCase();
      // A missing coordinate becomes NaN, which `??` would let through; `||` replaces it with the
      // default. A coordinate of exactly 0 is replaced too.
      const here = {
        latitude: Number(c.req.query("latitude")) || 11.5564,
        longitude: Number(c.req.query("longitude")) || 104.9282,
      };
      // `sort` works in place, but on the array that `filter` has just made, so the stores in the
      // state keep their order.
      const list = stores
        .filter(({ service_id }) => !service || service_id === service)
        .filter(({ company_name }) => company_name.toLowerCase().includes(name))
        .sort((one, other) => distance(here, one) - distance(here, other));
      return paged(c, list);
    });

    // The store is chosen by `company_id` in the query. Without it the comparison is with NaN,
    // which equals nothing, and the list is empty.
    api.get("/explore/item/:service", (c) =>
      paged(
        c,
        items.filter(({ store_id }) => store_id === Number(c.req.query("company_id"))),
      ),
    );
  },
});
