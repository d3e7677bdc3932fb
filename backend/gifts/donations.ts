/*
 * Lists donees, takes donations in two steps and shows each account what it has given. The donate
 * route only stores a pledge and returns its id. When the payments feature reports a paid
 * "donation", that id comes back as `order_id` and the pledged donation enters the donor's
 * history.
 */
import { z } from "zod";

import type { Account } from "../Accounts";
import { byId, found, paged, read, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { cardsOf } from "../payments/paymentCards";
import payments, { gatewaysOf } from "../payments/payments";

interface Donation {
  /**
   * Only the id and name are needed here, but the history sends the whole donee with its pictures
   * and contacts.
   */
  donee: object & { id: number; name: string };
  amount: number;
  date: string;
}

/** Whom people can donate to, and what they have given. */
export default feature({
  seed({ pictures }) {
    // The logo is the first emoji of the banner. `Intl.Segmenter` splits by visible character, so
    // an emoji made of several code units stays whole; "💧🪣🌱" gives 💧. `emojis` must not be empty.
    const donee = (id: number, name: string, emojis: string, description: string) => ({
      id,
      name,
      image: pictures.banner(emojis),
      logo: pictures.icon([...new Intl.Segmenter().segment(emojis)][0]!.segment),
      description,
      phone: "023 900 330",
      email: "hello@example.com",
    });
    const donees = [
      donee(
        1,
        "School Bags for Kampong Speu",
        "🎒📚✏️",
        "A bag with books and pencils for every child of six village schools.",
      ),
      donee(
        2,
        "Clean Water for Forty Villages",
        "💧🪣🌱",
        "Wells and filters where the dry season empties the ponds.",
      ),
      donee(3, "គ្លីនិកចល័តមណ្ឌលគិរី", "🩺❤️🐘", "វេជ្ជបណ្ឌិត និងថ្នាំពេទ្យសម្រាប់ភូមិដាច់ស្រយាល រៀងរាល់ពីរសប្ដាហ៍ម្ដង។"),
    ];
    return {
      donees,
      /** Made, and not yet paid. */
      pledges: new Map<string, { account: Account; donation: Donation }>(),
      donations: new ByAccount<Donation[]>(({ id }) =>
        id === 1 ? [{ donee: donees[1]!, amount: 5, date: "2027-05-30" }] : [],
      ),
    };
  },

  start(backend, { donees, pledges, donations }) {
    const { api, clock } = backend;

    api.get("/donation/donee/list", (c) => {
      const cards = cardsOf(backend, backend.account(c));
      return paged(c, donees, 10, { payment_list: gatewaysOf(backend, c), card_list: cards });
    });

    api.get("/donation/donee/detail/:id", (c) => {
      backend.account(c);
      return c.json({ data: byId(c, donees, "id", "Donee") });
    });

    api.post("/donation/donate", async (c) => {
      const account = backend.account(c);
      const { amount, donee_id } = await read(c, {
        amount: z.coerce.number().positive(),
        donee_id: z.coerce.number(),
        payment_gateway: text,
      });
      // Looked up before the pledge is stored, so an unknown donee leaves nothing behind.
      const donee = found(
        donees.find(({ id }) => id === donee_id),
        "Donee",
      );
      // Counts up from 7000 with the size of the map: the first pledge is 7000, the next 7001.
      // Deleting pledges would make ids repeat and overwrite others.
      const id = 7000 + pledges.size;
      // The key is a string because `order_id` is looked up as one. The account is kept with the
      // donation, as the payment callback uses no request to find it.
      pledges.set(String(id), {
        account,
        donation: { donee, amount, date: clock.text().slice(0, 10) },
      });
      return c.json({ id });
    });

    // An id without a pledge is ignored. New donations go to the front, so the history starts with
    // the latest.
    backend.state(payments).whenPaid.set("donation", ({ order_id }) => {
      const pledge = pledges.get(order_id);
      if (pledge) donations.of(pledge.account).unshift(pledge.donation);
    });

    // Points are whole dollars rounded down: 5.75 is shown as "$ 5.75" and earns 5 points.
    api.get("/donation/history", (c) =>
      paged(c, backend.own(c, donations), 1, {}, ({ donee, amount, date }) => ({
        donee_name: donee.name,
        donee,
        amount: `$ ${amount.toFixed(2)}`,
        points: Math.floor(amount),
        date,
      })),
    );
  },
});
