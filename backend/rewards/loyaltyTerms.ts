/*
 * Serves the texts of the loyalty programme and notes whether its terms were accepted. One table
 * feeds both the list of terms pages and the pages themselves, so each address in the list leads
 * back to the entry it was made from. Acceptance is a flag in the state of the home settings,
 * which one route sets and an action clears. The questions and the words on earning points are
 * fixed data.
 */
import { html } from "hono/html";

import { type Bilingual, found, say } from "../answers";
import { feature } from "../Backend";
import settings from "../home/settings";
import { webPage } from "../webPage";

/**
 * The keys are part of the addresses: "luckDraw" is served at /page/loyalty/luckDraw. Renaming one
 * changes the list and the route together, but breaks addresses that were handed out before.
 */
const pages: Record<string, { page_name: string; title: Bilingual; text: Bilingual[] }> = {
  term: {
    page_name: "Loyalty Terms & Conditions",
    title: { en: "Reward Points Terms", km: "លក្ខខណ្ឌពិន្ទុរង្វាន់" },
    text: [
      {
        en: "You get ten points for each dollar that you spend, when the order has arrived.",
        km: "អ្នកទទួលបានដប់ពិន្ទុ ក្នុងមួយដុល្លារដែលអ្នកចំណាយ ពេលការកុម្ម៉ង់មកដល់។",
      },
      {
        en: "Points are good until the date on your card. They can't be sold or given away.",
        km: "ពិន្ទុមានសុពលភាពរហូតដល់ថ្ងៃលើកាត។ មិនអាចលក់ ឬផ្ទេរទេ។",
      },
      {
        en: "What you got for your points can't be turned back into points.",
        km: "អ្វីដែលអ្នកបានប្ដូរ មិនអាចប្ដូរត្រឡប់ជាពិន្ទុវិញទេ។",
      },
    ],
  },
  item: {
    page_name: "Loyalty Item Terms and Conditions",
    title: { en: "Collecting items", km: "ការទទួលយករបស់" },
    text: [
      {
        en: "Collect your item at the store that you chose, before it expires.",
        km: "សូមទៅយករបស់នៅហាងដែលបានជ្រើស មុនពេលផុតកំណត់។",
      },
    ],
  },
  coupon: {
    page_name: "Loyalty Coupon Terms and Conditions",
    title: { en: "Using coupons", km: "ការប្រើគូប៉ុង" },
    text: [
      {
        en: "A coupon is good for one order, and can't be paid out.",
        km: "គូប៉ុងមួយប្រើបានមួយការកុម្ម៉ង់ ហើយមិនអាចប្ដូរជាប្រាក់ទេ។",
      },
    ],
  },
  luckDraw: {
    page_name: "Loyalty Lucky Draw Terms and Conditions",
    title: { en: "Rules of the draw", km: "វិធានចាប់រង្វាន់" },
    text: [
      {
        en: "A notary draws the winners. We tell them in the app on the same day.",
        km: "សារការីជាអ្នកចាប់រង្វាន់។ យើងជូនដំណឹងអ្នកឈ្នះក្នុងកម្មវិធីនៅថ្ងៃតែមួយ។",
      },
    ],
  },
  donation: {
    page_name: "Loyalty Donation Terms and Conditions",
    title: { en: "Donating points", km: "ការបរិច្ចាគពិន្ទុ" },
    text: [
      {
        en: "We pay the whole amount out to the organisation at the end of the month.",
        km: "យើងបង់ប្រាក់ទាំងអស់ជូនអង្គការនៅចុងខែ។",
      },
    ],
  },
};

/**
 * The double asterisks are meant for whoever shows the answer; nothing here turns them into
 * markup.
 */
const questions = [
  {
    title: { en: "When do I get my points?", km: "តើខ្ញុំទទួលបានពិន្ទុនៅពេលណា?" },
    answer: {
      en: "**As soon as your order has arrived.** Rides count when you have paid.",
      km: "**ពេលការកុម្ម៉ង់មកដល់។** ការធ្វើដំណើររាប់ពេលអ្នកបានបង់ប្រាក់។",
    },
  },
  {
    title: { en: "Do points expire?", km: "តើពិន្ទុផុតកំណត់ទេ?" },
    answer: {
      en: "Yes. The date is on your points card.",
      km: "បាទ/ចាស។ កាលបរិច្ឆេទមាននៅលើកាតពិន្ទុរបស់អ្នក។",
    },
  },
  {
    title: { en: "Where are my coupons?", km: "គូប៉ុងរបស់ខ្ញុំនៅឯណា?" },
    answer: {
      en: "In **My Rewards**, at the top of the rewards page.",
      km: "នៅក្នុង **រង្វាន់របស់ខ្ញុំ** ខាងលើទំព័ររង្វាន់។",
    },
  },
];

/** The loyalty programme's terms, its questions, and how points are earned. */
export default feature({
  start(backend) {
    const { actions, api, app, url } = backend;
    // Taken once at the start and then changed in place. If the settings object were replaced by
    // another, the route and the action below would go on writing to the old one.
    const { settings: current } = backend.state(settings);

    api.get("/pages/loyalty/term", (c) => {
      // Each title goes out in both languages, whatever the request asks for; the plain title is
      // the English one.
      const data = Object.entries(pages).map(([kind, { page_name, title }]) => ({
        page_name,
        title: title.en,
        title_en: title.en,
        title_kh: title.km,
        link: `${url}/page/loyalty/${kind}`,
      }));
      return c.json({ data });
    });
    app.get("/page/loyalty/:kind", (c) => {
      // An unknown kind has to end here, since there would be no text to go through below.
      const { title, text } = found(pages[c.req.param("kind")], "Page");
      // Called once for each language. The lang attribute tells the browser which language a
      // paragraph is in, and the html tag escapes the words put into it.
      const paragraphs = (language: keyof Bilingual) =>
        text.map((one) => html`<p lang="${language}">${one[language]}</p>`);
      // Both languages are on the page, Khmer first, so the address needs no language. Only the
      // page's title is in English alone.
      return c.html(webPage(title.en, html`${paragraphs("km")}${paragraphs("en")}`));
    });

    api.post("/customer/agreement", (c) => {
      backend.account(c);
      current.loyalty_term_condition = true;
      return c.json({});
    });
    // Undoes what /customer/agreement sets, so that accepting the terms can be tried repeatedly
    // without starting afresh.
    actions.set("Ask for the loyalty terms again", () => {
      current.loyalty_term_condition = false;
    });

    api.get("/faq", (c) => {
      // Another topic, or none, is no error: it gets an empty list.
      const isKnown = c.req.query("topic") === "Loyalty_point";
      const data = questions.map(({ title, answer }) => ({
        title: say(c, title),
        answer: say(c, answer),
      }));
      return c.json({ data: isKnown ? data : [] });
    });

    // Sends both languages side by side, unlike /faq, which picks one for the request.
    app.get("/app-data/how-to-earn-point.json", (c) =>
      c.json({
        title: { en: "Points for everything", km: "ពិន្ទុសម្រាប់គ្រប់យ៉ាង" },
        desc: { en: "You order, we count.", km: "អ្នកកុម្ម៉ង់ យើងរាប់។" },
        footer: { en: "10 points for each dollar", km: "១០ ពិន្ទុក្នុងមួយដុល្លារ" },
      }),
    );
  },
});
