/*
 * Seeds the entries of the home menu and hands them out in two lists, services and modules. Both
 * lists are built by one helper that derives an entry's grid cell from its ordering, so the
 * numbers run from 1 to 14 across the lists without a repeat. Two actions change the state in
 * place, and the next request for the list shows the result.
 */
import { feature } from "../Backend";
import { partnerUrl } from "./miniApps";

interface Service {
  id: number;
  slug: string;
  name: string;
  name_en: string;
  name_kh: string;
  name_ch: string;
  icon: string;
  is_active: boolean;
  ordering: number;
  x: number;
  y: number;
  w: number;
  h: number;
  base_url?: string;
  external_url?: string;
  trelis_redirect?: object;
  delivery_method: { pickup: boolean };
}

/** A cell of the menu's grid: four large ones stand above rows of five. */
function cellOf(place: number) {
  // Here x counts downwards and y to the right, so x advances by heights and y by widths. Both
  // kinds of row are 20 wide: 4 × 5 and 5 × 4. Place 11 gives row 1 and column 2, thus x = 7 and y
  // = 8.
  if (place < 4) return { x: 0, y: 5 * place, w: 5, h: 4 };
  const [row, column] = [Math.floor((place - 4) / 5), (place - 4) % 5];
  return { x: 4 + 3 * row, y: 4 * column, w: 4, h: 3 };
}

/** The services of the home menu: what stores sell, and the app's other modules. */
export default feature({
  seed({ pictures, url }) {
    // The ordering comes first in each tuple and starts at 1, whereas cellOf counts places from 0.
    // Two entries with the same ordering would cover each other in the grid.
    const list = (...entries: [number, number, string, string, string, string, string][]) =>
      entries.map(([ordering, id, slug, name, name_kh, name_ch, emoji]): Service => ({
        id,
        slug,
        name,
        name_en: name,
        name_kh,
        name_ch,
        icon: pictures.icon(emoji),
        is_active: true,
        // Online shops have no door to knock at.
        delivery_method: { pickup: id < 10 && id !== 4 },
        ordering,
        ...cellOf(ordering - 1),
      }));
    // These are built apart from the other modules because they need a base_url, which is set by
    // index below: keep the courier first and the quiz second.
    const miniApps = list(
      [13, 26, "superapp-courier", "Courier", "ដឹកតាមម៉ូតូ", "跑腿", "🛵"],
      [14, 27, "quiz", "City quiz", "ហ្គេមសំណួរ", "城市问答", "🏛️"],
    );
    miniApps[0]!.base_url = `${url}/mini-apps/courier.html`;
    miniApps[1]!.base_url = `${partnerUrl(url)}/mini-apps/quiz.html`;
    return {
      /** 1 for rows of tiles, 2 for the grid. */
      layout: 1,
      modules: list(
        [2, 21, "rides", "Taxi", "តាក់ស៊ី", "打车", "🛺"],
        [4, 22, "express", "Express", "ដឹកអីវ៉ាន់", "快递", "📦"],
        [5, 23, "cloud", "Cloud", "ក្រុមហាង", "云美食", "🍱"],
        [10, 25, "topup", "Top Up", "បញ្ចូលលុយ", "话费充值", "📱"],
        [11, 24, "market", "Market", "ទិញ-លក់", "二手市场", "🏷️"],
        [12, 100, "games", "Games", "ហ្គេម", "游戏", "🎮"],
      ).concat(miniApps),
      services: list(
        [1, 1, "food", "Food", "អាហារ", "美食", "🍜"],
        [3, 2, "store", "Grocery", "ម៉ាត", "超市", "🛒"],
        [6, 6, "store", "Pharmacy", "ឱសថស្ថាន", "药店", "💊"],
        [7, 5, "store", "Flowers", "ផ្កា", "鲜花", "💐"],
        [8, 3, "store", "Retail Stores", "ហាងលក់រាយ", "零售店", "🏬"],
        [9, 4, "shop", "Online Shops", "ហាងអនឡាញ", "网店", "🛍️"],
      ),
    };
  },

  start(backend, state) {
    const { actions, api, pictures, url } = backend;
    api.get("/explore/service/list", (c) =>
      c.json({ data: state.services, modules: state.modules }),
    );

    api.get("/customer/service/list", (c) => {
      backend.account(c);
      const { services: data, modules, layout: service_layout } = state;
      return c.json({ data, modules, service_layout });
    });

    actions.set("Change the home menu between rows and a grid", () => {
      // Swaps 1 and 2: 3 - 1 = 2 and 3 - 2 = 1.
      state.layout = 3 - state.layout;
    });

    actions.set("Send people who tap Food to the partner's app, or no longer", () => {
      const food = state.services.find(({ slug }) => slug === "food")!;
      // The presence of trelis_redirect is the switch, so both fields are set and cleared
      // together. Once undefined, they vanish from the JSON.
      const isOn = !food.trelis_redirect;
      food.external_url = isOn ? `${url}/page/detail/4` : undefined;
      food.trelis_redirect = isOn
        ? {
            show_popup: true,
            popup_title: "Food has moved to TrelisFood",
            popup_body: "The same kitchens and riders now wait for you in the partner's app.",
            image_link: pictures.photo("🍜🥢🌶️"),
            timeout: 8,
          }
        : undefined;
    });
  },
});
