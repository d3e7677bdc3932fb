/*
 * Moves orders from status to status, either when a planned wait is over or when a customer or the
 * control page steps in. Each step is added to the order's log, and `nextStep` picks the following
 * one, with its wait, from the status that the order then has. Placing an order spends its coupon
 * and gift card before the first step is planned, and cancelling gives them back. Code that
 * changes the log outside a planned step must call `plans.plan` afterwards, so that the plan
 * follows the new status.
 */
import { z } from "zod";

import { rewardHost } from "../account/referrals";
import { type Bilingual, byId, fail, found, languageOf, read, say, text } from "../answers";
import { feature } from "../Backend";
import { writeTo } from "../chat/inbox";
import tracking from "../city/tracking";
import { second } from "../Clock";
import payments from "../payments/payments";
import { Plans, type Step } from "../Plans";
import { addPoints } from "../rewards/rewardPoints";
import { payIntoWallet } from "../wallet/wallet";
import { drivers } from "../world";
import { spendCoupon } from "./coupons";
import { messages } from "./messages";
import {
  channelOf,
  has,
  isCancelable,
  isOver,
  type Order,
  type Status,
  status,
  statusOf,
} from "./Order";
import orderBook from "./orders";
import { costOf, toTracking } from "./toOrderRecords";

/** Lets orders live: stores cook, drivers fetch and bring, people cancel and collect. */
export default feature({
  start(backend) {
    const { accounts, actions, api, clock } = backend;
    const { orders, whenPlaced, whenPaid } = backend.state(orderBook);
    const { roads } = backend.state(tracking);

    // Statuses without an entry in `messages`, such as placed, pass silently, and so do orders
    // without a known owner. A push goes out for the others, but only an order that is over is
    // also written to the inbox.
    function tell(order: Order) {
      const message = messages[statusOf(order)];
      // Only the event's name differs for collected orders. The words are those of a delivery.
      const isCollected = order.method !== "delivery" && statusOf(order) === status.delivered;
      const account = accounts.ownerOf(order);
      if (!message || !account) return;
      const { language = "en" } = order;
      const { title, body } = message;
      if (isOver(order)) {
        const about = (text: Bilingual) => ({
          en: `${text.en} (${order.no})`,
          km: `${text.km} (${order.no})`,
        });
        writeTo(backend, account, {
          title: about(title),
          body,
          order_id: order.id,
          order_no: order.no,
        });
      }
      // The push has room for one language, the one in which the order was last tracked, or else
      // English. The inbox gets both.
      const notification = { title: title[language], body: body[language] };
      backend.pushTo(account, {
        notification,
        data: {
          eSystem: "VedaduzIze",
          type: "order_status_update",
          event: isCollected ? "OrderDeliveredByStoreEvent" : message.event,
          order_id: String(order.id),
          order_no: order.no,
          iOrderId: String(order.id),
          vOrderNo: order.no,
          vTitle: notification.title,
          Message: notification.body,
        },
      });
    }

    /** Spends the coupon and what the gift card pays, or gives them back. */
    function spend(order: Order, isSpent = true) {
      const account = accounts.ownerOf(order);
      if (account) spendCoupon(backend, account, order.coupon_code, isSpent);
      // A bill without a gift card has no such amount. `Number` then gives NaN, which becomes 0
      // and leaves the card as it was.
      const amount = Number(order.bill.prize) || 0;
      // `used` counts upwards: paying 3 raises it by 3, and giving back lowers it by the same 3.
      if (order.giftCard) order.giftCard.used += isSpent ? amount : -amount;
    }

    /** What has been paid for an order that is cancelled, apart from what a bank has. */
    function giveBack(order: Order) {
      const account = accounts.ownerOf(order);
      const amount = Number(order.bill.wallet_adjustment) || 0;
      const text = { en: `Refund for ${order.no}`, km: `សងប្រាក់វិញសម្រាប់ ${order.no}` };
      if (!account) return;
      payIntoWallet(backend, account, amount, text, { kind: "order", order });
      // An order that was never paid has spent nothing else.
      if (has(order, status.placed)) spend(order, false);
    }

    // Ten points for each dollar, rounded down: a cost of 4.55 earns 45. An order from several
    // stores is booked under the name of the first.
    function thank(order: Order) {
      const account = accounts.ownerOf(order);
      const { company_name: en, name_km: km } = order.parts[0]!.store;
      if (!account) return;
      addPoints(backend, account, Math.floor(10 * costOf(order)), "order", { en, km });
      rewardHost(backend, account);
    }

    function reach(order: Order, next: Status) {
      // The log comes first because `tell` chooses its message by the current status.
      order.log.push({ status: next, at: clock.now });
      if (next === status.cancelled) giveBack(order);
      if (next === status.delivered) thank(order);
      // Each store keeps a log of its own, so the acceptance is copied into all of them.
      if (next === status.accepted)
        for (const { log } of order.parts) log.push({ status: next, at: clock.now });
      tell(order);
    }

    /** Takes what the store has packed, and goes on to the next store or to the customer. */
    function takeAlong(order: Order) {
      // One call fetches from one store. With three stores, the order stays at `atStore` after the
      // first two calls and becomes `pickedUp` with the third.
      const part = order.parts.find((one) => !has(one, status.pickedUp));
      part?.log.push({ status: status.pickedUp, at: clock.now });
      if (order.parts.every((one) => has(one, status.pickedUp))) reach(order, status.pickedUp);
    }

    /** Puts the driver on the map: near the first store, or at the last once all is fetched. */
    function showDriver(order: Order) {
      const channel = channelOf(order);
      // A driver who is on the map already keeps the position, so repeated calls do no harm.
      if (roads.whereIs(channel)) return;
      const isFetched = statusOf(order) === status.pickedUp;
      const { latitude, longitude } = order.parts.at(isFetched ? -1 : 0)!.store;
      // Some 550 metres north and as far west of the first store, which leaves a stretch to drive.
      const away = isFetched ? 0 : 0.005;
      roads.place(channel, { latitude: latitude + away, longitude: longitude - away });
    }

    /** What is wanted later is begun half an hour before. */
    const untilCooking = ({ scheduled_at }: Order) =>
      scheduled_at ? Date.parse(scheduled_at.replace(" ", "T")) - clock.now - 1800 * second : 0;

    function nextStep(order: Order): Step | undefined {
      const channel = channelOf(order);
      // The store that the driver is heading for or waiting at. It is undefined once everything is
      // fetched, so only the two driver steps before that may rely on it.
      const part = order.parts.find((one) => !has(one, status.pickedUp));
      const to = (next: Status, wait: number): Step => ({ wait, run: () => reach(order, next) });
      switch (statusOf(order)) {
        case status.placed:
        case status.pending:
          return to(status.accepted, 10 * second);
        case status.accepted:
          // At 12:00, an order wanted for 18:00 waits five and a half hours. Without a wish, or
          // with one that is close, the short wait counts.
          return order.method === "delivery"
            ? to(status.driverFound, Math.max(15 * second, untilCooking(order)))
            : to(status.ready, Math.max(40 * second, untilCooking(order)));
        case status.driverFound:
          // A driver who is set already stays. Otherwise the id decides, so order 1004 gets the
          // driver at index 2.
          order.driver ??= drivers[order.id % 3];
          showDriver(order);
          return to(status.atStore, roads.drive(channel, part!.store, 60));
        case status.atStore:
          // The status doesn't change between two stores, so the drive to the next one is part of
          // this wait.
          return {
            wait: roads.drive(channel, part!.store, 60) + 15 * second,
            run: () => takeAlong(order),
          };
        case status.pickedUp:
          showDriver(order);
          // Without a destination the drive ends at the first store.
          return to(status.delivered, roads.drive(channel, order.to ?? order.parts[0]!.store));
        case status.ready:
          // Only the customer, or the control page, ends this wait.
          return to(status.delivered, Infinity);
        // Nothing follows by itself. An unpaid order also ends up here and goes on only through
        // `whenPaid`.
        default:
          return undefined;
      }
    }

    const plans = new Plans<Order>(clock, {
      isOver,
      nextStep,
      // Takes the driver off the map.
      onEnd: (order) => roads.leave(channelOf(order)),
    });

    whenPlaced.push((order) => {
      // The ticket's delivery must be logged before planning, or it would be planned like food
      // that a store has yet to accept.
      spend(order);
      // Tickets are there as soon as they are paid.
      if (order.isTicket) order.log.push({ status: status.delivered, at: clock.now });
      plans.plan(order);
    });
    backend
      .state(payments)
      .whenPaid.set("for_order", ({ order_id }: { order_id: string }) => whenPaid(order_id));

    // Those that were there from the start wait until somebody looks.
    for (const order of orders) if (order.driver && !isOver(order)) showDriver(order);

    api.get("/customer/order/tracking/:id", (c) => {
      const order = byId(c, backend.mine(c, orders), "id", "Order");
      // Reading has two effects: it sets the language of later pushes, and it starts an order that
      // has no plan yet.
      order.language = languageOf(c);
      if (!plans.has(order)) plans.plan(order);
      return c.json(toTracking(c, backend, order));
    });

    api.post("/customer/order/cancel", async (c) => {
      const own = backend.mine(c, orders);
      const { order_id, cancel_reason } = await read(c, {
        order_id: z.coerce.string(),
        cancel_reason: text,
      });
      const order = found(
        own.find(({ id }) => String(id) === order_id),
        "Order",
      );
      // Checked before anything changes, so a refused request leaves the order and the money
      // alone.
      if (!isCancelable(order))
        fail(422, {
          en: "This order can't be cancelled any more.",
          km: "ការកុម្ម៉ង់នេះមិនអាចបោះបង់បានទៀតទេ។",
        });
      order.reason = { en: cancel_reason, km: cancel_reason };
      order.log.push({ status: status.cancelled, at: clock.now });
      giveBack(order);
      // The step that was waiting must not run any more. For a cancelled order `nextStep` finds
      // none.
      plans.plan(order);
      const message = { en: "Your order is cancelled.", km: "ការកុម្ម៉ង់របស់អ្នកត្រូវបានបោះបង់។" };
      return c.json({ message: say(c, message) });
    });

    api.post("/customer/order/complete/pickup/:id", (c) => {
      const order = byId(c, backend.mine(c, orders), "id", "Order");
      // Guards the points too: after the first call the status is no longer `ready`, so a second
      // one is refused.
      if (statusOf(order) !== status.ready)
        fail(422, { en: "This order isn't ready yet.", km: "ការកុម្ម៉ង់នេះមិនទាន់រួចរាល់ទេ។" });
      order.log.push({ status: status.delivered, at: clock.now });
      thank(order);
      plans.plan(order);
      return c.json({ data: {} });
    });

    // Prefers the latest order that is already moving. Otherwise it takes the first unfinished one
    // in the list.
    const newest = () =>
      found(
        orders.findLast((order) => !isOver(order) && plans.has(order)) ??
          orders.find((order) => !isOver(order)),
        "Running order",
      );

    actions.set("The newest order moves on", () => {
      const order = newest();
      if (!plans.has(order)) plans.plan(order);
      plans.hurry(order);
    });

    actions.set("The store cancels the newest order", () => {
      const order = newest();
      order.reason = { en: "Sold out for today, sorry.", km: "អស់ហើយសម្រាប់ថ្ងៃនេះ សូមអភ័យទោស។" };
      // Goes through `reach`, so the customer gets the refund and also a message.
      reach(order, status.cancelled);
      plans.plan(order);
    });
  },
});
