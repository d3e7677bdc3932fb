/*
 * Keeps the list of deliveries and answers the calls that price, create and complete them. An
 * estimate changes no money. A dispatch with all its addresses is settled at once, while one with
 * an address still to come stays "Pending Location" until update/status settles it. Settling takes
 * the wallet's share and then either begins the delivery or leaves it unpaid until the card
 * payment is reported. Beginning means telling the listeners in whenReady, through which
 * expressLife takes over.
 */
import { randomUUID } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, number, read, text } from "../answers";
import { feature } from "../Backend";
import { money } from "../money";
import { cardsOf } from "../payments/paymentCards";
import payments, { gatewaysOf } from "../payments/payments";
import { balanceOf, payFromWallet } from "../wallet/wallet";
import { type Delivery, type Drop, isComplete, speak } from "./Delivery";
import { packageTypeOf } from "./offers";
import { createPastDeliveries } from "./pastDeliveries";
import { priceDelivery } from "./priceDelivery";

/** Apps write "" for a place that is still to come. */
const coordinate = z.preprocess((value) => (value === "" ? undefined : value), number.optional());
/**
 * Only a dispatch uses these optional coordinates. An estimate asks for real numbers, since a
 * price needs both ends of the way.
 */
const place = { latitude: coordinate, longitude: coordinate };
const cash = { is_cash_collection: z.boolean().optional(), collect_amount: number.optional() };
const ids = z.array(number).default([]);

/**
 * Spread into the bodies of both the estimate and the dispatch, so that the two read coupon,
 * wallet and return trip alike and fall back to the same defaults.
 */
const common = {
  coupon: z.string().nullish(),
  apply_wallet: z.boolean().default(false),
  return_trip: z.boolean().default(false),
  return_trip_remark: z.string().default(""),
};

const contact = { address: z.string().nullish(), phone: text, user_addr_id: number.nullish() };

const charge = {
  en: "Sent by express",
  km: "ផ្ញើអីវ៉ាន់រហ័ស",
};

/**
 * Parcels: what sending them costs, and what people send. `expressLife` moves them on, and
 * `expressHistory` shows them.
 */
export default feature({
  // Other features reach this same state through backend.state, so they must change the list and
  // its objects in place rather than replace them.
  seed: ({ clock }) => ({
    deliveries: createPastDeliveries(clock),
    /** Who is told of each one that a driver may take. */
    whenReady: [] as ((delivery: Delivery) => void)[],
  }),

  start(backend, { deliveries, whenReady }) {
    const { api, clock } = backend;

    const own = (c: Context) => backend.mine(c, deliveries);
    const chosen = (c: Context) => speak(c, byId(c, own(c), "request_id", "Delivery"));

    // The mark has to go before the listeners are told: expressLife plans no step for a delivery
    // that is still unpaid.
    const begin = (delivery: Delivery) => {
      delivery.isUnpaid = false;
      for (const tell of whenReady) tell(delivery);
    };
    // Payments name their order by a string, hence the conversion of the id. The check for
    // isUnpaid keeps a payment that is reported twice from beginning the delivery twice.
    backend.state(payments).whenPaid.set("for_express", ({ order_id }) => {
      const delivery = deliveries.find(({ request_id }) => String(request_id) === order_id);
      if (delivery?.isUnpaid) begin(delivery);
    });

    /** Takes what the wallet pays, and looks for a driver unless there is more to pay. */
    function settle(c: Context, delivery: Delivery) {
      const account = backend.account(c);
      // Priced against the balance of this moment, which may differ from the one that an earlier
      // estimate showed.
      const { fromWallet, forSender } = priceDelivery(delivery, balanceOf(backend, account));
      // With the wallet applied, the tip comes out of it too: 3 towards the price and a tip of 1
      // take 4. The sum is kept because cancelDelivery gives back exactly this amount.
      delivery.fromWallet = fromWallet + (delivery.apply_wallet ? delivery.tip : 0);
      payFromWallet(backend, account, delivery.fromWallet, charge);
      // Set before begin, because the listeners look for "Pending" to send a driver.
      delivery.status = "Pending";
      // Only a card with something left to pay has to wait. If the wallet covers the sender's
      // whole part, no payment would follow to start the delivery, so it begins right here.
      delivery.isUnpaid = delivery.payment === "Card" && forSender > 0;
      if (!delivery.isUnpaid) begin(delivery);
    }

    /** The way back ends where the parcels came from. */
    const withReturn = (
      drops: Drop[],
      { latitude, longitude, address }: Delivery["pickup"],
      isWanted: boolean,
      remark: string,
    ): Drop[] => {
      if (!isWanted) return drops;
      // If the pickup is still to come, its coordinates are copied as undefined. expressAddresses
      // fills them in here as well when the pickup becomes known.
      const back = { latitude, longitude, address, remark, key: randomUUID() };
      // Put last, because drivers take the drops in the order of the list.
      return [...drops, { ...back, additional: [], isPaidBySender: true, isReturn: true }];
    };

    // Asks only for what pricing needs, so that the fields of a request fit as well as a stored
    // delivery.
    function estimate(c: Context, delivery: Parameters<typeof priceDelivery>[0]) {
      const account = backend.account(c);
      const wallet = balanceOf(backend, account);
      const price = priceDelivery(delivery, wallet);
      // What the sender bears is shown with the wallet's share added back: 5 still to pay and 3
      // from the wallet give 8.
      return c.json({
        original_total: money(price.original),
        discount: price.discount ? money(price.discount) : 0,
        wallet: money(wallet),
        wallet_adjustment: price.fromWallet ? money(price.fromWallet) : 0,
        total: money(price.total),
        total_sender: { total: price.forSender + price.fromWallet },
        detail: price.legs.map(({ drop, total, charge: collection_charge, label }) => ({
          total: money(total),
          return_trip: !!drop.isReturn,
          collection_charge: collection_charge ? money(collection_charge) : 0,
          template_collection_charge: label ?? null,
        })),
        tip_predefined: {
          title_en: "Tip your driver",
          title_kh: "ផ្ដល់ធីបដល់អ្នកដឹក",
          items: [0.5, 1, 2, 3],
        },
        payment_option: { payment_methods: { cash: true, cof: true }, payment_note: null },
        payment: gatewaysOf(backend, c),
        payment_v2: gatewaysOf(backend, c),
        cards: cardsOf(backend, account),
        first_order_message: null,
      });
    }

    api.post("/customer/express/estimate/:vehicle", async (c) => {
      backend.account(c);
      const body = await read(c, {
        ...common,
        pickup: z.object({ latitude: number, longitude: number }),
        drops: z
          .array(
            z.object({
              latitude: number,
              longitude: number,
              additional: ids,
              paid_by_sender: z.boolean(),
              ...cash,
            }),
          )
          .min(1),
      });
      // An estimate is never stored, so no link will lead to its stops and they need no real keys.
      const pickup = { ...body.pickup, key: "" };
      const drops = body.drops.map(({ paid_by_sender, ...drop }) => ({
        ...drop,
        key: "",
        isPaidBySender: paid_by_sender,
      }));
      return estimate(c, {
        ...body,
        pickup,
        drops: withReturn(drops, pickup, body.return_trip, ""),
        vehicleId: Number(c.req.param("vehicle")),
      });
    });

    api.post("/customer/express/dispatch/:vehicle", async (c) => {
      const { id } = backend.account(c);
      const body = await read(c, {
        ...common,
        payment: z.enum(["Cash", "Card"]),
        note: z.string().optional(),
        tip_amount: number.default(0),
        pickup: z.object({
          ...place,
          ...contact,
          contact_name: text,
          schedule_date: z.string().optional(),
          pickup_location_later: z.boolean().default(false),
        }),
        drops: z
          .array(
            z.object({
              ...place,
              ...contact,
              ...cash,
              name: text,
              package_type_id: number,
              additional: ids,
              payment_by: z.enum(["Sender", "Receiver"]),
              note: z.string().nullish(),
              drop_location_later: z.boolean().default(false),
            }),
          )
          .min(1),
      });
      // The schema only makes sure that the type is a number. Whether such a type exists is asked
      // here, before anything is created or paid.
      const unknown = body.drops.find((drop) => !packageTypeOf(drop.package_type_id));
      if (unknown) fail(422, { en: "Select what you send.", km: "សូមជ្រើសរើសប្រភេទអីវ៉ាន់។" });

      // The date belongs to the delivery as a whole and is taken out of the pickup. What is left
      // over, such as coordinates, address and phone, stays with the stop.
      const { contact_name, pickup_location_later, schedule_date, ...from } = body.pickup;
      const pickup = {
        ...from,
        key: randomUUID(),
        name: contact_name,
        isLater: pickup_location_later,
      };
      const drops = body.drops.map(({ payment_by, drop_location_later, ...drop }) => ({
        ...drop,
        key: randomUUID(),
        isPaidBySender: payment_by === "Sender",
        isLater: drop_location_later,
      }));
      // The new id is one above the highest, so 13 is followed by 14. This needs at least one
      // delivery in the list: the maximum of nothing is minus infinity. The status is the earliest
      // one, and settle moves it on.
      const delivery: Delivery = {
        request_id: Math.max(...deliveries.map((one) => one.request_id)) + 1,
        accountId: id,
        status: "Pending Location",
        vehicleId: Number(c.req.param("vehicle")),
        pickup,
        drops: withReturn(drops, pickup, body.return_trip, body.return_trip_remark),
        payment: body.payment,
        apply_wallet: body.apply_wallet,
        coupon: body.coupon,
        tip: body.tip_amount,
        note: body.note,
        schedule_date,
        requestedAt: clock.now,
      };
      speak(c, delivery);
      const isLater = pickup.isLater || drops.some((drop) => drop.isLater);
      // Coordinates may be absent only if somebody promised to give them later.
      if (!isLater && !isComplete(delivery))
        fail(422, { en: "An address is missing.", km: "ខ្វះអាសយដ្ឋាន។" });
      // Comes before the delivery joins the list, so that one whose settling fails is not kept.
      // With an address to come nothing is taken from the wallet yet.
      if (!isLater) settle(c, delivery);
      deliveries.push(delivery);
      const { request_id } = delivery;
      return c.json({ request_id, data: { has_destination_later: isLater } });
    });

    /** One whose addresses came later, or whose payment is tried again. */
    const waiting = (c: Context) => {
      const delivery = chosen(c);
      // An unpaid delivery is already "Pending" and passes all the same, so that its card payment
      // can be tried again.
      if (delivery.status !== "Pending Location" && !delivery.isUnpaid)
        fail(422, { en: "This delivery is already on its way.", km: "ការដឹកនេះកំពុងដំណើរការហើយ។" });
      if (!isComplete(delivery))
        fail(422, { en: "Some addresses are still missing.", km: "នៅខ្វះអាសយដ្ឋានខ្លះ។" });
      return delivery;
    };

    api.post("/customer/express/destination/later/re-estimate/:id", async (c) => {
      const { coupon } = await read(c, { coupon: z.string().nullish() });
      // The coupon goes into a copy, so trying one out leaves the stored delivery as it is.
      // Sending none prices it without any, even if one was stored.
      return estimate(c, { ...waiting(c), coupon });
    });

    api.post("/customer/express/update/status/:id", async (c) => {
      const delivery = waiting(c);
      const body = await read(c, {
        payment: z.enum(["Cash", "Card"]),
        coupon: z.string().nullish(),
        tip_amount: number.default(0),
        schedule_date: z.string().optional(),
      });
      // The request calls it tip_amount, but settle and pricing read the delivery's tip, so it is
      // set under that name. All of this has to be in place before settle works out the price.
      Object.assign(delivery, { ...body, tip: body.tip_amount });
      settle(c, delivery);
      return c.json({ request_id: delivery.request_id });
    });
  },
});
