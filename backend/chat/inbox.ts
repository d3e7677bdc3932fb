/*
 * Keeps a list of messages for each account, and serves it with routes to list, count, mark as
 * read and delete. The first account starts with a long made-up history, the others with nothing.
 * The handlers change the stored arrays and messages in place, so unread counts are worked out
 * anew on each request and can't drift from the list. Other features add messages through the
 * exported function, which puts them at the front, where the newest belong.
 */
import type { Context } from "hono";
import { z } from "zod";

import type { Account } from "../Accounts";
import { type Bilingual, byId, paged, read } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import type { Pictures } from "../pictures/Pictures";

type Kind = "personal" | "promotion";

/**
 * The index signature lets a message carry extra fields, such as an order or a link, which tell
 * where it leads.
 */
interface Message {
  id: number;
  type: Kind;
  date: string;
  read: boolean;
  title: string;
  title_en: string;
  title_kh: string;
  body: string;
  body_en: string;
  body_kh: string;
  [field: string]: unknown;
}

/**
 * A tuple in this order, since the seed takes it apart by position.
 */
type Draft = [
  type: Kind,
  title: string,
  titleKhmer: string,
  body: string,
  bodyKhmer: string,
  fields?: object,
];

/** One for each way that a message can lead, the newest first. */
const drafts = (pictures: Pictures): Draft[] => [
  [
    "personal",
    "Your order has arrived",
    "ការកុម្ម៉ង់របស់អ្នកបានមកដល់ហើយ",
    "Enjoy your meal from **Mekong Grill**! Your receipt is in the order.",
    "សូមពិសាអាហារពី **សាច់អាំងមេគង្គ** ឱ្យឆ្ងាញ់! វិក្កយបត្រនៅក្នុងការកុម្ម៉ង់។",
    { order_id: 1001, order_no: "ZV-1001" },
  ],
  [
    "personal",
    "Move your data to Trelis",
    "ផ្ទេរទិន្នន័យរបស់អ្នកទៅ Trelis",
    "Tell us whether we may pass on your addresses and points.",
    "សូមប្រាប់យើង តើយើងអាចបញ្ជូនអាសយដ្ឋាន និងពិន្ទុរបស់អ្នកបានឬទេ។",
    { is_consent: true },
  ],
  [
    "personal",
    "31 points for you",
    "៣១ ពិន្ទុសម្រាប់អ្នក",
    "Thank you for your order from Two Sisters Coffee. The points are in your **rewards**.",
    "អរគុណសម្រាប់ការកុម្ម៉ង់ពីកាហ្វេបងប្អូនស្រី។ ពិន្ទុនៅក្នុង **រង្វាន់** របស់អ្នក។",
    { is_reward_history: true, image: pictures.banner("🎁🎉") },
  ],
  [
    "personal",
    "You got a gift card",
    "អ្នកទទួលបានកាតអំណោយ",
    "Dara has sent you $20 for your birthday.",
    "ដារ៉ា បានផ្ញើ ២០ ដុល្លារជូនអ្នក សម្រាប់ថ្ងៃកំណើត។",
    { service_id: 1, store_id: 1, applink: "/applink/giftcard", image: pictures.banner("🎁💐") },
  ],
  [
    "personal",
    "Welcome to Zorvik",
    "សូមស្វាគមន៍មកកាន់ Zorvik",
    "Order food, send parcels and ride across Phnom Penh.",
    "កុម្ម៉ង់អាហារ ផ្ញើអីវ៉ាន់ និងធ្វើដំណើរពេញភ្នំពេញ។",
  ],
  [
    "promotion",
    "Soups for rainy days",
    "ស៊ុបសម្រាប់ថ្ងៃភ្លៀង",
    "Free delivery from **twelve stores** until Sunday.",
    "ដឹកជញ្ជូនឥតគិតថ្លៃពី **ហាងដប់ពីរ** រហូតដល់ថ្ងៃអាទិត្យ។",
    { service_id: 1, spotlight_id: 1, image: pictures.banner("🍜🌶️") },
  ],
  [
    "promotion",
    "Half price on iced tea",
    "តែទឹកកកចុះថ្លៃពាក់កណ្ដាល",
    "Only today, from 2 to 5 pm.",
    "តែថ្ងៃនេះប៉ុណ្ណោះ ចាប់ពីម៉ោង ២ ដល់ ៥ ល្ងាច។",
    { service_id: 1, store_id: 1, image: pictures.banner("🧋") },
  ],
  [
    "promotion",
    "Ride with $1 off",
    "ជិះចុះថ្លៃ ១ ដុល្លារ",
    "Three tuktuk rides this week are a dollar cheaper.",
    "ជិះតុកតុកបីដងក្នុងសប្ដាហ៍នេះ ចុះថ្លៃមួយដុល្លារ។",
    { service_slug: "rides", image: pictures.banner("🛺") },
  ],
  [
    "promotion",
    "How we keep your data safe",
    "របៀបដែលយើងរក្សាទិន្នន័យរបស់អ្នក",
    "Read more at https://example.com/privacy",
    "អានបន្ថែមនៅ https://example.com/privacy",
    { url: "https://example.com/privacy" },
  ],
];

/** What the platform has written to people. */
const inbox = feature({
  seed({ clock, pictures }) {
    const kinds = drafts(pictures);
    // Makes the message at a position, 0 being the newest. The nine drafts repeat, so position 10
    // uses the second draft again, with an id of 90 and a date six days back.
    const create = (index: number): Message => {
      const [type, title, title_kh, body, body_kh, fields] = kinds[index % kinds.length]!;
      // The extra fields are spread last, so a field with the name of a standard one would replace
      // it.
      return {
        id: 100 - index,
        type,
        date: clock.text(-index * 0.6 * day).slice(0, -3),
        read: index >= 7,
        title,
        title_en: title,
        title_kh,
        body,
        body_en: body,
        body_kh,
        ...fields,
      };
    };
    // The 54 messages are six rounds of the nine drafts, with ids from 100 down to 47. The first
    // seven are unread: five personal ones and two promotions.
    return {
      messages: new ByAccount(({ id }) =>
        id === 1 ? Array.from({ length: 54 }, (_, index) => create(index)) : [],
      ),
      read: new Set<string>(),
    };
  },

  start(backend, state) {
    const { api } = backend;
    const messagesOf = (c: Context) => backend.own(c, state.messages);

    const countUnread = (c: Context) => {
      // There are just two kinds, so what isn't personal is counted as a promotion. A third kind
      // would need a count of its own here.
      const unread = messagesOf(c).filter((message) => !message.read);
      const personal = unread.filter(({ type }) => type === "personal").length;
      return { all: unread.length, personal, promotion: unread.length - personal };
    };

    api.get("/user/inbox", (c) => {
      const type = c.req.query("type");
      const { all, personal, promotion } = countUnread(c);
      // Without a type the whole list is given. The counts beside it cover both kinds whatever the
      // filter is.
      const list = messagesOf(c).filter((message) => !type || message.type === type);
      const counts = { unread: all, personal_unread: personal, promotion_unread: promotion };
      return paged(c, list, 10, counts);
    });

    api.get("/user/inbox/unread", (c) => {
      const { all, personal, promotion } = countUnread(c);
      return c.json({ inbox: all, personal, promotion });
    });

    api.post("/user/inbox/read", async (c) => {
      const { inbox_id } = await read(c, { inbox_id: z.coerce.string() });
      // Ids are numbers in the list but are compared as strings, because the body's value is
      // coerced to one. An unknown id changes no message and still gets a normal answer.
      const message = messagesOf(c).find(({ id }) => String(id) === inbox_id);
      if (message) message.read = true;
      state.read.add(inbox_id);
      return c.json({ data: {} });
    });

    api.post("/user/inbox/delete/:id", (c) => {
      const messages = messagesOf(c);
      // The lookup has to return an object of this very list. For any other, indexOf would give
      // -1, and splice would then remove the last message.
      messages.splice(messages.indexOf(byId(c, messages, "id", "Message")), 1);
      return c.json({ data: {} });
    });
  },
});

export default inbox;

/** Writes to one person. The fields say where the message leads. */
export function writeTo(
  backend: Backend,
  account: Account,
  { title, body, ...fields }: { title: Bilingual; body: Bilingual; [field: string]: unknown },
) {
  const messages = backend.state(inbox).messages.of(account);
  // One above the highest id in the list, or 1 for an empty inbox. After the seeded ids, which end
  // at 100, the next is 101.
  messages.unshift({
    id: Math.max(0, ...messages.map(({ id }) => id)) + 1,
    type: "personal",
    date: backend.clock.text().slice(0, -3),
    read: false,
    title: title.en,
    title_en: title.en,
    title_kh: title.km,
    body: body.en,
    body_en: body.en,
    body_kh: body.km,
    ...fields,
  });
}
