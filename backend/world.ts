export interface Position {
  latitude: number;
  longitude: number;
}

const at = (latitude: number, longitude: number): Position => ({ latitude, longitude });

const toPerson = (
  [last_name, first_name, name_km, phone, face, password]: string[],
  index = 0,
) => ({
  id: index + 1,
  first_name: first_name!,
  last_name: last_name!,
  name_km: name_km!,
  /** National, without the leading 0. */
  phone: phone!,
  email: `${first_name!.toLowerCase()}@example.com`,
  /** An emoji for `pictures.icon`. */
  face: face!,
  /** Only for those whose account is meant for trying the app. */
  password,
});

/** People of Phnom Penh. Whoever drives, sells or writes is one of them. */
export const people = [
  ["Chan", "Sophea", "ចាន់ សុភា", "12345678", "👩🏽", "phnompenh"],
  ["Sok", "Dara", "សុខ ដារ៉ា", "98765432", "👨🏽", "phnompenh"],
  ["Kim", "Sreyleak", "គឹម ស្រីល័ក្ខ", "77410225", "👩🏻"],
  ["Ngin", "Ratana", "ង៉ិន រតនា", "92618340", "👨🏻"],
  ["Keo", "Bopha", "កែវ បុប្ផា", "15903472", "👩🏼"],
  ["Mao", "Visal", "ម៉ៅ វិសាល", "69274815", "👨🏼"],
  ["Ros", "Chenda", "រស់ ចិន្តា", "85536290", "👵"],
  ["Sar", "Thida", "សារ ធីតា", "16482937", "👩‍🍳"],
  ["Long", "Monika", "ឡុង មូនីកា", "10729561", "👩‍💼"],
  ["Duong", "Phearum", "ឌួង ភារម្យ", "93857104", "👨‍💼"],
  ["Prak", "Leakhena", "ប្រាក់ លក្ខិណា", "17364829", "👩‍⚕️"],
  ["Tep", "Makara", "ទេព មករា", "81590263", "👨‍🍳"],
  ["Chea", "Vuthy", "ជា វុទ្ធី", "11683927", "🧔🏽"],
  ["Heng", "Rithy", "ហេង រិទ្ធី", "78204691", "👨"],
  ["Meas", "Bunthoeun", "មាស ប៊ុនធឿន", "89715302", "👨🏽"],
  ["Lim", "Sokha", "លឹម សុខា", "70938416", "👨🏻"],
  ["Ouk", "Piseth", "អ៊ុក ពិសិដ្ឋ", "99362750", "👨🏼"],
  ["Pich", "Samnang", "ពេជ្រ សំណាង", "61847239", "🧑🏽"],
  ["Roeun", "Chanthou", "រឿន ចាន់ធូ", "86150478", "👩🏽"],
  ["Yim", "Sovann", "យឹម សុវណ្ណ", "12906537", "👨"],
].map(toPerson);

export type Person = (typeof people)[number];

const person = (first_name: string) => people.find((one) => one.first_name === first_name)!;

/** Who drives for the platform, and what. */
export const drivers = [
  { person: person("Vuthy"), vehicle: "motorbike", model: "Honda Dream", plate: "1HK-4827" },
  { person: person("Bunthoeun"), vehicle: "motorbike", model: "Honda Wave", plate: "1KR-7305" },
  { person: person("Chanthou"), vehicle: "motorbike", model: "Suzuki Smash", plate: "1MD-2196" },
  { person: person("Rithy"), vehicle: "tuktuk", model: "Bajaj RE", plate: "1ZA-6843" },
  { person: person("Samnang"), vehicle: "tuktuk", model: "TVS King", plate: "1ZC-0571" },
  { person: person("Sovann"), vehicle: "tuktuk", model: "Bajaj RE", plate: "1ZB-9418" },
  { person: person("Sokha"), vehicle: "car", model: "Toyota Prius", plate: "2BG-3962" },
  { person: person("Piseth"), vehicle: "car", model: "Lexus RX", plate: "2AX-8054" },
] as const;

/** The city's districts, with the middle of each. */
export const districts = [
  { name_en: "Daun Penh", name_km: "ដូនពេញ", ...at(11.5741, 104.9217) },
  { name_en: "Prampir Meakkakra", name_km: "៧មករា", ...at(11.5625, 104.9131) },
  { name_en: "Boeng Keng Kang", name_km: "បឹងកេងកង", ...at(11.5497, 104.9231) },
  { name_en: "Chamkar Mon", name_km: "ចំការមន", ...at(11.5398, 104.9202) },
  { name_en: "Tuol Kouk", name_km: "ទួលគោក", ...at(11.5786, 104.8986) },
  { name_en: "Russey Keo", name_km: "ឫស្សីកែវ", ...at(11.6124, 104.9107) },
  { name_en: "Sen Sok", name_km: "សែនសុខ", ...at(11.5916, 104.8684) },
  { name_en: "Pou Senchey", name_km: "ពោធិ៍សែនជ័យ", ...at(11.5474, 104.8419) },
  { name_en: "Mean Chey", name_km: "មានជ័យ", ...at(11.5231, 104.9247) },
  { name_en: "Chbar Ampov", name_km: "ច្បារអំពៅ", ...at(11.5321, 104.9488) },
  { name_en: "Chroy Changvar", name_km: "ជ្រោយចង្វារ", ...at(11.6012, 104.9316) },
] as const;

type District = (typeof districts)[number]["name_en"];

const place = (
  name_en: string,
  name_km: string,
  district: District,
  latitude: number,
  longitude: number,
) => ({ name_en, name_km, district, latitude, longitude });

/** Where everybody knows the way to. */
export const landmarks = [
  place("Independence Monument", "វិមានឯករាជ្យ", "Boeng Keng Kang", 11.5564, 104.9282),
  place("Royal Palace", "ព្រះបរមរាជវាំង", "Daun Penh", 11.5639, 104.9316),
  place("National Museum", "សារមន្ទីរជាតិ", "Daun Penh", 11.5657, 104.9292),
  place("Wat Phnom", "វត្តភ្នំ", "Daun Penh", 11.5762, 104.923),
  place("Central Market", "ផ្សារធំថ្មី", "Daun Penh", 11.5695, 104.9211),
  place("Night Market", "ផ្សាររាត្រី", "Daun Penh", 11.5746, 104.9263),
  place("Railway Station", "ស្ថានីយរថភ្លើង", "Daun Penh", 11.5727, 104.9165),
  place("Calmette Hospital", "មន្ទីរពេទ្យកាល់ម៉ែត", "Daun Penh", 11.5814, 104.9159),
  place("Orussey Market", "ផ្សារអូរឫស្សី", "Prampir Meakkakra", 11.5629, 104.9156),
  place("Olympic Stadium", "ពហុកីឡដ្ឋានអូឡាំពិក", "Prampir Meakkakra", 11.5583, 104.9121),
  place("Tuol Sleng Museum", "សារមន្ទីរទួលស្លែង", "Boeng Keng Kang", 11.5494, 104.9177),
  place("Russian Market", "ផ្សារទួលទំពូង", "Chamkar Mon", 11.5405, 104.9153),
  place("Diamond Island", "កោះពេជ្រ", "Chamkar Mon", 11.5506, 104.9412),
  place("Royal University", "សាកលវិទ្យាល័យភូមិន្ទ", "Tuol Kouk", 11.5686, 104.8907),
] as const;

/** Streets, each at one point along it. */
export const streets = [
  place("Norodom Boulevard", "មហាវិថីព្រះនរោត្តម", "Daun Penh", 11.5661, 104.9255),
  place("Sisowath Quay", "មាត់ទន្លេស៊ីសុវត្ថិ", "Daun Penh", 11.5693, 104.9314),
  place("Street 178", "ផ្លូវលេខ ១៧៨", "Daun Penh", 11.5654, 104.9276),
  place("Street 240", "ផ្លូវលេខ ២៤០", "Daun Penh", 11.56, 104.9287),
  place("Monivong Boulevard", "មហាវិថីព្រះមុនីវង្ស", "Prampir Meakkakra", 11.5622, 104.9194),
  place("Kampuchea Krom Boulevard", "មហាវិថីកម្ពុជាក្រោម", "Prampir Meakkakra", 11.5687, 104.9087),
  place("Street 57", "ផ្លូវលេខ ៥៧", "Boeng Keng Kang", 11.5513, 104.9252),
  place("Street 278", "ផ្លូវលេខ ២៧៨", "Boeng Keng Kang", 11.5532, 104.9243),
  place("Street 310", "ផ្លូវលេខ ៣១០", "Boeng Keng Kang", 11.5501, 104.9258),
  place("Street 63", "ផ្លូវលេខ ៦៣", "Boeng Keng Kang", 11.5487, 104.9226),
  place("Mao Tse Toung Boulevard", "មហាវិថីម៉ៅ សេទុង", "Chamkar Mon", 11.5452, 104.9196),
  place("Street 450", "ផ្លូវលេខ ៤៥០", "Chamkar Mon", 11.5395, 104.9166),
  place("Street 315", "ផ្លូវលេខ ៣១៥", "Tuol Kouk", 11.5801, 104.8999),
  place("Street 598", "ផ្លូវលេខ ៥៩៨", "Tuol Kouk", 11.5844, 104.8879),
  place("Hanoi Road", "ផ្លូវហាណូយ", "Sen Sok", 11.5862, 104.8719),
  place("National Road 1", "ផ្លូវជាតិលេខ ១", "Chbar Ampov", 11.5314, 104.947),
] as const;

/** An address as people write it: `address(12, streets[7])`. */
export const address = (house: number | string, street: (typeof streets)[number]) =>
  `No. ${house}, ${street.name_en}, ${street.district}, Phnom Penh`;

/** The way as the crow flies, in metres. */
export function distance(from: Position, to: Position) {
  const metresPerDegree = 111_320;
  const width = Math.cos((from.latitude * Math.PI) / 180);
  return Math.hypot(
    (to.latitude - from.latitude) * metresPerDegree,
    (to.longitude - from.longitude) * metresPerDegree * width,
  );
}

/** The point at a share (0 to 1) of the way, for whoever is driving. */
export const along = (from: Position, to: Position, share: number): Position => ({
  latitude: from.latitude + (to.latitude - from.latitude) * share,
  longitude: from.longitude + (to.longitude - from.longitude) * share,
});
