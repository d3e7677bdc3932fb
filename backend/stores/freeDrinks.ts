/** One of them comes for nothing where a store gives something away. */
export const freeDrinks = [
  { id: 1, name_en: "Iced tea", name_kh: "តែទឹកកក", emoji: "🍵" },
  { id: 2, name_en: "Bottle of water", name_kh: "ទឹកបរិសុទ្ធមួយដប", emoji: "🥤" },
];
