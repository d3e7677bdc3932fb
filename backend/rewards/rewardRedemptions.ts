/*
 * Sells coupons, plans, gift cards, rewards, donations and lucky draw entries for points, and
 * keeps what each account has got. A sale first finds the offer or template and refuses what isn't
 * available, then spends the points, and only then lowers any stock and records the redemption.
 * That order matters, since nothing is undone if a later step fails. Stock, donations, gift cards
 * and memberships belong to other features and are changed from here. The reading routes work out
 * ticket and voucher codes from the stored redemptions on request.
 */
import type { Context } from "hono";

import type { Account } from "../Accounts";
import { type Bilingual, byId, fail, found, number, paged, read, say } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import donationService from "../gifts/donations";
import giftCards, { plainName } from "../gifts/giftCards";
import { subscribe } from "../gifts/memberships";
import miniApps from "../home/miniApps";
import payments from "../payments/payments";
import type { Got, Redemption } from "./Redemption";
import rewardOffers from "./rewardOffers";
import { pointsEnd, spendPoints, templateFor } from "./rewardPoints";
import { toRedemptionRecord } from "./toRedemptionRecord";

const draw = {
  title: { en: "Win a motorbike", km: "ឈ្នះម៉ូតូមួយគ្រឿង" },
  description: {
    en: "**Every entry counts.** One motorbike, ten phones and a hundred dinners wait for their winners.",
    km: "**រាល់ឱកាសមានតម្លៃ។** ម៉ូតូមួយ ទូរស័ព្ទដប់ និងអាហារពេលល្ងាចមួយរយ កំពុងរង់ចាំអ្នកឈ្នះ។",
  },
};
const soldOut = { en: "Nothing of it is left there.", km: "នៅទីនោះអស់ហើយ។" };

/** What people have got for their points. */
const rewardRedemptions = feature({
  seed: (backend) => ({
    /** Whether points buy entries now. */
    isDrawOpen: true,
    /** The newest first. */
    redemptions: new ByAccount<Redemption[]>(({ id }) => {
      if (id !== 1) return [];
      const { coupons, items } = backend.state(rewardOffers);
      // Dates a redemption back from now. Its id and code are added below, once its place in the
      // list is known.
      const past = (daysAgo: number, point: number, got: Got, isClaimed = false) => ({
        ...got,
        point,
        isClaimed,
        at: backend.clock.now - daysAgo * day,
      });
      const donee = backend.state(donationService).donees[0]!;
      return [
        past(3, 0, { kind: "lucky-draw-winner", vouchers: 12 }),
        past(6, 120, { kind: "reward", offer: coupons[2]!, storeId: 6, isCoupon: true }, true),
        past(20, 500, { kind: "lucky-draw", drawId: 9001, entries: 45 }),
        past(33, 150, { kind: "donation", donee, amount: 1 }),
        past(45, 150, { kind: "coupon", offer: coupons[0]! }),
        past(60, 350, { kind: "reward", offer: items[2]!, storeId: 13 }),
      ].map((one, index, all) => {
        // Counts down, so the newest of the six gets 6 and the oldest 1, in line with the
        // newest-first order.
        const no = all.length - index;
        return { ...one, id: no, code: codeOf(no) };
      });
    }),
  }),

  start(backend, state) {
    const { accounts, actions, api, clock, pictures } = backend;
    // The state from which rewardOffers answers, so the counts lowered below show up in its lists.
    const offers = backend.state(rewardOffers);
    const { donees, donations } = backend.state(donationService);
    const { cards } = backend.state(giftCards);

    // Records a redemption and returns its id and code. It neither checks nor takes points, so
    // callers must have spent them already.
    function keep(account: Account, point: number, got: Got) {
      const own = state.redemptions.of(account);
      // The thousands tell the accounts apart: account 1 with its six seeded redemptions gets 1007
      // next, account 2 with none gets 2001.
      const id = account.id * 1000 + own.length + 1;
      // A coupon with a code of its own keeps it, such as FREERIDE, since that is what checkouts
      // take. Anything else gets a code derived from the id.
      const code = (got.kind === "coupon" && got.offer.code) || codeOf(id);
      own.unshift({ ...got, id, point, code, at: clock.now });
      return { id, code };
    }

    /** Answers last, when the points are spent. */
    const thank = (c: Context, message: Bilingual, more = {}) =>
      c.json({ message: say(c, message), ...more });

    /** The courier that was booked for a redemption's code. */
    function tripFor({ code }: Redemption) {
      const isPaid = (id: number) =>
        backend
          .state(payments)
          .payments.some((payment) => payment.isPaid && payment.order_id === String(id));
      // The last paid booking in the list wins, so a new courier replaces one who cancelled, and
      // unpaid bookings are passed over. Without a match, express is missing from the answer.
      const trip = backend
        .state(miniApps)
        .deliveries.findLast((delivery) => delivery.reference === code && isPaid(delivery.id));
      return (
        trip && {
          request_id: trip.id,
          ride_no: `C-${trip.id}`,
          trip_id: trip.id,
          trip_status: trip.isCancelled ? "Cancelled" : "Active",
          cancel_reason: trip.isCancelled ? "The rider had a flat tyre." : null,
          vehicle_types: { icon_orange: pictures.icon("🛵") },
        }
      );
    }

    api.get("/customer/point/redeem/history", (c) =>
      paged(c, backend.own(c, state.redemptions), 10, {}, (one) =>
        toRedemptionRecord(backend, c, one),
      ),
    );

    api.get("/customer/point/redeem/luckydraw/info", (c) => {
      backend.account(c);
      return c.json({
        data: {
          cover: pictures.photo("🏍️🎉🎟️"),
          title: say(c, draw.title),
          description: say(c, draw.description),
          redeem_deadline: pointsEnd(backend),
          lucky_draw_date: clock.text(30 * day).slice(0, 10),
          enabled: state.isDrawOpen,
        },
      });
    });

    api.get("/customer/point/redeem/luckydraw/redeem/code/:id", (c) => {
      // The id in this path is the drawId, not the id of the redemption.
      const ticket = found(
        backend
          .own(c, state.redemptions)
          .find((one) => one.kind === "lucky-draw" && String(one.drawId) === c.req.param("id")),
        "Ticket",
      );
      // The search above doesn't narrow the type, so the kind is tested again to reach the
      // entries.
      const count = ticket.kind === "lucky-draw" ? ticket.entries : 0;
      const codes = Array.from({ length: count }, (_, index) => ({
        code: `${ticket.code}-${index + 1}`,
      }));
      return paged(c, codes, 10);
    });

    api.get("/customer/point/redeem/luckydraw/winner/code/:id", (c) => {
      // Looked up by the redemption's own id. The seeded prize holds 12 vouchers, so its codes end
      // in -1 to -12; another kind of redemption gives an empty list.
      const won = byId(c, backend.own(c, state.redemptions), "id", "Prize");
      const count = won.kind === "lucky-draw-winner" ? won.vouchers : 0;
      const codes = Array.from({ length: count }, (_, index) => ({
        code: `${won.code}-${index + 1}`,
        denomination: "$3",
        discount: say(c, { en: "off", km: "បញ្ចុះ" }),
      }));
      return paged(c, codes, 10);
    });

    api.get("/customer/point/redeem/:id", (c) => {
      const redemption = byId(c, backend.own(c, state.redemptions), "id", "Redemption");
      return c.json({
        data: toRedemptionRecord(backend, c, redemption),
        express: tripFor(redemption),
      });
    });

    api.post("/customer/point/redeem/badge/:badge/:kind/:id", (c) => {
      const account = backend.account(c);
      const kind = c.req.param("kind");
      // 41 is the open level among the badges of rewardOffers, and the only one that sells.
      if (c.req.param("badge") !== "41")
        fail(422, { en: "This level is still locked.", km: "កម្រិតនេះនៅជាប់សោ។" });
      // The words that the path may use for a kind. An unknown one leads to an empty list, in
      // which no offer is found.
      const lists = { coupon: offers.coupons, plan: offers.plans, "gift-card": offers.giftCards };
      const offer = byId(c, lists[kind as keyof typeof lists] ?? [], "id", "Offer");
      if (offer.stock < 1) fail(422, soldOut);
      spendPoints(backend, account, offer.point, kind === "coupon" ? "coupon" : "plan", offer.name);
      offer.stock--;
      const got = keep(account, offer.point, {
        kind: kind === "coupon" ? "coupon" : "plan",
        offer,
      });
      // A plan also starts a membership that lasts as long as the offer says, 30 days for offer
      // 701.
      if (offer.vantraId) subscribe(backend, account, offer.vantraId, offer.days);
      // A gift card is also put among the account's cards, with nothing used yet. Redemption 1007
      // makes card 1001007.
      if (offer.amount)
        cards.of(account).unshift({
          id: 1e6 + got.id,
          name: plainName,
          image: pictures.banner(offer.emojis),
          amount: offer.amount,
          used: 0,
        });
      const message = { en: "It's yours. Enjoy!", km: "វាជារបស់អ្នកហើយ។ សូមរីករាយ!" };
      return thank(c, message, kind === "coupon" ? got : {});
    });

    api.post("/customer/point/redeem/reward/:id", async (c) => {
      const account = backend.account(c);
      const { company_id } = await read(c, { company_id: number.optional() });
      // One route serves two lists: an id that no coupon has is looked for among the items.
      const isCoupon = offers.coupons.some(({ id }) => String(id) === c.req.param("id"));
      const offer = byId(c, isCoupon ? offers.coupons : offers.items, "id", "Reward");
      // With a company_id, that store is taken even when it is empty, and refused below; without
      // one, the first store with stock is. At the start, offer 503 is refused at store 7 and
      // comes from store 6 when none is named. An offer without outlets counts as sold out.
      const outlet =
        offer.outlets?.find(([store, stock]) => (company_id ? store === company_id : stock > 0)) ??
        fail(422, soldOut);
      if (outlet[1] < 1) fail(422, soldOut);
      spendPoints(backend, account, offer.point, isCoupon ? "coupon" : "item", offer.name);
      // Changes the pair inside the offer itself, so the store's count and the total fall
      // together: 12 to 11 and 17 to 16 for offer 503.
      outlet[1]--;
      offer.stock--;
      const { id } = keep(account, offer.point, {
        kind: "reward",
        offer,
        storeId: outlet[0],
        isCoupon,
      });
      return c.json({ id });
    });

    api.post("/customer/point/redeem/donation", async (c) => {
      const account = backend.account(c);
      const { point, donee_id } = await read(c, { point: number, donee_id: number });
      const donee = found(
        donees.find(({ id }) => id === donee_id),
        "Donee",
      );
      // The points fix the dollars, 300 for $2, and other amounts are refused before any points
      // are taken.
      const { amount } = templateFor("donation", point);
      spendPoints(backend, account, point, "donation", { en: donee.name, km: donee.name });
      keep(account, point, { kind: "donation", donee, amount });
      donations.of(account).unshift({ donee, amount, date: clock.text().slice(0, 10) });
      return thank(c, { en: `Thank you for $${amount}!`, km: `អរគុណសម្រាប់ $${amount}!` });
    });

    api.post("/customer/point/redeem/luckydraw", async (c) => {
      const account = backend.account(c);
      const { point } = await read(c, { point: number });
      if (!state.isDrawOpen) fail(422, { en: "The draw is closed.", km: "ការចាប់រង្វាន់បានបិទ។" });
      const { amount } = templateFor("lucky_draw", point);
      spendPoints(backend, account, point, "lucky_draw", draw.title);
      // Read before the redemption is added, so six earlier ones give 9106. The list only grows,
      // which keeps an account's new draw ids distinct.
      const drawId = 9100 + state.redemptions.of(account).length;
      keep(account, point, { kind: "lucky-draw", drawId, entries: amount });
      return thank(c, { en: "Good luck!", km: "សូមសំណាងល្អ!" });
    });

    const first = accounts.all[0]!;
    // A new reward counts as not collected, since keep sets no isClaimed. Among the seeds this
    // finds the rider's cap, because the iced coffee is already claimed.
    const newestItem = () =>
      state.redemptions.of(first).find((one) => one.kind === "reward" && !one.isClaimed);
    actions.set("The store hands out the first customer's last reward", () => {
      // Searched anew on each run, so repeated runs go on to older rewards until none is left, and
      // then do nothing.
      const item = newestItem();
      if (!item) return;
      item.isClaimed = true;
      backend.pushTo(first, {
        notification: { title: "Enjoy your reward", body: "The store has handed it out." },
        data: {},
      });
    });
    actions.set("The courier of the first customer's last reward cancels", () => {
      const trip = backend.state(miniApps).deliveries.findLast(({ reference }) => reference);
      if (trip) trip.isCancelled = true;
    });
    actions.set("Close the lucky draw, or open it", () => {
      state.isDrawOpen = !state.isDrawOpen;
    });
  },
});

export default rewardRedemptions;

/** Looks drawn by lot, and is the same each time. */
const codeOf = (id: number) => `ZR${((id * 7_919_317) % 2_176_782_336).toString(36).toUpperCase()}`;
