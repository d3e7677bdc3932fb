/**
 * Stores that are drawn by hand: service, name, name in Khmer, what kind of store it is in both
 * languages, pictures and address. Below each is what it sells.
 */
export const catalogue = `
1 | Sreymom Noodle House | គុយទាវស្រីមុំ | Noodles | គុយទាវ | 🍜🥢🌶️ | 14 Street 278
🍜 | Beef noodle soup | គុយទាវសាច់គោ | 2.5
🍲 | Pork rib soup | គុយទាវឆ្អឹងជំនីរ | 3
🥟 | Steamed dumplings | គាវចំហុយ | 2
🍵 | Iced jasmine tea | តែម្លិះទឹកកក | 0.75
1 | Mekong Grill | សាច់អាំងមេគង្គ | Grill | សាច់អាំង | 🍗🔥🍋 | 21 Street 310
🍗 | Grilled chicken, half | មាន់អាំងកន្លះក្បាល | 5.5
🐟 | Grilled river fish | ត្រីទន្លេអាំង | 6
🍖 | Pork ribs with honey | ឆ្អឹងជំនីរជ្រូកទឹកឃ្មុំ | 6.5
🥗 | Green papaya salad | បុកល្ហុង | 2.25
1 | Golden Rice | បាយមាស | Rice | បាយម្ហូប | 🍛🍚🥚 | 8 Street 63
🍛 | Chicken curry with rice | បាយការីសាច់មាន់ | 3
🍳 | Pork and rice with egg | បាយសាច់ជ្រូកពងទា | 2
🍲 | Sour fish soup | សម្លម្ជូរត្រី | 3.25
🥤 | Sugar cane juice | ទឹកអំពៅ | 1
1 | Riverside Pizza | ភីហ្សាមាត់ទន្លេ | Pizza | ភីហ្សា | 🍕🧀🍅 | 5 Street 240
🍕 | Margherita | ភីហ្សាម៉ាហ្គារីតា | 7
🥓 | Pizza with bacon | ភីហ្សាបេខន | 8.5
🧄 | Garlic bread | នំប៉័ងខ្ទឹមស | 2.5
🥗 | Garden salad | សាឡាត់បន្លែ | 3.5
1 | Sakura Sushi | ស៊ូស៊ីសាគូរ៉ា | Sushi | ស៊ូស៊ី | 🍣🥢🥑 | 17 Street 51
🍣 | Salmon set, 8 pieces | ស៊ូស៊ីសាម៉ុន ៨ ដុំ | 8
🍤 | Prawn tempura | បង្គាតេមពូរ៉ា | 5
🍙 | Rice ball with tuna | បាយដុំត្រីធូណា | 2
🍵 | Green tea | តែបៃតង | 1
1 | Two Sisters Coffee | កាហ្វេបងប្អូនស្រី | Coffee | កាហ្វេ | ☕🥐🍪 | 30 Street 308
☕ | Iced milk coffee | កាហ្វេទឹកដោះគោទឹកកក | 1.75
🥐 | Butter croissant | ក្រួសង់ប៊ឺ | 1.5
🥪 | Chicken sandwich | សាំងវិចសាច់មាន់ | 3
🍪 | Chocolate cookie | ខូគីសូកូឡា | 1
1 | Boba Corner | តែគុជបូបា | Milk Tea | តែគុជ | 🧋🍵🍓 | 3 Street 105
🧋 | Milk tea with pearls | តែទឹកដោះគោគុជ | 1.9
🍓 | Strawberry tea | តែស្ត្របឺរី | 2.2
🥭 | Mango ice | ទឹកកកឈូសស្វាយ | 2.4
1 | Sweet Palm Bakery | នំត្នោតផ្អែម | Bakery | ហាងនំ | 🍰🎂🧁 | 11 Street 322
🎂 | Birthday cake | នំខួបកំណើត | 15
🍰 | Strawberry slice | នំស្ត្របឺរី | 2.5
🧁 | Palm sugar muffin | នំស្ករត្នោត | 1.25
🍮 | Coconut custard | សង់ខ្យាដូង | 1.5
2 | Morning Market Fresh | បន្លែស្រស់ផ្សារព្រឹក | Fresh Market | បន្លែស្រស់ | 🥬🍅🥕🥚 | 9 Street 136
🥬 | Morning glory, 500 g | ត្រកួន ៥០០ ក្រាម | 0.6
🍅 | Tomatoes, 1 kg | ប៉េងប៉ោះ ១ គីឡូ | 1.4
🥚 | Ten duck eggs | ពងទា ១០ គ្រាប់ | 1.8
🥭 | Sweet mangoes, 1 kg | ស្វាយទុំ ១ គីឡូ | 1.6
🥥 | Young coconut | ដូងខ្ចី | 0.9
2 | Green Basket | ម៉ាតកន្ត្រកបៃតង | Mini Mart | ម៉ាត | 🛒🍞🥛🍯 | 25 Street 271
🍚 | Jasmine rice, 5 kg | អង្ករផ្កាម្លិះ ៥ គីឡូ | 6.5
🥛 | Fresh milk, 1 l | ទឹកដោះគោស្រស់ ១ លីត្រ | 2.3
🧻 | Paper rolls, 10 | ក្រដាសអនាម័យ ១០ ដុំ | 3.2
🧴 | Washing-up liquid | សាប៊ូលាងចាន | 1.5
2 | River Catch | ត្រីស្រស់ទន្លេ | Fish and Seafood | គ្រឿងសមុទ្រ | 🦐🐟🦀 | 2 Street 178
🦐 | River prawns, 500 g | បង្កងទន្លេ ៥០០ ក្រាម | 9
🐟 | Snakehead fish, 1 kg | ត្រីរ៉ស់ ១ គីឡូ | 4.5
🦀 | Crab from Kampot, 1 kg | ក្ដាមកំពត ១ គីឡូ | 12
3 | Volt Electronics | អេឡិចត្រូនិកវ៉ុល | Electronics | អេឡិចត្រូនិក | 🎧📱🔌 | 40 Street 214
🎧 | Headphones | កាសស្ដាប់ចម្រៀង | 19
🔌 | Fast charger | ឆ្នាំងសាកលឿន | 9
🔋 | Power bank | ថ្មសាកបម្រុង | 16
3 | Step Up Shoes | ស្បែកជើងស្តេបអាប់ | Shoes | ស្បែកជើង | 👟🧦👞 | 6 Street 276
👟 | Running shoes | ស្បែកជើងរត់ | 29
🩴 | Flip-flops | ស្បែកជើងផ្ទាត់ | 4
🧦 | Socks, 3 pairs | ស្រោមជើង ៣ គូ | 3
3 | Happy Toys | ប្រដាប់លេងហេបភី | Toys | ប្រដាប់លេង | 🧸🎨⚽ | 18 Street 182
🧸 | Teddy bear | តុក្កតាខ្លាឃ្មុំ | 8
⚽ | Football | បាល់ទាត់ | 7
🎨 | Paint box | ប្រអប់ថ្នាំគូររូប | 5
4 | Khmer Silk Online | សូត្រខ្មែរអនឡាញ | Silk and Fashion | សំលៀកបំពាក់ | 🧣👗🧵 | 7 Street 13
🧣 | Silk scarf | ក្រមាសូត្រ | 14
👗 | Summer dress | រ៉ូបរដូវក្ដៅ | 22
4 | Glow Beauty | គ្រឿងសម្អាងហ្គ្លូ | Beauty | គ្រឿងសម្អាង | 💄🧴🪞 | 15 Street 430
💄 | Lipstick | ក្រែមលាបមាត់ | 6
🧴 | Sun cream | ឡេការពារកម្ដៅថ្ងៃ | 9
5 | Rumduol Flowers | ហាងផ្ការំដួល | Flowers | ហាងផ្កា | 💐🌹🌸 | 4 Street 19
🌹 | A dozen roses | ផ្កាកូលាប ១២ ទង | 12
💐 | Mixed bouquet | បាច់ផ្កាចម្រុះ | 15
🌻 | Sunflowers | ផ្កាឈូករ័ត្ន | 9
6 | Day and Night Pharmacy | ឱសថស្ថានយប់ថ្ងៃ | Pharmacy | ឱសថស្ថាន | 💊🩹🌡️ | 33 Street 163
💊 | Paracetamol, 10 tablets | ប៉ារ៉ាសេតាម៉ុល ១០ គ្រាប់ | 0.8
🩹 | Plasters, 20 | បង់ស្អិតបិទរបួស ២០ បន្ទះ | 1.2
🌡️ | Thermometer | ទែម៉ូម៉ែត្រ | 5
🧼 | Hand soap | សាប៊ូលាងដៃ | 1.9
1 | Lucky Cow Burgers | ប៊ឺហ្គឺគោសំណាង | Burgers | ប៊ឺហ្គឺ | 🍔🍟🥤 | 12 Street 57
🍔 | Beef burger with cheese | ប៊ឺហ្គឺសាច់គោឈីស | 4.5
🍗 | Fried chicken, 3 pieces | មាន់បំពង ៣ ដុំ | 3.75
🍟 | French fries | ដំឡូងបារាំងបំពង | 1.5
🥤 | Lemon soda | សូដាក្រូចឆ្មារ | 1.25
1 | Lotus Garden | បួសផ្កាឈូក | Vegetarian | ម្ហូបបួស | 🥗🥦🍄 | 16 Street 19
🍄 | Fried rice noodles with mushrooms | មីឆាផ្សិត | 3
🥦 | Stir-fried vegetables with rice | បាយឆាបន្លែ | 2.5
🥗 | Fresh spring rolls | ណែមស្រស់ | 2.25
🥥 | Young coconut | ដូងខ្ចី | 1.25
1 | Seoul Table | តុសេអ៊ូល | Korean Barbecue | សាច់អាំងកូរ៉េ | 🥩🍲🥬 | 22 Street 51
🥩 | Grilled beef with rice | បាយសាច់គោអាំងកូរ៉េ | 7.5
🍲 | Kimchi soup | ស៊ុបគីមឈី | 4.5
🍙 | Seaweed rice rolls | បាយរុំសារាយ | 3.25
🥟 | Fried dumplings | គាវចៀន | 3
`;

/** Whoever else has such a store: "Bopha Noodles". */
export const owners = [
  ["Bopha", "បុប្ផា"],
  ["Sokha", "សុខា"],
  ["Dara", "ដារ៉ា"],
  ["Kunthea", "គន្ធា"],
  ["Vannak", "វណ្ណៈ"],
  ["Rachana", "រចនា"],
  ["Makara", "មករា"],
  ["Chanthy", "ចាន់ធី"],
  ["Sopheap", "សុភាព"],
  ["Nary", "ណារី"],
  ["Visoth", "វិសុទ្ធ"],
  ["Leakena", "លក្ខិណា"],
  ["Phalla", "ផល្លា"],
  ["Samnang", "សំណាង"],
] as const;

/** Stores with outlets all over the city. */
export const chains = [
  "Riverside Pizza",
  "Two Sisters Coffee",
  "Boba Corner",
  "Green Basket",
  "Lucky Cow Burgers",
  "Day and Night Pharmacy",
];

/**
 * Each pair holds English first and Khmer second, the same order as in `owners`. `as const` turns
 * the pairs into read-only tuples of exact strings, so they can be taken apart by position without
 * a check for undefined. Both halves are plain strings to the compiler, so it wouldn't notice if a
 * pair were written the wrong way round.
 */
export const areas = [
  ["Toul Kork", "ទួលគោក"],
  ["Russian Market", "ផ្សារទួលទំពូង"],
  ["Wat Phnom", "វត្តភ្នំ"],
  ["Olympic", "អូឡាំពិក"],
] as const;
