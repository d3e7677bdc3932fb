/*
 * Holds the platform's text pages and serves them twice: as records for the app, and as web pages
 * that the records link to. Both kinds of route read the same pages array, and other features may
 * push their own entries into it, as the data-sharing page does. An entry with its own link is
 * listed like the rest, but its text is served elsewhere.
 */
import type { Context } from "hono";
import { html } from "hono/html";

import { type Bilingual, byId, say } from "../answers";
import { feature } from "../Backend";
import { webPage } from "../webPage";

interface Page {
  /**
   * Part of the address /page/detail/:id and the key that byId searches by, so it must be unique
   * and should stay the same once something links to it.
   */
  id: number;
  /**
   * Sent to the app as it stands, in one language, and it may differ from the title: page 4 is
   * "Terms and Conditions" here and "Terms of Service" in its title.
   */
  page_name: string;
  title: Bilingual;
  /**
   * Shown on the web page and left out of the records. Empty for a page that has its own link.
   */
  paragraphs: Bilingual[];
  /** Stands above the page where the app shows it in a card. */
  image?: string;
  /** Its address, if it is none of the plain pages. */
  link?: string;
}

/** The platform's own pages: terms and the like, in both languages one below the other. */
export default feature({
  // Builds a new array on each call, so a page pushed into one backend does not turn up in
  // another. The cast lets entries with an image or a link join these, which have neither.
  seed: () => ({
    pages: [
      {
        id: 4,
        page_name: "Terms and Conditions",
        title: { en: "Terms of Service", km: "លក្ខខណ្ឌប្រើប្រាស់" },
        paragraphs: [
          {
            en: "Zorvik brings you together with stores, riders and drivers. Each order is an agreement between you and the one who fulfils it.",
            km: "Zorvik ភ្ជាប់អ្នកជាមួយហាង អ្នកដឹកជញ្ជូន និងអ្នកបើកបរ។ រាល់ការកុម្ម៉ង់ គឺជាកិច្ចព្រមព្រៀងរវាងអ្នក និងអ្នកផ្ដល់សេវា។",
          },
          {
            en: "You may cancel an order free of charge until the store has accepted it. Afterwards the store decides.",
            km: "អ្នកអាចបោះបង់ដោយឥតគិតថ្លៃ មុនពេលហាងទទួលការកុម្ម៉ង់។ ក្រោយពីនោះ ហាងជាអ្នកសម្រេច។",
          },
        ],
      },
      {
        id: 33,
        page_name: "Privacy Policy",
        title: { en: "Privacy Policy", km: "គោលការណ៍ឯកជនភាព" },
        paragraphs: [
          {
            en: "Your rider or driver sees your first name, your phone number and where to go, until the order is done.",
            km: "អ្នកដឹកជញ្ជូន ឬអ្នកបើកបរ ឃើញតែនាមខ្លួន លេខទូរសព្ទ និងកន្លែងត្រូវទៅ រហូតដល់ការកុម្ម៉ង់ចប់។",
          },
          {
            en: "We keep receipts for ten years, as the law asks, and places only while you need them.",
            km: "យើងរក្សាទុកវិក្កយបត្រ ១០ ឆ្នាំតាមច្បាប់ ចំណែកទីតាំង រក្សាទុកតែពេលដែលអ្នកត្រូវការប៉ុណ្ណោះ។",
          },
        ],
      },
      {
        id: 40,
        page_name: "Terms & Conditions",
        title: { en: "Terms & Conditions", km: "លក្ខខណ្ឌ" },
        paragraphs: [
          {
            en: "What is new: orders for later can be cancelled until two hours before they are due.",
            km: "អ្វីដែលថ្មី៖ ការកុម្ម៉ង់សម្រាប់ពេលក្រោយ អាចបោះបង់បានរហូតដល់ពីរម៉ោងមុនពេលកំណត់។",
          },
        ],
      },
      {
        id: 41,
        page_name: "Credit/Debit Card Terms & Conditions",
        title: { en: "Card Terms", km: "លក្ខខណ្ឌកាត" },
        paragraphs: [
          {
            en: "Your bank keeps the number of your card. Zorvik only learns its last four digits.",
            km: "ធនាគាររបស់អ្នករក្សាទុកលេខកាត។ Zorvik ដឹងតែលេខបួនខ្ទង់ចុងក្រោយប៉ុណ្ណោះ។",
          },
        ],
      },
      {
        id: 42,
        page_name: "Buy & Sell Marketplace Terms",
        title: { en: "Market Terms", km: "លក្ខខណ្ឌទីផ្សារ" },
        paragraphs: [
          {
            en: "Sell only what is yours. Meet in a public place, and pay when you have seen the thing.",
            km: "លក់តែរបស់ដែលជារបស់អ្នក។ ជួបគ្នានៅកន្លែងសាធារណៈ ហើយបង់ប្រាក់ពេលបានឃើញរបស់។",
          },
        ],
      },
      {
        id: 49,
        page_name: "Express Service Terms",
        title: { en: "Express Service Terms", km: "លក្ខខណ្ឌសេវាដឹកអីវ៉ាន់" },
        paragraphs: [
          {
            en: "A parcel weighs at most 20 kg and fits on a motorbike. Send no cash, live animals or anything forbidden.",
            km: "អីវ៉ាន់មួយកញ្ចប់មិនត្រូវលើសពី ២០ គីឡូ ហើយត្រូវដាក់លើម៉ូតូបាន។ ហាមផ្ញើសាច់ប្រាក់ សត្វរស់ ឬវត្ថុហាមឃាត់។",
          },
          {
            en: "What is lost or broken on the way is paid back, up to $50.",
            km: "បើអីវ៉ាន់បាត់ ឬខូចតាមផ្លូវ យើងសងជូនរហូតដល់ $50។",
          },
        ],
      },
    ] as Page[],
  }),

  start({ api, app, url }, { pages }) {
    // What the app gets of a page. The title comes in the language of the request and also in both
    // languages under fixed names, where Khmer is km inside and kh outside. Page 4 has no link of
    // its own and gets one ending in /page/detail/4.
    const toRecord = (c: Context, { id, page_name, title, image, link }: Page) => ({
      id,
      image,
      page_name,
      title: say(c, title),
      title_en: title.en,
      title_kh: title.km,
      name_en: title.en,
      name_kh: title.km,
      link: link ?? `${url}/page/detail/${id}`,
    });
    // Shared by the record and the web page, so both find a page, or fail to, in the same way.
    const pageOf = (c: Context) => byId(c, pages, "id", "Page");

    // The order is that of the array: the seeded pages, then those that other features have
    // pushed.
    api.get("/pages/list", (c) => c.json({ data: pages.map((page) => toRecord(c, page)) }));
    api.get("/pages/detail/:id", (c) => c.json({ data: toRecord(c, pageOf(c)) }));

    app.get("/page/detail/:id", (c) => {
      const { title, paragraphs } = pageOf(c);
      // The key picks the text and also serves as the lang attribute, so the keys of Bilingual
      // have to be valid language codes. Hono's html escapes the plain strings and leaves the
      // nested templates as they are.
      const inLanguage = (language: keyof Bilingual) =>
        html`<section lang="${language}">
          <h1>${title[language]}</h1>
          ${paragraphs.map((text) => html`<p>${text[language]}</p>`)}
        </section>`;
      // Both languages are on the page whatever the request asks for, so a link can be shared
      // between readers of either.
      return c.html(webPage(title.en, html`${inLanguage("km")}${inLanguage("en")}`));
    });
  },
});
