/*
 * Answers requests about a person's own settings and sign-ins, and about ways to reach the
 * platform. `seed` makes the state, and the routes that `start` adds read and change it.
 * Notification and refund choices are kept by account id only once saved, so reading falls back to
 * a default until then. Sign-ins are not kept here but taken from `accounts.sessions`, so ending
 * one also ends its tokens.
 */
import type { Context } from "hono";
import { z } from "zod";

import { type Bilingual, paged, read, say, text } from "../answers";
import { feature } from "../Backend";

/**
 * Ids follow the position, from 1 for Cambodian to 16 for Filipino. A new entry belongs at the
 * end, as one put in between would shift the ids after it.
 */
const nationalities = [
  "Cambodian",
  "Chinese",
  "French",
  "Indonesian",
  "Japanese",
  "Korean",
  "Lao",
  "Malaysian",
  "Singaporean",
  "Thai",
  "Vietnamese",
  "American",
  "Australian",
  "British",
  "Indian",
  "Filipino",
].map((country, index) => ({ id: index + 1, country }));

/**
 * Title and description by key. The keys are also the fields that saving requires, so a new entry
 * here must be sent by the app as well.
 */
const notifications: Record<string, [Bilingual, Bilingual]> = {
  order: [
    { en: "Orders", km: "ការកុម្ម៉ង់" },
    { en: "Each step of what is on its way to you", km: "គ្រប់ជំហាននៃអ្វីដែលកំពុងមករកអ្នក" },
  ],
  promotion: [
    { en: "Offers", km: "ការផ្ដល់ជូន" },
    { en: "Coupons and deals near you", km: "គូប៉ុង និងការបញ្ចុះតម្លៃនៅជិតអ្នក" },
  ],
  market: [
    { en: "Market", km: "ទីផ្សារ" },
    { en: "Answers to your ads and comments", km: "ចម្លើយចំពោះការប្រកាស និងមតិរបស់អ្នក" },
  ],
};

/**
 * The keys are also the only values that can be saved. "wallet" must stay, as it is the choice of
 * those who have made none.
 */
const refunds: Record<string, [Bilingual, Bilingual]> = {
  wallet: [
    { en: "To my wallet", km: "ទៅកាបូបរបស់ខ្ញុំ" },
    { en: "At once, to spend on anything in the app", km: "ភ្លាមៗ សម្រាប់ចំណាយលើអ្វីៗក្នុងកម្មវិធី" },
  ],
  source: [
    { en: "The way I paid", km: "តាមវិធីដែលខ្ញុំបានបង់" },
    { en: "To the same card or account, in 3 to 7 days", km: "ទៅកាត ឬគណនីដដែល ក្នុងរយៈពេល ៣ ទៅ ៧ ថ្ងៃ" },
  ],
};

/** What people set for themselves, whom they can call, and what they write. */
export default feature({
  seed: () => ({
    /** By account, what isn't as it was at first. */
    notifications: new Map<number, Record<string, number>>(),
    refunds: new Map<number, string>(),
    /** What people have written to the platform. */
    letters: [] as object[],
  }),

  start(backend, state) {
    const { accounts, api, pictures } = backend;

    api.get("/customer/notification/status", (c) => {
      const own = state.notifications.get(backend.account(c).id) ?? {};
      // A kind that was never saved counts as 1. A saved 0 stays 0, since `??` replaces only null
      // and undefined.
      const data = Object.entries(notifications).map(([key, [title, description]]) => ({
        key,
        title: say(c, title),
        description: say(c, description),
        status: own[key] ?? 1,
      }));
      return c.json({ data });
    });
    api.post("/customer/notification/status/save", async (c) => {
      // Makes a required number of each kind, so a body must give them all. Which number it is
      // isn't checked.
      const keys = Object.keys(notifications).map((key) => [key, z.number()]);
      const statuses = await read(c, Object.fromEntries(keys));
      // Replaces the earlier statuses as a whole; nothing is merged.
      state.notifications.set(backend.account(c).id, statuses as Record<string, number>);
      return c.json({ message: "Saved" });
    });

    api.get("/customer/refund/preference", (c) => {
      const chosen = state.refunds.get(backend.account(c).id) ?? "wallet";
      const data = Object.entries(refunds).map(([type, [title, description]]) => ({
        type,
        title: say(c, title),
        description: say(c, description),
        selected: type === chosen,
      }));
      return c.json({ data });
    });
    api.post("/customer/refund/preference/save", async (c) => {
      // Any other value is refused before it is stored, so the list above has exactly one entry
      // selected.
      const { preference } = await read(c, { preference: z.enum(Object.keys(refunds)) });
      state.refunds.set(backend.account(c).id, preference);
      return c.json({ message: "Saved" });
    });

    // Used for both listing and ending, so an id can only end a sign-in that its owner could also
    // see listed.
    const sessionsOf = (c: Context) => backend.mine(c, accounts.sessions);
    api.get("/user/active/session", async (c) => {
      // Picks the fields one by one, which keeps the push token and the device's uuid out of the
      // answer.
      const list = sessionsOf(c).map(({ id, device_type, device_name, created_date }) => ({
        id,
        device_type,
        device_name,
        created_date,
      }));
      // Takes the usual paged answer apart again, because this route gives the next link as
      // `next_page_url` beside the data.
      const page = (await paged(c, list).json()) as { data: object[]; links: { next: string } };
      return c.json({ data: page.data, next_page_url: page.links.next });
    });
    api.post("/user/terminate/session", async (c) => {
      // Ids may come as numbers or as text: "12" and 12 end the same sign-in.
      const { token_ids } = await read(c, { token_ids: z.array(z.coerce.number()) });
      // Ids that match none of the person's sign-ins are passed over, and the answer is the same.
      // Naming the sign-in that asks ends that one too.
      for (const session of sessionsOf(c))
        if (token_ids.includes(session.id)) accounts.signOut(session);
      return c.json({ message: "Signed out" });
    });

    api.get("/list/countries", (c) => {
      backend.account(c);
      return c.json({ data: nationalities });
    });

    // Gives the number both without and with its leading 0: "23 900 210" becomes "023 900 210".
    const line = (phone: string, emoji: string) => ({
      phone,
      phone_standard: `0${phone}`,
      icon: pictures.icon(emoji),
    });
    // Looks up no account, unlike the other routes here.
    api.get("/contact", (c) =>
      c.json({
        data: {
          hr: [line("23 900 210", "🛵")],
          sale: [line("23 900 220", "🛍️"), line("81 900 220", "🛍️")],
          support: [line("23 900 100", "☎️"), line("81 900 100", "☎️")],
        },
      }),
    );

    api.post("/telegram/support/contact", async (c) => {
      backend.account(c);
      // The body is read before anything is added, so a refused one leaves no letter. Only two of
      // the three groups of contacts can be written to; "support" is refused.
      state.letters.push(
        await read(c, { subject: text, message: text, channel: z.enum(["hr", "sale"]) }),
      );
      const thanks = {
        en: "Thank you. We will call you soon.",
        km: "សូមអរគុណ។ យើងនឹងទូរសព្ទទៅអ្នកឆាប់ៗនេះ។",
      };
      return c.json({ message: say(c, thanks) });
    });
    api.post("/feedback", async (c) => {
      backend.account(c);
      // Goes into the same list as the letters above, with other fields. `image` may be empty and
      // `service_id` null, but neither can be left out.
      state.letters.push(
        await read(c, {
          title: text,
          description: text,
          image: z.string(),
          service_id: z.union([z.string(), z.number()]).nullable(),
        }),
      );
      return c.json({ data: {} });
    });
  },
});
