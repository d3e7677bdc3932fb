/*
 * Serves announcements, articles and short films from a state that is filled once and not changed
 * here. Articles and videos hold bilingual texts that `say` translates for each request, whereas
 * announcements carry both languages and go out as they are. The addresses of the videos lead back
 * to the route for films below, which builds an animated page out of pictures instead of sending a
 * video file.
 */
import { say } from "../answers";
import { feature } from "../Backend";
import { split } from "../pictures/emoji";

/** What there is to read and to watch on the home screen and beyond. */
export default feature({
  // Articles are written with emojis, which the `map` at their end replaces with pictures, so the
  // state holds the result and no emojis. An article with no images keeps an empty list.
  seed: ({ pictures, url }) => ({
    announcements: [
      {
        screen: "home",
        title_en: "Rain this evening: riders may need ten minutes more.",
        title_km: "ល្ងាចនេះមានភ្លៀង៖ ការដឹកជញ្ជូនអាចយឺត ១០ នាទី។",
        description_en:
          "Heavy rain is expected from 5 to 8 pm. Riders slow down where streets are under water, and stop where it isn't safe. Your food travels in closed bags.",
        description_km:
          "អាចមានភ្លៀងខ្លាំងពីម៉ោង ៥ ល្ងាច ដល់ ៨ យប់។ អ្នកដឹកជញ្ជូនបើកយឺតៗនៅផ្លូវលិចទឹក ហើយឈប់សិនបើមិនមានសុវត្ថិភាព។ ម្ហូបរបស់អ្នកនៅក្នុងថង់បិទជិត។",
      },
      {
        screen: "home",
        title_en: "New: pay for taxi rides from your wallet.",
        title_km: "ថ្មី៖ បង់ថ្លៃតាក់ស៊ីតាមកាបូបលុយបានហើយ។",
      },
      {
        screen: "checkout",
        title_en: "Prices include VAT.",
        title_km: "តម្លៃនេះរួមទាំង VAT ហើយ។",
      },
    ],

    articles: [
      {
        emojis: "🍜☀️",
        title: {
          en: "Four noodle soups worth getting up for",
          km: "គុយទាវ ៤ កន្លែង ដែលគួរក្រោកពីព្រលឹមទៅពិសា",
        },
        paragraphs: [
          {
            en: "By six in the morning the pots on Street 278 have been simmering for five hours. Sreymom adds the last of the beef bones, tastes, and turns the sign around.",
            km: "ម៉ោង ៦ ព្រឹក ឆ្នាំងស៊ុបនៅផ្លូវ ២៧៨ ស្ងោរបាន ៥ ម៉ោងហើយ។ ស្រីមុំថែមឆ្អឹងគោដុំចុងក្រោយ ភ្លក់រសជាតិ រួចបើកហាង។",
          },
          {
            en: "We asked four cooks what makes a soup worth the early hour. All four gave the same answer: patience, and limes from Kampot.",
            km: "យើងសួរចុងភៅ ៤ នាក់ថា គុយទាវឆ្ងាញ់ដោយសារអ្វី។ គាត់ឆ្លើយដូចគ្នាទាំងអស់៖ ការអត់ធ្មត់ និងក្រូចឆ្មារពីកំពត។",
          },
        ],
        images: ["🍲🌿🍋", "🥢🍜🌶️"],
      },
      {
        emojis: "🛵🌧️",
        title: { en: "Riding through the rainy season", km: "ដឹកជញ្ជូននៅរដូវវស្សា" },
        paragraphs: [
          {
            en: "Chanthou keeps two raincoats: one for herself and one for the food. When the water on Monivong reaches the kerb, she takes the small streets behind the pagoda.",
            km: "ចាន់ធូមានអាវភ្លៀងពីរ៖ មួយសម្រាប់ខ្លួន មួយសម្រាប់អាហារ។ ពេលទឹកនៅផ្លូវមុនីវង្សឡើងដល់ចិញ្ចើម គាត់ជិះតាមផ្លូវតូចក្រោយវត្ត។",
          },
          {
            en: "If your order is late in a storm, a kind word in the chat helps more than a call.",
            km: "បើការកុម្ម៉ង់មកយឺតពេលមានព្យុះ ផ្ញើសារលើកទឹកចិត្តមួយឃ្លា ល្អជាងហៅទៅ។",
          },
        ],
        images: ["☔🛵🏙️"],
      },
      {
        emojis: "🥭🧺",
        title: { en: "What the markets have this month", km: "ខែនេះផ្សារមានអ្វីខ្លះ" },
        paragraphs: [
          {
            en: "Mangoes are at their sweetest now, and longans follow in two weeks. Ask for fruit that is ripe today or ripe on Friday: the sellers know the difference.",
            km: "ពេលនេះស្វាយផ្អែមជាងគេ ហើយពីរសប្ដាហ៍ទៀតនឹងមានមៀន។ សូមប្រាប់អ្នកលក់ថាចង់បានផ្លែទុំថ្ងៃនេះ ឬទុំថ្ងៃសុក្រ គាត់ចេះរើសឱ្យ។",
          },
        ],
        images: ["🥭🍌🥥", "🥬🍅🥕"],
      },
      {
        emojis: "📦🎀",
        title: { en: "Pack it so that it arrives whole", km: "វេចខ្ចប់ឱ្យល្អ អីវ៉ាន់ទៅដល់មិនបែក" },
        paragraphs: [
          {
            en: "Use a box that is a little too large, fill the corners with paper, and write the phone number on two sides. A parcel that doesn't rattle doesn't break.",
            km: "ប្រើប្រអប់ធំជាងអីវ៉ាន់បន្តិច ញាត់ក្រដាសតាមជ្រុង ហើយសរសេរលេខទូរសព្ទនៅសងខាង។ អីវ៉ាន់ដែលមិនរង្គើ មិនងាយបែកទេ។",
          },
        ],
        images: [],
      },
    ].map(({ emojis, images, ...texts }) => ({
      ...texts,
      thumnail: pictures.photo(emojis),
      images: images.map(pictures.photo),
    })),

    /** Played by the platform itself, since it has no outside to load from. */
    videos: [
      {
        title: { en: "From the pot to your door in 24 minutes", km: "ពីឆ្នាំងដល់ផ្ទះ ក្នុង ២៤ នាទី" },
        url: `${url}/films/food`,
      },
      {
        title: { en: "A morning at the market", km: "ព្រឹកមួយនៅផ្សារ" },
        url: `${url}/films/market`,
      },
    ],
  }),

  start({ api, app, pictures }, state) {
    // The match is exact: "home" gives two announcements, "checkout" one, and a missing or unknown
    // screen an empty list. An announcement without a description simply lacks those fields.
    api.get("/announcement", (c) =>
      c.json({
        data: state.announcements.filter(({ screen }) => screen === c.req.query("screen")),
      }),
    );

    // Joins the paragraphs into one piece of HTML with nothing in between, each in its own `<p>`.
    // The texts go in unescaped, so a `<` or `&` in them would be read as markup.
    api.get("/article/list", (c) =>
      c.json({
        data: state.articles.map(({ title, paragraphs, thumnail, images }) => ({
          title: say(c, title),
          thumnail,
          content: paragraphs.map((text) => `<p>${say(c, text)}</p>`).join(""),
          images,
        })),
      }),
    );

    api.get("/customer/video/list", (c) =>
      c.json({ data: state.videos.map(({ title, url }) => ({ title: say(c, title), url })) }),
    );

    // Any name other than "market" shows the film about food, so there is no answer for an unknown
    // film.
    app.get("/films/:name", (c) => {
      const scenes = c.req.param("name") === "market" ? "☀️🥬🍅🥭" : "🍲🥡🛵🏠";
      // `split` takes the text apart into whole emojis; cutting it by UTF-16 units would break
      // them, as most take two or more. With four pictures a round lasts 12 seconds, 3 for each. A
      // picture is opaque from 0.6 to 3 seconds of its turn and gone at 3.6, just when the next is
      // opaque, so they cross-fade. These percentages fit four pictures; another number needs
      // other keyframes. The delay of -0.2 seconds starts the first picture partly faded in, so
      // the page isn't blank while it waits, paused, for a click.
      return c.html(film(split(scenes).map(pictures.photo)));
    });

    // A fixed answer with both languages side by side, so the reader picks one and `say` isn't
    // needed.
    app.get("/applinks/express-announcement.json", (c) =>
      c.json({
        en: "Parcels to the provinces leave at 4 pm.",
        km: "អីវ៉ាន់ផ្ញើទៅខេត្ត ចេញម៉ោង ៤ រសៀល។",
      }),
    );
  },
});

/** Pictures that follow each other, with a bar that shows how far it is. */
const film = (pictures: string[]) => `<!doctype html>
  <meta name="viewport" content="width=device-width" />
  <style>
    body { margin: 0; height: 100vh; overflow: hidden; background: #111; cursor: pointer; }
    img { position: absolute; width: 100%; height: 100%; object-fit: cover; opacity: 0;
      animation: scene ${3 * pictures.length}s infinite; }
    i { position: absolute; bottom: 0; left: 0; height: 4px; background: #00c1b2;
      animation: bar ${3 * pictures.length}s linear infinite; }
    b { position: absolute; inset: 0; margin: auto; width: 56px; height: 56px; border-radius: 50%;
      background: #fffc; font: 24px/56px sans-serif; text-align: center; text-indent: 4px; color: #111; }
    .paused * { animation-play-state: paused !important; }
    body:not(.paused) b { display: none; }
    @keyframes scene { 0% { opacity: 0; } 5%, 25% { opacity: 1; } 30% { opacity: 0; transform: scale(1.08); } }
    @keyframes bar { from { width: 0; } to { width: 100%; } }
  </style>
  <body class="paused" onclick="document.body.classList.toggle('paused')">
    ${pictures.map((address, index) => `<img src="${address}?w=800" alt="" style="animation-delay: ${3 * index - 0.2}s" />`).join("")}
    <i></i><b>▶</b>
  </body>`;
