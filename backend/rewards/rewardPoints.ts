/*
 * Keeps a ledger of points for each account and derives from it the balance, the level and the
 * history that apps show. No balance is stored: earning and spending both put an entry at the
 * front, and sums over the entries give the rest. Whatever is sold for points goes through
 * spendPoints, which refuses before anything is recorded, so it has to be called before the goods
 * are handed out. Points can also be turned into wallet money here.
 */
import type { Account } from "../Accounts";
import { type Bilingual, fail, number, paged, read, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import { payIntoWallet } from "../wallet/wallet";
import { people } from "../world";

interface PointEntry {
  id: number;
  /** Below 0 where points were spent. */
  point: number;
  /**
   * Kept in both languages, since the language is chosen anew for each request.
   */
  title: Bilingual;
  subtitle?: Bilingual;
  type: Bilingual;
  at: number;
}

/**
 * The words shown as an entry's type. Kind is taken from these keys, so a new reason to earn or
 * spend points starts here.
 */
const kinds = {
  order: { en: "Order", km: "ការកុម្ម៉ង់" },
  ride: { en: "Ride", km: "ការធ្វើដំណើរ" },
  welcome: { en: "Welcome", km: "សូមស្វាគមន៍" },
  review: { en: "Review", km: "ការវាយតម្លៃ" },
  invitation: { en: "Invitation", km: "ការអញ្ជើញ" },
  // Apps know this one by its English name.
  coupon: { en: "Coupon", km: "Coupon" },
  item: { en: "Item", km: "របស់របរ" },
  donation: { en: "Donation", km: "ការបរិច្ចាគ" },
  lucky_draw: { en: "Lucky draw", km: "ចាប់រង្វាន់" },
  plan: { en: "Plan", km: "គម្រោង" },
  wallet: { en: "Wallet", km: "កាបូបលុយ" },
};

type Kind = keyof typeof kinds;

/**
 * Must stay newest first: nothing sorts the entries later, and their ids are counted from the
 * position. They add up to 4289 points earned and 620 spent, which leaves 3669.
 */
const past: [daysAgo: number, point: number, kind: Kind, en: string, km: string][] = [
  [0.2, 42, "order", "Sreymom Noodle House", "គុយទាវស្រីមុំ"],
  [1.1, 31, "order", "Two Sisters Coffee", "កាហ្វេបងប្អូនស្រី"],
  [2.4, 24, "ride", "Ride to Toul Kork", "ជិះទៅទួលគោក"],
  [5, 100, "invitation", "Ros Chenda has joined", "រស់ ចិន្តា បានចូលរួម"],
  [6.3, -120, "coupon", "An iced coffee", "កាហ្វេទឹកកកមួយកែវ"],
  [9, 183, "order", "Green Basket", "ម៉ាតកន្ត្រកបៃតង"],
  [12, 68, "order", "Golden Rice", "បាយមាស"],
  [16, 1, "ride", "A short ride", "ជិះជិតៗ"],
  [20, -500, "lucky_draw", "5 entries", "ឱកាស ៥ ដង"],
  [24, 1200, "order", "A dinner for twelve", "អាហារពេលល្ងាចសម្រាប់ ១២ នាក់"],
  [31, 240, "order", "Sweet Palm Bakery", "ហាងនំត្នោតផ្អែម"],
  [40, 2400, "order", "New Year's party", "ពិធីជប់លៀងឆ្នាំថ្មី"],
];

/** What somebody who has just registered begins with. */
const welcome: typeof past = [[0, 100, "welcome", "Welcome to Zorvik", "សូមស្វាគមន៍មកកាន់ Zorvik"]];

const instructions = [
  { key: "purchase", point: 10, label: { en: "Purchase", km: "ការទិញ" } },
  {
    key: "order",
    point: 10,
    label: { en: "Order something", km: "កុម្ម៉ង់អ្វីមួយ" },
    description: { en: "For each dollar, when it has arrived.", km: "ក្នុងមួយដុល្លារ ពេលទំនិញមកដល់។" },
  },
  { key: "ride", point: 10, label: { en: "Take a taxi", km: "ជិះតាក់ស៊ី" } },
  {
    key: "invite",
    point: 100,
    label: { en: "Invite a friend", km: "អញ្ជើញមិត្តភក្ដិ" },
    description: { en: "When they have ordered once.", km: "ពេលពួកគេបានកុម្ម៉ង់ម្ដង។" },
  },
  { key: "review", point: 1, label: { en: "Rate a store", km: "ដាក់ពិន្ទុឲ្យហាង" } },
];

/**
 * Must rise by from, because the last level reached is taken and the one after it counts as next.
 * The first begins at 0, so even an account without points has a level.
 */
const levels = [
  { from: 0, name: { en: "Explorer", km: "អ្នករុករក" }, icon: "🥉" },
  { from: 2500, name: { en: "Silver", km: "ប្រាក់" }, icon: "🥈" },
  { from: 10_000, name: { en: "Gold", km: "មាស" }, icon: "🥇" },
];

/** What the templates of a redemption offer: so much, for so many points. */
const templates = {
  lucky_draw: [1, 5, 10, 25].map((amount) => ({ amount, point: amount * 100 })),
  donation: [1, 2, 5, 10].map((amount) => ({ amount, point: amount * 150 })),
};

/** The points that people earn and spend. 100 of them are a dollar in the wallet. */
const rewardPoints = feature({
  // Account 1 gets the whole past, the other known people its three newest entries, 97 points in
  // all, and anyone else the welcome of 100. Ids count down, from 12 to 1 for account 1, so the
  // newest has the highest.
  seed: ({ clock }) => ({
    /** The newest first. */
    entries: new ByAccount<PointEntry[]>(({ id }) =>
      (id === 1 ? past : people.some((one) => one.id === id) ? past.slice(0, 3) : welcome).map(
        ([daysAgo, point, kind, en, km], index, all) => ({
          id: all.length - index,
          point,
          title: { en, km },
          type: kinds[kind],
          at: clock.now - daysAgo * day,
        }),
      ),
    ),
  }),

  start(backend, { entries }) {
    const { accounts, actions, api, clock, pictures } = backend;

    api.get("/customer/point", (c) => {
      const account = backend.account(c);
      // Only earned points count towards the level, so spending never lowers it. Account 1 starts
      // with 4289, which is Silver.
      const total = entries.of(account).reduce((sum, { point }) => sum + Math.max(0, point), 0);
      const level = levels.findLast(({ from }) => total >= from)!;
      // Undefined on the highest level; the answer then repeats that level's own threshold as the
      // next one and sets is_max_point.
      const next = levels[levels.indexOf(level) + 1];
      return c.json({
        data: {
          current: pointsOf(backend, account),
          total: total.toLocaleString("en-US"),
          next_level_point: next?.from ?? level.from,
          is_max_point: !next,
          badge_level: say(c, level.name),
          badge_image: pictures.icon(level.icon),
          expires_at: pointsEnd(backend),
          rate: { point: 100, wallet: "$1" },
        },
      });
    });

    api.get("/customer/point/instruction", (c) => {
      backend.account(c);
      const data = instructions.map(({ label, description, ...rule }) => ({
        ...rule,
        label: say(c, label),
        description: description ? say(c, description) : "",
      }));
      return c.json({ data });
    });

    api.get("/customer/point/history", (c) =>
      paged(c, backend.own(c, entries), 10, {}, ({ title, subtitle, type, at, ...entry }) => ({
        ...entry,
        title: say(c, title),
        name: say(c, title),
        subtitle: subtitle && say(c, subtitle),
        type: say(c, type),
        created_date: clock.textOf(at).slice(0, 16),
      })),
    );

    api.get("/customer/point/template", (c) => {
      const points = pointsOf(backend, backend.account(c));
      const type = c.req.query("type");
      // These two answer with pairs of amount and points, the wallet with plain numbers. Only what
      // the balance covers is listed: 600 points allow donations of 1 and 2 dollars, or 100 and
      // 500 points for the wallet.
      if (type === "lucky_draw" || type === "donation")
        return c.json(templates[type].filter(({ point }) => point <= points));
      return c.json([100, 500, 1000, 2000].filter((amount) => amount <= points));
    });

    api.post("/customer/point/redeem/wallet", async (c) => {
      const account = backend.account(c);
      const { point } = await read(c, { point: number });
      // Must come before the payment, because it refuses when the points don't suffice. 250 points
      // then pay $2.50.
      spendPoints(backend, account, point, "wallet", { en: "To the wallet", km: "ទៅកាបូបលុយ" });
      payIntoWallet(backend, account, point / 100, { en: "Points", km: "ពិន្ទុ" });
      const message = { en: "The money is in your wallet.", km: "ប្រាក់ចូលកាបូបលុយរបស់អ្នកហើយ។" };
      return c.json({ message: say(c, message) });
    });

    actions.set("The first customer earns 250 points", () =>
      addPoints(backend, accounts.all[0]!, 250, "order", { en: "A big order", km: "ការកុម្ម៉ង់ធំ" }),
    );
  },
});

export default rewardPoints;

/** The day on which everybody's points expire. */
export const pointsEnd = ({ clock }: Backend) => clock.text(25 * day).slice(0, 10);

/** How many points someone can spend. */
export const pointsOf = (backend: Backend, account: Account) =>
  backend
    .state(rewardPoints)
    .entries.of(account)
    .reduce((sum, { point }) => sum + point, 0);

/**
 * Records a change without checking it; a negative point is a spending. Code that takes points
 * goes through spendPoints, or the balance could fall below 0.
 */
export function addPoints(
  backend: Backend,
  account: Account,
  point: number,
  kind: Kind,
  title: Bilingual,
) {
  const entries = backend.state(rewardPoints).entries.of(account);
  // The id comes from the length before the entry is added, so after 12 entries it is 13. It stays
  // unique as long as no entry is removed.
  entries.unshift({
    id: entries.length + 1,
    point,
    title,
    type: kinds[kind],
    at: backend.clock.now,
  });
}

/** Takes the points, or refuses the request when there aren't enough. */
export function spendPoints(
  backend: Backend,
  account: Account,
  point: number,
  kind: Kind,
  title: Bilingual,
) {
  // Written as a negation so that NaN is refused along with 0 and negative numbers. A negative
  // number would add points once its sign is turned below.
  if (!(point > 0)) fail(422, { en: "Choose how many points.", km: "សូមជ្រើសចំនួនពិន្ទុ។" });
  if (point > pointsOf(backend, account))
    fail(422, { en: "You don't have enough points.", km: "អ្នកមិនមានពិន្ទុគ្រប់គ្រាន់ទេ។" });
  addPoints(backend, account, -point, kind, title);
}

/** What the chosen points buy, or a refusal: only the templates are for sale. */
export const templateFor = (kind: keyof typeof templates, point: number) =>
  templates[kind].find((template) => template.point === point) ??
  fail(422, { en: "Choose one of the amounts.", km: "សូមជ្រើសចំនួនណាមួយ។" });
