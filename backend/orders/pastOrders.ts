/*
 * Builds the orders that exist at the start, out of a short table. Each entry in `past` names
 * stores, places in their menus, a status and an age, and `toOrder` works out the log, the lines
 * and the bill from these. The one order for tickets is put together separately. All times count
 * back from the clock, so the orders look equally fresh whenever the program starts. The position
 * in the list sets the id and, through remainders, the tip, the driver and the payment method, so
 * a new entry in the middle changes those behind it.
 */
import type { Account } from "../Accounts";
import type { Bilingual } from "../answers";
import type { Backend } from "../Backend";
import addressBooks from "../city/address";
import { day, minute } from "../Clock";
import menus from "../stores/menus";
import storeCatalogue from "../stores/stores";
import { priceOf, usualChoice } from "../stores/toOptions";
import { drivers, place } from "../world";
import { type Line, type Order, type Part, type Seller, type Status, status } from "./Order";

/**
 * `satisfies` checks the shape but keeps the exact keys, so `texts.soldOut` stays known as a
 * single text.
 */
const texts = {
  soldOut: { en: "The chicken is sold out for today.", km: "សាច់មាន់អស់ហើយសម្រាប់ថ្ងៃនេះ។" },
  changedMind: { en: "I have ordered twice by mistake.", km: "ខ្ញុំកុម្ម៉ង់ពីរដងដោយច្រឡំ។" },
  closing: { en: "The store is closing early.", km: "ហាងបិទមុនម៉ោង។" },
  cloud: {
    title: { en: "Street 278 Kitchens", km: "ផ្ទះបាយផ្លូវ ២៧៨" },
    description: { en: "Several kitchens, one delivery", km: "ផ្ទះបាយច្រើន ដឹកតែម្ដង" },
  },
} satisfies Record<string, Bilingual | Record<string, Bilingual>>;

/** How an order has got to where it is, with the minutes that each step took. */
const ways: Partial<Record<Status, [Status, number][]>> = {
  [status.accepted]: [[status.accepted, 2]],
  [status.driverFound]: [
    [status.accepted, 1],
    [status.driverFound, 5],
  ],
  [status.ready]: [
    [status.accepted, 1],
    [status.ready, 9],
  ],
  [status.pickedUp]: [
    [status.accepted, 2],
    [status.driverFound, 4],
    [status.atStore, 7],
    [status.pickedUp, 3],
  ],
  [status.delivered]: [
    [status.accepted, 2],
    [status.driverFound, 5],
    [status.atStore, 6],
    [status.pickedUp, 4],
    [status.delivered, 11],
  ],
  [status.refunded]: [
    [status.cancelled, 3],
    [status.refunded, 60],
  ],
};

/**
 * Replaces the way to `delivered` when the customer collects, because that one includes a driver.
 */
const collected: [Status, number][] = [
  [status.accepted, 1],
  [status.ready, 9],
  [status.delivered, 14],
];

interface Past {
  store: string | string[];
  /** Which things of each store's menu, by their places. */
  items: number[];
  /**
   * Where the order has got to, which is the last entry of its log.
   */
  status: Status;
  /**
   * Counts from when the order was placed, not from its last step. It should cover the minutes of
   * its way, or the last steps would lie in the future.
   */
  minutesAgo: number;
  /** Whose, if not the first account's. */
  accountId?: number;
  /**
   * Laid over the finished order at the end, so it wins over what was worked out.
   */
  more?: Partial<Order>;
}

/**
 * These must equal `company_name` in the catalogue letter for letter, since stores are looked up
 * by it.
 */
const noodles = "Sreymom Noodle House";
const grill = "Mekong Grill";
const coffee = "Two Sisters Coffee";

const today = (minutesAgo: number) => ({ minutesAgo });
/**
 * Whole days and some minutes on top: `before(1, 90)` is 1530 minutes ago.
 */
const before = (days: number, minutesAgo = 0) => ({ minutesAgo: days * 24 * 60 + minutesAgo });
const rated = { isRated: true, driverRating: { rating: 5, message: "Friendly and quick" } };
const pickup: Partial<Order> = { method: "pickup" };

/** One in every state, the running ones first. */
const past: Past[] = [
  { store: grill, items: [0, 3], status: status.pickedUp, ...today(17) },
  { store: coffee, items: [0, 1], status: status.ready, ...today(11), more: pickup },
  { store: noodles, items: [0, 2], status: status.accepted, ...today(4) },
  {
    store: [noodles, "Boba Corner", "Golden Rice"],
    items: [1],
    status: status.driverFound,
    ...today(8),
    more: { cloud: texts.cloud },
  },
  { store: "Green Basket", items: [0, 1, 3], status: status.delivered, ...before(1, 90) },
  {
    store: grill,
    items: [0],
    status: status.cancelled,
    ...before(1, 300),
    more: { reason: texts.soldOut },
  },
  { store: "Sakura Sushi", items: [0, 1], status: status.delivered, ...before(2), more: rated },
  { store: coffee, items: [2, 3], status: status.delivered, ...before(3, 200), more: pickup },
  {
    store: ["Golden Rice", "Boba Corner"],
    items: [0],
    status: status.delivered,
    ...before(4, 50),
    more: { cloud: texts.cloud },
  },
  {
    store: "Riverside Pizza",
    items: [1],
    status: status.declined,
    ...before(5),
    more: { reason: texts.closing },
  },
  {
    store: "Khmer Silk Online",
    items: [0],
    status: status.refunded,
    ...before(6),
    more: { reason: texts.changedMind },
  },
  { store: "Volt Electronics", items: [0], status: status.paymentDeclined, ...before(7) },
  { store: "Glow Beauty", items: [1], status: status.unpaid, ...before(8) },
  {
    store: "Rumduol Flowers",
    items: [0],
    status: status.pending,
    ...before(9),
    more: { hasNoCallCentre: true },
  },
  ...Array.from({ length: 18 }, (_, index): Past => ({
    store: [noodles, "Golden Rice", coffee, "Morning Market Fresh", "Boba Corner"][index % 5]!,
    items: index % 2 ? [0, 1] : [1],
    status: status.delivered,
    ...before(10 + index * 2, index * 37),
    more: { ...rated, hasNoCallCentre: index % 4 === 0 },
  })),
  { store: grill, items: [1], status: status.delivered, ...before(3), accountId: 2 },
  { store: noodles, items: [0], status: status.accepted, ...today(3), accountId: 2 },
];

/** What people have ordered so far. */
export function createPastOrders(backend: Backend): Order[] {
  const { clock } = backend;
  // The start of the day in the time zone of the process.
  const midnight = new Date(clock.now).setHours(0, 0, 0, 0);
  const { stores } = backend.state(storeCatalogue);
  const { menuOf } = backend.state(menus);
  const books = backend.state(addressBooks).addresses;

  function toPart(name: string, places: number[], log: Part["log"]): Part {
    // A name that isn't in the catalogue fails at the start, on the next line, as `store` is then
    // undefined.
    const store = stores.find(({ company_name }) => company_name === name)!;
    const { items } = menuOf(store.store_id);
    const lines = places.map((index): Line => {
      const item = items[index]!;
      const options = usualChoice(item);
      // Where no price comes out for the usual options, the item's own price is taken.
      const price = priceOf(item, options) ?? item.price;
      // Even places are ordered once and odd ones twice, so places 0 and 3 give quantities 1 and
      // 2.
      return { item, qty: 1 + (index % 2), price, options };
    });
    return { store, lines, log };
  }

  const toOrder = ({ store, items, more, accountId = 1, ...entry }: Past, index: number): Order => {
    const id = 1001 + index;
    // Moves along with the steps below, from the placing to the last one.
    let at = clock.now - entry.minutesAgo * minute;
    // What is still under way is of today, also just after midnight.
    if (entry.minutesAgo < 60) at = Math.max(at, midnight);
    const log = [{ status: status.placed as Status, at }];
    const isBrought = more?.method !== "pickup";
    const isCollected = !isBrought && entry.status === status.delivered;
    // A status without a way of its own, such as `cancelled`, follows three minutes after the
    // placing.
    const steps = isCollected ? collected : (ways[entry.status] ?? [[entry.status, 3]]);
    // Each step adds to the time of the one before. The first order was placed 17 minutes ago, and
    // its steps take 2, 4, 7 and 3 minutes, so it was picked up one minute ago.
    for (const [step, minutes] of steps) log.push({ status: step, at: (at += minutes * minute) });

    // The only steps that a single store's log holds.
    const isOfStore = (one: { status: Status }) =>
      one.status === status.accepted || one.status === status.pickedUp;
    // Filtering anew for each store gives it an array of its own. With a shared one, fetching from
    // one store would mark all the stores of a Cloud order as fetched.
    const parts = [store].flat().map((name) => toPart(name, items, log.filter(isOfStore)));
    const lines = parts.flatMap((part) => part.lines);
    const food = lines.reduce((sum, { price, qty }) => sum + price * qty, 0);
    // One order in three has a tip.
    const tip = index % 3 ? 0 : 0.5;
    // Account ids start at 1 and follow the list, so account 2 is at index 1. Whoever has no
    // address gets an order without a destination.
    const [home] = books.of(backend.accounts.all[accountId - 1] as Account);
    const hasDriver = log.some((one) => one.status === status.driverFound);
    // The sum to collect must match the rows above it. The Cloud order from three stores adds 0.60
    // for packing, 1.25 for delivery and 0.50 for two more pickups, so 2.35 on top of the food,
    // and no tip.
    return {
      id,
      no: `ZV-${id}`,
      accountId,
      service_id: (parts[0]!.store as { service_id?: number }).service_id ?? 1,
      parts,
      method: "delivery",
      to: home,
      note: home?.landmark,
      utensil: index % 2 === 0,
      payment_method: index % 3 === 1 ? "Mekong Pay" : "Cash",
      willPay: index % 3 === 0 ? 20 : null,
      bill: {
        food_price: food,
        packing_charge: 0.2 * parts.length,
        delivery_fee: isBrought ? 1.25 : null,
        cloud_pickup_fee: more?.cloud ? 0.25 * (parts.length - 1) : null,
        tip_amount: isBrought && tip ? tip : "0.00",
        service_charge: "0.00",
        collect_from_customer:
          food +
          0.2 * parts.length +
          (isBrought ? 1.25 + tip : 0) +
          (more?.cloud ? 0.25 * (parts.length - 1) : 0),
      },
      log,
      driver: isBrought && hasDriver ? drivers[index % 3] : undefined,
      ...more,
    };
  };
  // The ticket order takes the second place and so id 1002, which is why the remaining entries
  // count from 2.
  const [newest, ...others] = past;
  return [
    toOrder(newest!, 0),
    toTicketOrder(backend, 1),
    ...others.map((entry, index) => toOrder(entry, index + 2)),
  ];
}

/** Four tickets: one has been used, and one has expired. */
function toTicketOrder({ clock: { now }, pictures }: Backend, index: number): Order {
  const { address, latitude, longitude } = place("National Museum");
  const id = 1001 + index;
  // Written out by hand with store id 0, instead of being looked up in the catalogue as `toPart`
  // does.
  const museum: Seller = {
    store_id: 0,
    company_name: "National Museum",
    name_km: "សារមន្ទីរជាតិ",
    image: pictures.photo("🏛️🎟️"),
    address,
    latitude,
    longitude,
  };
  // The Swedish format gives year, month and day with hyphens. Negative days lie in the past.
  const date = (days: number) => new Date(now + days * day).toLocaleDateString("sv-SE");
  const expired_date = date(28);
  // Quantity, tickets and bill belong together: four at 5 make the 20 below, and each of the four
  // has its own number.
  const line: Line = {
    item: { id: 0, name_en: "Day ticket", name_kh: "សំបុត្រមួយថ្ងៃ", emoji: "🎟️" },
    qty: 4,
    price: 5,
    options: [],
    tickets: [
      { ticket_no: `${id}-01`, expired_date, expired: 0, used: true, used_date: date(-1) },
      { ticket_no: `${id}-02`, expired_date, expired: 0, used: false },
      { ticket_no: `${id}-03`, expired_date, expired: 0, used: false },
      { ticket_no: `${id}-04`, expired_date: date(-1), expired: 1, used: false },
    ],
  };
  // Placed and delivered at the same moment, as tickets need no cooking or driving. The store's
  // log stays empty for the same reason.
  return {
    id,
    no: `ZV-${id}`,
    accountId: 1,
    service_id: 3,
    parts: [{ store: museum, lines: [line], log: [] }],
    method: "pickup",
    isTicket: true,
    payment_method: "Mekong Pay",
    bill: { food_price: 20, collect_from_customer: 20 },
    log: [
      { status: status.placed, at: now - 2 * day },
      { status: status.delivered, at: now - 2 * day },
    ],
    isRated: true,
  };
}
