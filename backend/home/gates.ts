/*
 * Tells the app whether to close its registration and whether to point people to the partner's
 * app. The state holds one record for each of these gates; the actions change the records in
 * place, and a single route reports both in the caller's language. Texts stay bilingual in the
 * state and are translated only when they are asked for.
 */
import { html } from "hono/html";

import { type Bilingual, say } from "../answers";
import { feature } from "../Backend";
import { webPage } from "../webPage";
import { partnerUrl } from "./miniApps";

/**
 * A plain string is the empty text of a gate not yet used; the actions put bilingual texts in its
 * place.
 */
type Words = string | Bilingual;

const moving: Record<"title" | "description", Bilingual> = {
  title: { en: "Zorvik is moving to Trelis", km: "Zorvik កំពុងផ្លាស់ទៅ Trelis" },
  description: {
    en: "Your favourite stores and riders wait for you in the Trelis app, with free delivery on your first five orders.",
    km: "ហាង និងអ្នកដឹកជញ្ជូនដែលអ្នកចូលចិត្ត នៅក្នុងកម្មវិធី Trelis ហើយ។ កុម្ម៉ង់ ៥ លើកដំបូង ដឹកឥតគិតថ្លៃ។",
  },
};

const full: typeof moving = {
  title: { en: "New accounts are on Trelis", km: "បង្កើតគណនីថ្មីនៅ Trelis" },
  description: {
    en: "Zorvik takes no new members. Open an account in the Trelis app instead; it takes a minute.",
    km: "Zorvik ឈប់ទទួលសមាជិកថ្មីហើយ។ សូមបង្កើតគណនីក្នុងកម្មវិធី Trelis វិញ ចំណាយពេលតែមួយនាទីប៉ុណ្ណោះ។",
  },
};

/** Stands for the partner's app, which a browser can't open. */
export const partnerApp = (url: string) => `${partnerUrl(url)}/partner-app`;

/** Whether the app still takes new users, and whether it sends people to the partner's app. */
export default feature({
  // Both gates start open and without texts. The casts widen the types, so that the actions can
  // later assign addresses and bilingual texts where null and "" stand now.
  seed: () => ({
    disable_register: {
      disable: false,
      image: null as string | null,
      title: "" as Words,
      description: "" as Words,
      deeplink: null as string | null,
    },
    user_redirect: {
      enable: false,
      type: "soft",
      image: null as string | null,
      title: "" as Words,
      description: "" as Words,
      deeplink: null as string | null,
    },
  }),

  start({ actions, api, app, pictures, url }, { disable_register, user_redirect }) {
    const deeplink = partnerApp(url);

    api.get("/explore/customer/register/disable", (c) => {
      // Strings pass through as they are; `say` gets only the bilingual texts.
      const inLanguage = (words: Words) => (typeof words === "string" ? words : say(c, words));
      const translate = (gate: { title: Words; description: Words }) => ({
        ...gate,
        title: inLanguage(gate.title),
        description: inLanguage(gate.description),
      });
      return c.json({
        data: {
          disable_register: translate(disable_register),
          user_redirect: translate(user_redirect),
        },
      });
    });

    app.get("/partner-app", (c) =>
      c.html(
        webPage(
          "Trelis",
          html`<h1>Trelis</h1>
            <p>On a phone, the partner's app opens here.</p>`,
        ),
      ),
    );

    actions.set("Close or reopen the registration", () => {
      const disable = !disable_register.disable;
      // Writes into the existing object, because the route above holds a reference to it and would
      // not see a replacement. Reopening sets the texts, image and link as well, so `disable`
      // alone tells whether the gate is closed.
      Object.assign(disable_register, {
        disable,
        ...full,
        deeplink,
        image: pictures.banner("🚪👋"),
      });
    });
    // Returns the action rather than running it, so that one body serves both kinds, which differ
    // in `type` alone. Repeating an action leaves the redirect on, unlike the registration's,
    // which toggles.
    const lead = (type: string) => () =>
      Object.assign(user_redirect, {
        enable: true,
        type,
        ...moving,
        deeplink,
        image: pictures.banner("🧳🛵"),
      });
    actions.set("Invite people to the partner's app", lead("soft"));
    actions.set("Send people to the partner's app for good", lead("hard"));
    // Only the switch goes back: type, texts, image and link keep their last values. `void` keeps
    // the assignment's value from being returned.
    actions.set("Keep people in this app", () => void (user_redirect.enable = false));
  },
});
