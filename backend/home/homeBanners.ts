/*
 * Builds the list of banners once, at the seed, from fixed campaigns and from the items that
 * stores sell, and serves it by position on the screen. Both list routes go through `list`, which
 * filters the banners, and `toRecord`, which translates one and draws its picture for each
 * request. A separate route explains the campaign whose target has an `instruction_id`. The pop-up
 * banners stay hidden until an action flips `hasPopUps`.
 */
import type { Context } from "hono";

import { type Bilingual, found, paged, say } from "../answers";
import { feature } from "../Backend";
import storeCatalogue from "../stores/stores";

/**
 * `position` decides on which screen a banner appears, and `target` is spread into the record that
 * the app gets, so its keys become top-level fields there.
 */
interface Banner {
  id: number;
  position: string;
  emojis: string;
  title: Bilingual;
  text?: Bilingual;
  /** The proportions of a picture that holds the texts. Without them the app shows them beside it. */
  shape?: [width: number, height: number];
  /** Not for the screens of other services. */
  service?: number;
  /** Where a tap leads: `service_slug`, `external_link` and the like. */
  target: object;
}

type Words = [en: string, km: string];

const wide: Banner["shape"] = [1200, 650];
const strip: Banner["shape"] = [1200, 480];
/** Between rows of a list. */
const ribbon: Banner["shape"] = [1200, 330];
/** Beside a map. */
const band: Banner["shape"] = [1200, 240];
const square: Banner["shape"] = [900, 900];

/**
 * Lets the campaigns below be written as short pairs, English first; a swapped pair would show
 * each language to the other's readers.
 */
const both = ([en, km]: Words): Bilingual => ({ en, km });

/**
 * Takes its arguments in two steps: the first fixes position and shape, and the function it
 * returns makes one banner after another for that place. Neither sets `service`, which is why the
 * two `top` banners below are spread into objects that add it.
 */
const draw =
  (position: string, shape?: Banner["shape"]) =>
  (emojis: string, title: Words, target: object, text?: Words) => ({
    position,
    emojis,
    title: both(title),
    text: text && both(text),
    shape,
    target,
  });

const campaign = draw("front-top", wide);
const top = draw("top", wide);
const tile = draw("front-service", strip);
/**
 * Without a shape, so the picture is a plain photo and the app writes the texts itself. The same
 * goes for donations and pop-ups.
 */
const story = draw("front-bottom");
const donation = draw("front-donation");
const popUp = draw("front-popup");
const hint = draw("checkout-payment", strip);
const waiting = draw("order-tracking", band);
const onTheWay = draw("taxi-tracking", band);
const reward = draw("loyalty-spotlight", [1200, 360]);
const market = draw("market-post", [1200, 600]);

/**
 * Ids are missing here because the seed numbers these banners together with the stores' offers.
 */
const general: Omit<Banner, "id">[] = [
  campaign(
    "🍜🥢🌶️",
    ["Half price on your first three meals", "បញ្ចុះ ៥០% កុម្ម៉ង់ម្ហូប ៣ ដងដំបូង"],
    { service_id: 1 },
    ["Until Sunday, from 200 kitchens", "ដល់ថ្ងៃអាទិត្យ មាន ២០០ ហាង"],
  ),
  campaign("🛺⭐", ["Ride to work for less", "ជិះទៅធ្វើការ ថោកជាងមុន"], { service_slug: "rides" }, [
    "30% off from 7 to 9 in the morning",
    "បញ្ចុះ ៣០% ពីម៉ោង ៧ ដល់ ៩ ព្រឹក",
  ]),
  campaign("🥬🍅🥚🥕", ["Fresh from the morning market", "បន្លែស្រស់ពីផ្សារព្រឹក"], { service_id: 2 }, [
    "At your door before lunch",
    "ដល់ផ្ទះមុនថ្ងៃត្រង់",
  ]),
  campaign("💐🌸", ["Flowers that arrive today", "ផ្កាស្រស់ ដឹកដល់ក្នុងថ្ងៃនេះ"], { service_id: 5 }, [
    "Order before 4 pm",
    "កុម្ម៉ង់មុនម៉ោង ៤ រសៀល",
  ]),
  campaign("👛💵", ["Top up your wallet", "បញ្ចូលលុយកាបូប"], { redirect_service: "wallet" }, [
    "And pay for meals and rides at once",
    "ហើយបង់ថ្លៃម្ហូប និងដំណើរភ្លាមៗ",
  ]),

  tile("💊🩹", ["Pharmacy, day and night", "ឱសថស្ថាន ២៤ ម៉ោង"], { service_id: 6 }),
  tile("🎁🎀", ["Gift cards", "កាតកាដូ"], { redirect_service: "gift-card" }),
  tile("🤝💵", ["Invite friends", "អញ្ជើញមិត្តភក្ដិ"], { redirect_service: "invite-friend" }),
  tile("🎟️✨", ["Vouchers", "វ៉ៅឆ័រ"], { redirect_service: "voucher" }),

  story("📦🛵🏠", ["Your first parcel", "ផ្ញើអីវ៉ាន់លើកដំបូង"], { instruction_id: 1 }, [
    "Three steps, and a rider is on the way to you.",
    "តែបីជំហានប៉ុណ្ណោះ អ្នកដឹកជញ្ជូននឹងមករកអ្នក។",
  ]),
  story(
    "🛵🌃🧢",
    ["A night with our riders", "មួយយប់ជាមួយអ្នកដឹកជញ្ជូន"],
    { video: "https://vimeo.com/76979871", service_slug: "express" },
    [
      "Chanthou has brought dinner to Toul Kork for six years. Come along with her.",
      "ចាន់ធូដឹកម្ហូបពេលល្ងាចនៅទួលគោក ៦ ឆ្នាំហើយ។ តោះទៅជាមួយគាត់។",
    ],
  ),

  donation("🎒📚✏️", ["School bags for Kampong Speu", "កាបូបសាលាជូនសិស្សកំពង់ស្ពឺ"], {
    is_donation: true,
  }),
  donation("💧🪣🌱", ["Clean water for 40 villages", "ទឹកស្អាតសម្រាប់ ៤០ ភូមិ"], {
    feature: "donation",
  }),

  popUp("🎉🧧🍉", ["Happy New Year", "សួស្ដីឆ្នាំថ្មី"], { service_id: 1 }, [
    "Free delivery for three days",
    "ដឹកឥតគិតថ្លៃ ៣ ថ្ងៃ",
  ]),
  popUp("🛺🌆", ["Ride home safely", "ជិះទៅផ្ទះដោយសុវត្ថិភាព"], { service_slug: "rides" }),

  {
    ...top("🍜🥢🌶️", ["Noodles for you, grill for them", "គុយទាវសម្រាប់អ្នក សាច់អាំងសម្រាប់គេ"], {
      service_slug: "cloud",
      cloud_id: 1,
    }),
    service: 23,
  },
  {
    ...top("🍕🍣🥗", ["Free delivery from 17 kitchens", "ដឹកឥតគិតថ្លៃ ពីផ្ទះបាយ ១៧"], {
      service_slug: "cloud",
      cloud_id: 2,
    }),
    service: 23,
  },

  hint("👛✨", ["Pay from your wallet", "បង់តាមកាបូបលុយ"], { redirect_service: "wallet" }),
  waiting("🤝💵", ["Invite a friend", "អញ្ជើញមិត្តភក្ដិ"], { redirect_service: "invite-friend" }),
  onTheWay("🧋☕", ["Thirsty after the ride?", "ស្រេកទឹកទេ?"], { service_id: 1 }),
  market("🛍️🏷️", ["Sell it today", "លក់ថ្ងៃនេះ"], { external_link: "https://example.com/sell" }, [
    "Five steps to a good ad",
    "៥ ជំហានសម្រាប់ការផ្សាយល្អ",
  ]),
  reward("🎁⭐", ["Points for dinner", "ប្ដូរពិន្ទុយកម្ហូប"], { reward: { type: "coupon" } }),
];

/** The app's offers. Most are the stores' own. */
export default feature({
  seed(backend) {
    const { originals, items } = backend.state(storeCatalogue);
    const offers = items.flatMap((item, index): Omit<Banner, "id">[] => {
      // Finds a store by its place, so `originals` must be in the order of the ids, starting at 1
      // without gaps: store 3 is at index 2.
      const store = originals[item.store_id - 1];
      // An item whose store doesn't exist yields no banners, since `flatMap` drops the empty list.
      if (!store) return [];
      const { service_id } = store;
      // Two decimals in any case, so 2.5 becomes $2.50. The text is the same in both languages.
      const price = `$${item.price.toFixed(2)}`;
      const offer = {
        emojis: item.emoji,
        title: { en: item.name_en, km: item.name_kh },
        text: { en: price, km: price },
        service: service_id,
        target: { service_id, company_id: store.store_id, company: store },
      };
      // Compares with the item before, so a store's items must stand next to each other; otherwise
      // the store would count as new again and get its large banners twice. For the very first
      // item there is none before, and the comparison with undefined makes it true.
      const isFirst = items[index - 1]?.store_id !== item.store_id;
      // Each item gives a special offer, each third one (index 0, 3, 6) a `front-mid` banner too,
      // and a store's first item the store's larger places. Item 0 of store 1 thus makes seven
      // banners: these two, four for any store, and `market-post`, which is kept for stores 1 and
      // 2. Item 1 of the same store makes just one.
      return [
        { ...offer, position: "special-offer", shape: square },
        ...(index % 3 ? [] : [{ ...offer, position: "front-mid", shape: square }]),
        ...(isFirst
          ? [
              { ...offer, position: "top", shape: wide },
              { ...offer, position: "listing", shape: ribbon },
              { ...offer, position: "featured-promotions" },
              ...(item.store_id < 3 ? [{ ...offer, position: "market-post", shape: wide }] : []),
              { ...offer, position: "spotlight-detail", shape: ribbon },
            ]
          : []),
      ];
    });
    // Ids follow the order of the joined list. The 22 general banners take 1 to 22 and the offers
    // go on from 23, so another general banner would shift the ids of all offers.
    const banners = [...general, ...offers].map((banner, index) => ({ ...banner, id: index + 1 }));
    return { banners, hasPopUps: false };
  },

  start(backend, state) {
    const { actions, api, pictures } = backend;

    // A banner with a shape gets a poster with its texts drawn in, so the picture depends on the
    // language as well. One without gets a photo of its emojis.
    const toRecord = (c: Context, { id, position, emojis, title, text, shape, target }: Banner) => {
      const words = [say(c, title), text && say(c, text)] as const;
      const image = shape ? pictures.poster(shape, emojis, ...words) : pictures.photo(emojis);
      return {
        id,
        position,
        title: words[0],
        subtitle: words[1],
        image,
        video_thumb: "video" in target ? image : null,
        ...target,
      };
    };
    const list = (c: Context, positions: string[]) => {
      // A missing parameter gives NaN and an empty one 0. Both are falsy and switch the service
      // filter off.
      const service = Number(c.req.query("service_id"));
      // A banner without a service passes for any service. With `service_id=23` the two kitchen
      // banners and all unbound ones stay, while one of service 1 drops out. The original order is
      // kept.
      return state.banners
        .filter(({ position }) => positions.includes(position))
        .filter(({ position }) => state.hasPopUps || position !== "front-popup")
        .filter((banner) => !service || !banner.service || banner.service === service)
        .map((banner) => toRecord(c, banner));
    };

    api.get("/customer/banner/list", (c) => {
      backend.account(c);
      // Takes several positions at once: "top,listing" asks for both. Without the parameter the
      // list holds one empty text, which matches no banner.
      const positions = (c.req.query("filter[position]") ?? "").split(",");
      // Milliseconds between the stores' largest banners, stores between those of their lists.
      const interval = positions.includes("top") ? 5000 : 5;
      return c.json({ data: list(c, positions), interval, per_row: 1 });
    });

    api.get("/customer/banner", (c) => {
      backend.account(c);
      // Here the parameter is one position and isn't split at commas.
      return paged(c, list(c, [c.req.query("position") ?? ""]));
    });

    // The id is that of the instruction in a banner's target, not the banner's own. Text that
    // isn't a number becomes NaN, which equals nothing, so no banner is found.
    api.get("/customer/banner/instruction/:id", (c) => {
      const banner = state.banners.find(
        ({ target }) =>
          "instruction_id" in target && target.instruction_id === Number(c.req.param("id")),
      );
      found(banner, "Instruction");
      // The banner only proves that the instruction exists; steps and terms are the same whichever
      // one it is.
      const steps: [string, Words][] = [
        ["📱📍", ["1. Say where it starts and ends", "១. ដាក់កន្លែងយក និងកន្លែងដឹកទៅ"]],
        ["🛵🧢", ["2. Hand it to the rider", "២. ប្រគល់ឱ្យអ្នកដឹកជញ្ជូន"]],
        ["📦🏠", ["3. Watch it arrive", "៣. តាមដានរហូតដល់គោលដៅ"]],
      ];
      const terms = {
        en: "<p>Up to 20 kg a parcel. No live animals, weapons or medicine on prescription.</p><p>The first parcel is free within 5 km, until the end of the month.</p>",
        km: "<p>មួយកញ្ចប់មិនលើសពី ២០ គីឡូ។ មិនទទួលសត្វរស់ អាវុធ ឬថ្នាំតាមវេជ្ជបញ្ជា។</p><p>ផ្ញើលើកដំបូងឥតគិតថ្លៃ ក្នុងចម្ងាយ ៥ គីឡូម៉ែត្រ រហូតដល់ចុងខែ។</p>",
      };
      return c.json({
        data: {
          steps: steps.map(([emojis, title]) => ({
            image: pictures.poster([1200, 800], emojis, say(c, both(title))),
          })),
          terms_and_conditions: say(c, terms),
        },
      });
    });

    actions.set("Show or hide the pop-up banners", () => {
      // Changed on the shared state object, where `list` reads it anew for each request. A copy of
      // the boolean taken at the start would never change.
      state.hasPopUps = !state.hasPopUps;
    });
  },
});
