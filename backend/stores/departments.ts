/**
 * What stores of a service sell beside their own things: service, department in both languages and
 * its picture, then goods with their price and what is special about them.
 */
export const departments = `
1 | Rice and sides | បាយ និងម្ហូបបន្ថែម | 🍚
🍚 | Steamed rice | បាយស | 0.5
🍳 | Fried egg | ពងទាចៀន | 0.6
🥗 | Mixed pickles | ជ្រក់ចម្រុះ | 0.75
🍟 | French fries | ដំឡូងបារាំងបំពង | 1.5
🍤 | Prawn crackers | នំបង្គា | 0.9 | was 1.2
1 | Drinks | ភេសជ្ជៈ | 🥤
🥤 | Sugar cane juice | ទឹកអំពៅ | 1
🧋 | Iced milk tea | តែទឹកដោះគោទឹកកក | 1.6
🥥 | Young coconut | ដូងខ្ចី | 1.25 | stock 2
☕ | Iced coffee | កាហ្វេទឹកកក | 1.4
🍺 | Local beer | ស្រាបៀរក្នុងស្រុក | 1.5 | age
1 | Desserts | បង្អែម | 🍨
🍌 | Fried bananas | ចេកចៀន | 1 | min 3
🍨 | Coconut ice cream | ការ៉េមដូង | 1.25
🥭 | Mango with sticky rice | បាយដំណើបស្វាយ | 2.25 | stock 0
2 | Fruit | ផ្លែឈើ | 🍌
🍌 | Bananas, 1 bunch | ចេក ១ ស្និត | 1.2
🍍 | Pineapple | ម្នាស់ | 0.9
🍉 | Watermelon | ឪឡឹក | 2.2 | max 3
🍇 | Grapes, 500 g | ទំពាំងបាយជូរ ៥០០ ក្រាម | 3.4 | was 4
2 | Drinks | ភេសជ្ជៈ | 🥛
🥛 | Soy milk, 1 l | ទឹកសណ្ដែក ១ លីត្រ | 1.6
🧃 | Orange juice | ទឹកក្រូច | 1.1 | min 2
🍺 | Beer, 6 cans | ស្រាបៀរ ៦ កំប៉ុង | 5.4 | age
2 | Household | សម្ភារៈក្នុងផ្ទះ | 🧻
🧻 | Paper rolls, 4 | ក្រដាសអនាម័យ ៤ ដុំ | 1.5
🧼 | Soap | សាប៊ូដុំ | 0.8 | stock 5
🧽 | Sponges, 3 | អេប៉ុងលាងចាន ៣ | 0.7
3 | Gift wrapping | វេចខ្ចប់កាដូ | 🎁
🎁 | Gift box | ប្រអប់កាដូ | 1.5
🎀 | Ribbon | បូ | 0.5
4 | Accessories | គ្រឿងតុបតែង | 👜
👜 | Cotton bag | កាបូបក្រណាត់ | 4 | showcase
🎁 | Gift box | ប្រអប់កាដូ | 1.5
5 | Presents | កាដូ | 🎁
🧸 | Little bear | តុក្កតាខ្លាឃ្មុំតូច | 5
🎂 | Birthday cake | នំខួបកំណើត | 14 | max 2
🍫 | Chocolates | សូកូឡា | 4.5
6 | Baby | សម្ភារៈទារក | 🍼
🍼 | Feeding bottle | ដបបំបៅដោះ | 3.5
🧴 | Baby oil | ប្រេងទារក | 2.8
`;

/** A supermarket has three aisles for each of these, and sells each of them in many sizes. */
export const shelves = `
🍚 | Rice | អង្ករ | 1.1
🍜 | Noodles | មី | 0.5
🥚 | Eggs | ស៊ុត | 0.2
🥬 | Leafy greens | បន្លែស្លឹក | 0.5
🍅 | Tomatoes | ប៉េងប៉ោះ | 0.8
🥕 | Carrots | ការ៉ុត | 0.6
🥭 | Mangoes | ស្វាយ | 1
🍌 | Bananas | ចេក | 0.7
🐟 | Fish | ត្រី | 2.8
🦐 | Prawns | បង្គា | 6
🥛 | Milk | ទឹកដោះគោ | 1.3
🍞 | Bread | នំប៉័ង | 0.9
🍪 | Biscuits | នំប៊ីស្គី | 0.8
🍫 | Chocolate | សូកូឡា | 1.4
🍵 | Tea | តែ | 1.2
☕ | Coffee | កាហ្វេ | 2.2
🧃 | Juice | ទឹកផ្លែឈើ | 0.8
🧂 | Salt and spices | អំបិល និងគ្រឿងទេស | 0.4
🧻 | Paper | ក្រដាសអនាម័យ | 0.9
🧴 | Shampoo | សាប៊ូកក់សក់ | 1.8
`;

/**
 * Each row holds an English name, a Khmer name and a number, in this order, and code that takes a
 * row apart relies on these positions. With `as const` the rows are read-only tuples of literal
 * types, so the third place stays a number for the type checker. Without it a row would be an
 * array of strings or numbers, and every place would have to be narrowed before use. A new row
 * needs all three parts. Unlike the texts above, nothing here has to be split or converted first.
 */
export const qualities = [
  ["from Cambodia", "ផលិតក្នុងស្រុក", 1],
  ["imported", "នាំចូល", 1.6],
  ["organic", "សរីរាង្គ", 1.9],
] as const;
