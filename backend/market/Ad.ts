/*
 * Describes an ad of the market and generates the sample ads. Each ad is computed from its index
 * by remainders with different divisors, so that languages, currencies, owners and galleries mix
 * without any randomness. The list repeats the samples in four rounds, and market.ts keeps the
 * resulting array as its store, where people's own ads join it.
 */
import type { Clock } from "../Clock";
import { split } from "../pictures/emoji";
import type { Pictures } from "../pictures/Pictures";
import { provinces } from "./provinces";
import { sellers, tags, sampleAds } from "./sampleAds";

interface Media {
  id: number;
  /** A picture, or a video's page. */
  image: string;
  has_video: boolean;
}

export interface Ad {
  id: number;
  owner_id: number;
  owner_avatar: string | null;
  title: string;
  price: string;
  currency: string;
  type: string;
  commercial: string;
  status: string;
  description: string;
  category_id: number;
  province_id: number;
  galleries: Media[];
  tags: string[];
  views: number;
  contact_name: string;
  phone: string;
  phone_code: string;
  address: string;
  latitude: string;
  longitude: string;
  created_date: string;
  /** What people felt about it, by their account. */
  reactions: Map<number, number>;
}

/**
 * One counter serves the seeded media and those uploaded later, so ids stay unique. The editor
 * names the media to remove by these ids.
 */
let lastMedia = 0;
export const media = (image: string, has_video = false): Media => ({
  id: ++lastMedia,
  image,
  has_video,
});

const texts = {
  en: "Used with care and never repaired. Everything on the pictures belongs to it.\n\nPlease call between 8 and 20 o'clock, or write a comment here.",
  km: "ប្រើដោយថែរក្សា មិនដែលជួសជុល។ របស់ទាំងអស់ក្នុងរូបភាពគឺរួមបញ្ចូលគ្នា។\n\nសូមទូរស័ព្ទចន្លោះម៉ោង ៨ ព្រឹក ដល់ ៨ យប់ ឬសរសេរមតិនៅទីនេះ។",
};

/** Some hundred ads, newest first. The first account's own are among them. */
export function seedAds(clock: Clock, pictures: Pictures, videoOf: (emoji: string) => string) {
  return Array.from({ length: sampleAds.length * 4 }, (_, index): Ad => {
    // Runs from 0 to 3. The status of own ads is looked up by it in a list of four, so more rounds
    // would need a longer list.
    const round = Math.floor(index / sampleAds.length);
    const sample = sampleAds[(index * 7) % sampleAds.length]!;
    const province = provinces[(index * 3 + round) % (round ? provinces.length : 3)]!;
    // Indexes 4, 21, 38 and so on belong to account 1, which gives the ids 4996, 4979 and 4962.
    const isOwn = index % 17 === 4;
    const seller = index % sellers.length;
    const isKhmer = (index + round) % 2 === 0;
    const inRiel = index % 9 === 5;
    // Each round is 7% of the sample's price cheaper: 100 becomes 93, 86 and 79.
    const price = Math.round(sample.price * (1 - round * 0.07));
    const [first = "", second = ""] = split(sample.emojis);
    const pictured = [sample.emojis, second + first, first].map((emojis) =>
      media(pictures.photo(emojis)),
    );
    // Index 11 has no pictures, index 6 has a video before all three pictures, and the others have
    // one to three: index 4 takes 1 + 4 % 3 = 2.
    const galleries =
      index % 29 === 11
        ? []
        : index % 13 === 6
          ? [media(videoOf(first), true), ...pictured]
          : pictured.slice(0, 1 + (index % 3));
    // Ids fall as the index rises, so the newest ad has the highest. Own ads leave contact_name
    // empty, which market.ts fills with the account's full name.
    return {
      id: 5000 - index,
      owner_id: isOwn ? 1 : 900 + seller,
      owner_avatar: seller % 3 ? pictures.icon(seller % 2 ? "👩" : "👨") : null,
      title: isKhmer ? sample.km : sample.en,
      price: String(inRiel ? price * 4000 : price),
      currency: inRiel ? "khr" : "usd",
      type: index % 4 === 1 ? "new" : "used",
      commercial: sample.kind,
      status: isOwn ? ["published", "draft", "published", "archived"][round]! : "published",
      description: index % 8 === 7 ? "" : isKhmer ? texts.km : texts.en,
      category_id: sample.category,
      province_id: province.id,
      galleries,
      tags: index % 3 ? [] : [tags[index % tags.length]!],
      views: (index * 37) % 240,
      contact_name: isOwn ? "" : sellers[seller]!,
      phone: `1${seller}345${600 + seller}`,
      phone_code: "855",
      address: `${province.name.en} ${isKhmer ? "ផ្លូវ" : "Street"} ${100 + index}`,
      latitude: String(province.latitude),
      longitude: String(province.longitude),
      created_date: clock.text(-index * 5_400_000),
      reactions: new Map(
        Array.from({ length: index % 6 }, (__, person) => [
          700 + person,
          1 + ((index + person) % 3),
        ]),
      ),
    };
  });
}
