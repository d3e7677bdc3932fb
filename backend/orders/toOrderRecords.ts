/*
 * Turns a stored order into the records that the app reads: its full detail, its row in the
 * history and its tracking. They share the helpers for names, phones, drivers and dates, so an
 * order looks the same in each of them. Detail and row take the order's date from the first log
 * entry, so an order must have one before it gets here. Texts are chosen for the request's
 * language, and the order itself is left unchanged.
 */
import type { Context } from "hono";

import { fullName } from "../Accounts";
import { type Bilingual, languageOf, say } from "../answers";
import type { Backend } from "../Backend";
import { describe } from "../city/addresses";
import { minute } from "../Clock";
import { money } from "../money";
import { addressOf } from "../stores/addressOf";
import { toOptions } from "../stores/toOptions";
import {
  channelOf,
  isCancelable,
  isOver,
  type Line,
  type Order,
  type Part,
  type Seller,
  type Status,
  status,
  statusOf,
} from "./Order";

/**
 * The Record type asks for an entry per status, so a new status without a name fails the type
 * check. A plain string reads the same in both languages.
 */
const statusNames: Record<Status, Bilingual | string> = {
  [status.placed]: { en: "Order placed", km: "បានកុម្ម៉ង់" },
  [status.accepted]: { en: "Being prepared", km: "កំពុងរៀបចំ" },
  [status.driverFound]: { en: "Driver on the way to the store", km: "អ្នកដឹកកំពុងទៅហាង" },
  [status.atStore]: { en: "Driver at the store", km: "អ្នកដឹកបានដល់ហាង" },
  [status.pickedUp]: { en: "On the way to you", km: "កំពុងដឹកមករកអ្នក" },
  // Apps go by this one, in every language.
  [status.delivered]: "Delivered",
  [status.refunded]: { en: "Refunded", km: "បានសងប្រាក់វិញ" },
  [status.cancelled]: { en: "Cancelled", km: "បានបោះបង់" },
  [status.declined]: { en: "Declined by the store", km: "ហាងបានបដិសេធ" },
  [status.paymentDeclined]: { en: "Payment declined", km: "ការបង់ប្រាក់ត្រូវបានបដិសេធ" },
  [status.unpaid]: { en: "Waiting for payment", km: "រង់ចាំការបង់ប្រាក់" },
  [status.pending]: { en: "Waiting for the store", km: "រង់ចាំហាង" },
  [status.ready]: { en: "Ready for pickup", km: "អាចមកយកបាន" },
};

/**
 * Looked up by the order's payment method. A method that isn't listed goes out under its own name.
 */
const payments: Record<string, Bilingual> = {
  Cash: { en: "Cash", km: "សាច់ប្រាក់" },
  Card: { en: "Card", km: "បង់ប្រាក់អនឡាញ" },
  Wallet: { en: "Wallet", km: "កាបូបលុយ" },
};

/** "31/Dec/2026 06:30 PM" */
export function toDateText(at: number) {
  const date = new Date(at);
  // No time zone is given, so dates and times come out in the server's own zone.
  const part = (options: Intl.DateTimeFormatOptions) => date.toLocaleString("en-GB", options);
  const time = date.toLocaleString("en-US", { hour: "2-digit", minute: "2-digit", hour12: true });
  const day = [
    part({ day: "2-digit" }),
    date.toLocaleString("en-US", { month: "short" }),
    part({ year: "numeric" }),
  ];
  // Newer Intl data puts a narrow no-break space before AM and PM. It is swapped for a plain one,
  // so the text has the same form on any runtime.
  return `${day.join("/")} ${time.replace("\u202f", " ")}`;
}

/**
 * Without a schedule this hands back the empty value itself, which lets readyAt fall through to
 * the first log entry plus the preparation time, 20 minutes if there is no store.
 */
const scheduleOf = ({ scheduled_at }: Order) =>
  scheduled_at && toDateText(new Date(scheduled_at).getTime());

/** When an order can be collected. */
const readyAt = (order: Order) =>
  scheduleOf(order) ||
  toDateText(order.log[0]!.at + (order.parts[0]?.store.prepare_time ?? 20) * minute);

const nameOf = (c: Context, { company_name: en, name_km: km }: Seller) => say(c, { en, km });

/**
 * Derived from the store's id, with the last group between 100 and 999: id 5 gives 023 218 105,
 * and so does id 905.
 */
const phoneOf = ({ store_id }: Seller) => `023 218 ${String(100 + (store_id % 900))}`;

/**
 * Stays empty until a driver is set. The phone gets its leading 0 and is then grouped: 12345678
 * becomes 012 345 678.
 */
const driverOf = ({ pictures }: Backend, { driver }: Order) =>
  driver && {
    id: driver.person.id,
    name: fullName(driver.person),
    phone: `0${driver.person.phone}`.replace(/(\d{3})(\d{3})(\d+)/, "$1 $2 $3"),
    image: pictures.icon(driver.person.face),
  };

const toCompany = (c: Context, store: Seller) => ({
  id: store.store_id,
  name: nameOf(c, store),
  phone: phoneOf(store),
  location: addressOf(c, store),
  image: store.image,
  latitude: String(store.latitude),
  longitude: String(store.longitude),
  is_wholesale: false,
});

function toLine(c: Context, { pictures, url }: Backend, line: Line) {
  const { item, qty, price, options: chosen } = line;
  // The item goes in with the price stored on the line, not the one on the menu today.
  const { options, attributes } = toOptions(c, { ...item, price, store_id: 0, category: 0 });
  // The line keeps option and add-on ids in one list, so both kinds are picked out of it here and
  // below. The result follows the menu's order, and an id that the item no longer offers drops out
  // without an error.
  const option = options.filter(({ option_id }) => chosen.includes(option_id));
  const addOns = attributes.flatMap(({ items }) => items).filter(({ id }) => chosen.includes(id));
  return {
    iMenuItemId: item.id,
    food_name: say(c, { en: item.name_en, km: item.name_kh }),
    food_image_url: pictures.photo(item.emoji),
    item_option_url:
      options.length || attributes.length ? `${url}/api/v1/store/item/option/${item.id}` : null,
    options: option.map(({ option_id: id, name }) => ({ id, name })),
    attributes: addOns.map(({ id, name }) => ({ id, name })),
    options_name: [...option, ...addOns].map(({ name }) => name).join(", "),
    iQty: qty,
    fPrice: money(price),
    fSubTotal: money(price * qty),
    tInstruction: line.instruction ?? "",
    is_free_item: !!line.isFree,
    item_not_vailable: line.item_not_vailable,
    etickets: line.tickets,
  };
}

/**
 * Price is for one piece with its choices: 2 at 1.5 and 1 at 3 add up to 6. Free items count as 0.
 */
const foodPrice = ({ lines }: Part) =>
  money(lines.reduce((sum, { price, qty, isFree }) => sum + (isFree ? 0 : price * qty), 0));

/**
 * Amounts other than 0 are formatted, while 0 and missing ones pass through as they are. What is
 * collected comes last and overrides its copy, so that it is formatted even at 0.
 */
const toBill = ({ bill }: Order) => ({
  ...Object.fromEntries(
    Object.entries(bill).map(([name, amount]) => [
      name,
      typeof amount === "number" && amount ? money(amount) : amount,
    ]),
  ),
  collect_from_customer: money(Number(bill.collect_from_customer)),
});

/** Whether the customer still may say how it was. */
const isRateable = (order: Order) => statusOf(order) === status.delivered && !order.isRated;

/** The whole order, as the app reads it. */
export function toDetail(c: Context, backend: Backend, order: Order) {
  const { parts, to, cloud } = order;
  // The first store stands for the order wherever one store is expected. An order without parts
  // gets no company.
  const [first] = parts;
  const now = statusOf(order);
  // The bill is spread first, so a later field of the same name would win. Pickup time is null for
  // deliveries, and the tracking channel is given only while a driver is set and the order isn't
  // over. In a cloud order, each store shows the last status of its own log. An empty log, as
  // takeOrder leaves it, falls back to the order's status, and a delivered order shows every store
  // as delivered.
  return {
    ...toBill(order),
    order_id: order.id,
    order_no: order.no,
    serive_id: order.service_id,
    status: say(c, statusNames[now]),
    status_code: now,
    cancel_reason: order.reason && say(c, order.reason),
    order_date: toDateText(order.log[0]!.at),
    timestamp: new Date(order.log[0]!.at).toISOString(),
    scheduled_at: scheduleOf(order),
    scheduled_date: scheduleOf(order),
    pickup_at: order.method === "delivery" ? null : readyAt(order),
    delivery_method: order.method,
    delivery_instruction: order.note,
    payment_method: say(c, payments[order.payment_method] ?? order.payment_method),
    customer_will_pay: order.willPay,
    utensil: !!order.utensil,
    eticket: order.isTicket ? 1 : 0,
    self_service: order.method !== "delivery",
    can_complete_order: now === status.ready,
    allow_rating: isRateable(order),
    call_center_not_available: !!order.hasNoCallCentre,
    tracking_channel: order.driver && !isOver(order) ? channelOf(order) : null,
    enable_socket: !!order.driver && !isOver(order),
    company: first && toCompany(c, first.store),
    customerAddress: to && {
      iUserAddressId: to.user_addr_id,
      iUserId: order.accountId,
      // A place that nobody has saved comes without its address.
      vServiceAddress:
        to.address ?? describe([to.latitude, to.longitude], languageOf(c)).formatted_address,
      vLatitude: String(to.latitude),
      vLongitude: String(to.longitude),
      vBuildingNo: to.building_no,
      vAddressType: to.address_type,
      eType: to.type,
      eUserType: "Rider",
      vLandmark: to.landmark,
    },
    driver: driverOf(backend, order),
    orderDetail: parts.flatMap(({ lines }) => lines.map((line) => toLine(c, backend, line))),
    ...(cloud && {
      cloud: { title: say(c, cloud.title), description: say(c, cloud.description) },
      cloud_details: parts.map((part) => ({
        company: toCompany(c, part.store),
        status: say(
          c,
          statusNames[now === status.delivered ? now : (part.log.at(-1)?.status ?? now)],
        ),
        orderDetail: part.lines.map((line) => toLine(c, backend, line)),
        food_price: foodPrice(part),
      })),
    }),
  };
}

/** Also what the wallet or a gift card has paid. */
export const costOf = ({ bill }: Order) =>
  [bill.collect_from_customer, bill.wallet_adjustment, bill.prize].reduce<number>(
    (sum, amount) => sum + (Number(amount) || 0),
    0,
  );

/** Its row in the history. */
export function toRow(c: Context, backend: Backend, order: Order) {
  const { parts, cloud, method } = order;
  const [first] = parts;
  const now = statusOf(order);
  const driver = driverOf(backend, order);
  // An unpaid order doesn't count as running, so it offers no tracking, no support and no driver's
  // phone yet.
  const isRunning = !isOver(order) && now !== status.unpaid;
  // A cloud order goes by the cloud's title and lists its stores' names in place of an address.
  // The total is costOf, not what is collected: 6 in cash and 4 from the wallet show as 10. The
  // driver's id stays once the order is over, but the phone goes. Reordering is for finished
  // orders of a single store without tickets.
  return {
    id: order.id,
    order_no: order.no,
    status: say(c, statusNames[now]),
    status_code: now,
    status_id: now,
    image: first?.store.image,
    company_name: cloud ? say(c, cloud.title) : first && nameOf(c, first.store),
    company_addr: cloud
      ? parts.map(({ store }) => nameOf(c, store)).join(", ")
      : first && addressOf(c, first.store),
    company_phone: first && phoneOf(first.store),
    delivery_method: method,
    order_date_time: toDateText(order.log[0]!.at),
    currency_symbol: "$",
    total: money(costOf(order)),
    scheduled_at: scheduleOf(order),
    tracking: isRunning && method === "delivery" && !order.isTicket,
    self_service: method !== "delivery",
    eticket: !!order.isTicket,
    contact_support: isRunning || now === status.delivered,
    call_center_not_available: !!order.hasNoCallCentre,
    driver_id: driver?.id,
    driver_phone: isRunning ? driver?.phone : undefined,
    allow_rating: isRateable(order),
    allow_reorder: isOver(order) && !cloud && !order.isTicket,
    rating_driver: order.driverRating,
    rating_company: first?.rating,
    is_cloud: !!cloud,
    cloud_children: cloud
      ? parts.map(({ store, rating }) => ({
          company_id: store.store_id,
          company_name: nameOf(c, store),
          company_image: store.image,
          company_rating: rating,
        }))
      : undefined,
  };
}

/**
 * Each moment goes out twice, as an ISO time in UTC and as text in the server's zone.
 */
const toLog = (log: Order["log"]) =>
  log.map((entry) => ({
    status_code: entry.status,
    timestamp: new Date(entry.at).toISOString(),
    date_time: toDateText(entry.at),
  }));

/** How far it has got. */
export function toTracking(c: Context, backend: Backend, order: Order) {
  const driver = driverOf(backend, order);
  // The driver's name stays after the order is over, while the phone is withheld. Stores of a
  // cloud order have logs of their own beside the order's.
  return {
    data: toLog(order.log),
    driver_name: driver?.name,
    phone: isOver(order) ? undefined : driver?.phone,
    cancelable: isCancelable(order),
    call_center_not_available: !!order.hasNoCallCentre,
    cloud_children: order.cloud
      ? order.parts.map((part) => ({
          company_name: nameOf(c, part.store),
          status_logs: toLog(part.log),
        }))
      : undefined,
  };
}
