/*
 * Adds the data-sharing page to the platform's pages and keeps track of how people answer the
 * request for consent. The answers are written into the agreement object in the state of settings.
 * The action at the end puts that object back to the start of the request, and /agreement then
 * moves it on with each answer.
 */
import { html } from "hono/html";
import { z } from "zod";

import { read, text } from "../answers";
import { feature } from "../Backend";
import { partnerApp } from "../home/gates";
import settings from "../home/settings";
import { webPage } from "../webPage";
import pages from "./pages";

/**
 * The order matters, as a refusal moves one place to the right. The null stands for the first time
 * of asking.
 */
const steps = [null, "step_2", "step_3"];

/** Asks people to share their data with the partner, up to three times. */
export default feature({
  start(backend) {
    const { actions, api, app, pictures, url } = backend;
    const { agreement } = backend.state(settings);

    // The id must differ from those in pages.ts, and it is what the agreement sends as page_id.
    // The paragraphs are empty because the link leads to the page below and not to a plain one.
    const page = {
      id: 60,
      page_name: "Data Sharing",
      title: { en: "Your data moves with you", km: "ទិន្នន័យរបស់អ្នក ទៅតាមអ្នក" },
      paragraphs: [],
      image: pictures.banner("🤝📱"),
      link: `${url}/page/data-sharing`,
    };
    backend.state(pages).pages.push(page);

    // consentPage is defined further down, which works because this handler runs after the whole
    // module has loaded.
    app.get("/page/data-sharing", (c) => c.html(webPage(page.title.en, consentPage)));

    api.post("/agreement", async (c) => {
      // Without an action, it is the updated terms that somebody agrees to.
      const { action } = await read(c, {
        action: z.enum(["accept", "decline", "dismiss"]).optional(),
        consent_type: z.string().optional(),
        device_uuid: text,
        utm_source: z.string().optional(),
      });
      if (action === "accept") agreement.consent = true;
      else if (action === "decline") {
        // From null, at index 0, a refusal leads to "step_2", and from there to "step_3". After
        // "step_3" the index is 3, past the end, so the step stays as it is.
        agreement.step = steps[steps.indexOf(agreement.step) + 1] ?? agreement.step;
        // Becomes true with the second refusal, when the step turns to "step_3", and stays so with
        // a third. A "dismiss" changes neither field.
        agreement.allow_terminate = agreement.step === "step_3";
      }
      return c.json({});
    });

    // Object.assign changes the shared object in place. A new object would leave the state of
    // settings with the old one.
    actions.set("Ask people to share their data with the partner", () =>
      Object.assign(agreement, {
        consent: false,
        redirect_url: partnerApp(url),
        step: null,
        allow_terminate: false,
        consent_type: "data_sharing",
        page_id: page.id,
      }),
    );
  },
});

/**
 * Khmer comes first, as on the plain pages. Both links rely on the privacy policy having the id 33
 * in pages.ts.
 */
const consentPage = html`
  <style>
    body {
      padding: 0;
    }
  </style>
  <section lang="km">
    <h1>ទិន្នន័យរបស់អ្នក ទៅតាមអ្នក</h1>
    <p>Trelis បន្តសេវារបស់ Zorvik។ បើអ្នកយល់ព្រម យើងនឹងផ្ញើព័ត៌មានខាងក្រោមទៅ Trelis ដើម្បីកុំឱ្យអ្នកត្រូវបំពេញម្ដងទៀត៖</p>
    <ul>
      <li>ឈ្មោះ លេខទូរសព្ទ និងអ៊ីមែលរបស់អ្នក</li>
      <li>អាសយដ្ឋានដឹកជញ្ជូនដែលបានរក្សាទុក</li>
      <li>ពិន្ទុដែលអ្នកសន្សំបាន</li>
    </ul>
    <p>
      យើងមិនផ្ញើកាត សារ ឬប្រវត្តិធ្វើដំណើររបស់អ្នកទេ។ អ្នកអាចដកការយល់ព្រមបានគ្រប់ពេល ហើយទិន្នន័យរបស់អ្នកនៅទីនោះនឹងត្រូវលុបក្នុងរយៈពេល
      ៣០ ថ្ងៃ។
    </p>
    <p>សូមអានបន្ថែមក្នុង<a href="/page/detail/33">គោលការណ៍ឯកជនភាព</a>។</p>
  </section>
  <section lang="en">
    <h1>Your data moves with you</h1>
    <p>
      Trelis carries on the services of Zorvik. If you agree, we pass on what spares you typing it
      again:
    </p>
    <ul>
      <li>your name, phone number and e-mail address</li>
      <li>your saved delivery addresses</li>
      <li>the points that you have earned</li>
    </ul>
    <p>
      We pass on no cards, no messages and no past rides. You can withdraw at any time, and your
      data is deleted there within 30 days.
    </p>
    <p>The <a href="/page/detail/33">privacy policy</a> says more.</p>
  </section>
`;
