/*
 * Keeps gift cards under their codes until somebody claims them, then moves them to that person's
 * own cards. The map `unclaimed` is shared by the claiming route, the action that prints a card
 * and the page that lists the codes. A claimed card leaves the map for good, so its code works
 * once and disappears from the page at the next load.
 */
import { randomInt } from "node:crypto";

import { html } from "hono/html";

import { type Bilingual, fail, read, say, text } from "../answers";
import { feature } from "../Backend";
import { money } from "../money";
import { webPage } from "../webPage";
import giftCards, { type GiftCard, names, plainName } from "./giftCards";

const thanks = { en: "The gift card is yours now.", km: "កាតកាដូនេះជារបស់អ្នកហើយ។" };
const unknownCode: Bilingual = {
  en: "This code is wrong, or the card was claimed already.",
  km: "លេខកូដនេះមិនត្រឹមត្រូវ ឬកាតត្រូវបានគេយកហើយ។",
};

/** Cards from a shop, each with a code that is good for one person. */
export default feature({
  seed({ pictures }) {
    const image = pictures.banner("🧧🎈");
    const card: GiftCard = { id: 302, name: names.newYear, image, amount: 10, used: 0 };
    /** By their codes, until somebody claims them. */
    return { unclaimed: new Map([["GIFT2027", card]]) };
  },

  start(backend, { unclaimed }) {
    const { actions, api, app, pages, pictures } = backend;
    // The lists of the gift card feature itself, so a claimed card joins the others that the
    // account holds.
    const { cards } = backend.state(giftCards);

    api.post("/customer/prize/apply/code", async (c) => {
      const own = backend.own(c, cards);
      const { code } = await read(c, { code: text });
      // The keys are in capitals, so "gift2027" finds GIFT2027. A new code must be stored in
      // capitals too, or it could not be claimed.
      const claimed = unclaimed.get(code.toUpperCase()) ?? fail(422, unknownCode);
      // Nothing is awaited between the lookup and this removal, so two requests with the same code
      // can't both get the card.
      unclaimed.delete(code.toUpperCase());
      own.unshift(claimed);
      return c.json({ message: say(c, thanks) });
    });

    actions.set("A shop prints a gift card", () => {
      // From 100000 to 999999, as the upper bound is excluded. The number serves as the card's id
      // and as the end of its code: 123456 gives GIFT123456.
      const id = randomInt(1e5, 1e6);
      const card = { id, name: plainName, image: pictures.banner("🎁🎀"), amount: 10, used: 0 };
      unclaimed.set(`GIFT${id}`, card);
    });
    pages.set("Gift cards from a shop, with codes to claim", "/printed-gift-cards/");
    app.get("/printed-gift-cards/", (c) =>
      c.html(
        webPage(
          "Gift cards",
          html`<h1>Gift cards</h1>
            <p>Each code is good for one person.</p>
            <ul>
              ${[...unclaimed].map(
                ([code, { name, amount }]) =>
                  html`<li><strong>${code}</strong>: ${name.en}, $ ${money(amount)}</li>`,
              )}
            </ul>`,
        ),
      ),
    );
  },
});
