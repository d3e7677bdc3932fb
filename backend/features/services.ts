/*
 * Builds two fixed lists when the state is seeded and sends them unchanged in one answer: the
 * services as `data`, the modules beside them.
 */
import { feature } from "../Backend";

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
}

/** The services of the home menu: what stores sell, and the app's other modules. */
export default feature({
  seed({ pictures }) {
    // Each row is id, slug, English name, Khmer name, Chinese name and emoji. `ordering` is the
    // row's position, counted from 0 in each list, so Market, the fourth module, gets 3 and moving
    // a row changes its order.
    const list = (...entries: [number, string, string, string, string, string][]): Service[] =>
      entries.map(([id, slug, name, name_kh, name_ch, emoji], ordering) => ({
        id,
        slug,
        name,
        name_en: name,
        name_kh,
        name_ch,
        icon: pictures.icon(emoji),
        is_active: true,
        ordering,
      }));
    // Slugs repeat: Grocery, Retail Stores and Flowers all have "store", so it takes the id to
    // tell services apart.
    return {
      modules: list(
        [21, "rides", "Taxi", "តាក់ស៊ី", "打车", "🛺"],
        [22, "express", "Express", "ដឹកអីវ៉ាន់", "快递", "📦"],
        [23, "cloud", "Cloud", "ក្លោដ", "云美食", "🍱"],
        [24, "market", "Market", "ផ្សារ", "二手市场", "🏷️"],
        [25, "topup", "Top Up", "បញ្ចូលលុយ", "话费充值", "📱"],
        [100, "games", "Games", "ហ្គេម", "游戏", "🎮"],
      ),
      services: list(
        [1, "food", "Food", "អាហារ", "美食", "🍜"],
        [2, "store", "Grocery", "គ្រឿងទេស", "超市", "🛒"],
        [3, "store", "Retail Stores", "ហាងលក់រាយ", "零售店", "🏬"],
        [4, "shop", "Online Shops", "ហាងអនឡាញ", "网店", "🛍️"],
        [5, "store", "Flowers", "ផ្កា", "鲜花", "💐"],
      ),
    };
  },

  start({ api }, { modules, services }) {
    api.get("/explore/service/list", (c) => c.json({ data: services, modules }));
  },
});
