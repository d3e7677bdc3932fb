/*
 * Flattens a redemption of whatever kind into one reply: shared fields at the top level and the
 * kind's own details under `redeem`. The giver is settled first, from the store's outlet for a
 * reward and from `giverOf` for the rest, and its fields are spread into the record. `describe`
 * then switches on `kind` and nests its details under a key named after that kind, so a new kind
 * needs a case there and a decision here about giver and counter instructions. Dates and expiry
 * are worked out from the redemption's `at` and the backend's clock on each call; nothing is
 * stored or changed.
 */
import type { Context } from "hono";

import { type Bilingual, say } from "../answers";
import type { Backend } from "../Backend";
import { day } from "../Clock";
import type { Offer } from "./offers";
import type { Redemption } from "./Redemption";
import { outletOf } from "./rewardOffers";

/**
 * Only the lucky-draw winner's record reads this; it is fixed here because that case takes no
 * offer from the redemption.
 */
const prize = { en: "Ten dinners at Golden Rice", km: "អាហារដប់ពេលនៅបាយមាស" };
/**
 * The keys must match the status words that `describe` works out for a reward. The lookup there
 * asserts that an entry exists, so a new status without one would pass the compiler and hand `say`
 * undefined.
 */
const statuses: Record<string, Bilingual> = {
  Pending: { en: "Ready to collect", km: "រួចរាល់សម្រាប់ទទួល" },
  Claimed: { en: "Collected", km: "បានទទួល" },
  Expired: { en: "Expired", km: "ផុតកំណត់" },
};

/**
 * An offer of 7 days taken at moment `at` ends at `at + 7 * day`. The result is compared with
 * `clock.now`, so all three must count in the same unit.
 */
const expiryOf = ({ at }: Redemption, { days }: Offer) => at + days * day;

/** A redemption as the app reads it. */
export function toRedemptionRecord(backend: Backend, c: Context, redemption: Redemption) {
  const { id, point, at } = redemption;
  // Doubles as the test for a store's involvement: it picks the giver below and decides whether
  // the two phone fields have a value. For kinds other than a reward it is undefined, and JSON
  // then drops those fields.
  const storeId = redemption.kind === "reward" ? redemption.storeId : undefined;
  // `logo` is taken out because the app gets it as `company_logo`; what remains is spread into the
  // record. That spread comes after `id`, `point` and `created_date`, so a giver field with one of
  // those names would replace it.
  const { logo: company_logo, ...outlet } = storeId
    ? outletOf(backend, storeId)
    : giverOf(backend, c, redemption);
  // When this is false, the spread below adds nothing, so the instruction fields are absent rather
  // than empty.
  const isForCounter = redemption.kind === "reward" || redemption.kind === "lucky-draw-winner";
  return {
    id,
    point,
    created_date: backend.clock.textOf(at).slice(0, 10),
    ...outlet,
    company_logo,
    contact_phone: storeId && "023 900 330",
    phone: storeId && "023 900 330",
    ...(isForCounter && {
      instruction_title: say(c, { en: "How to collect it", km: "របៀបទទួលយក" }),
      instruction_desc: say(c, {
        en: "Show your code at the counter, or let a rider fetch it.",
        km: "បង្ហាញលេខកូដនៅបញ្ជរ ឬឲ្យអ្នកដឹកទៅយក។",
      }),
      instruction_link: `${backend.url}/page/loyalty/item`,
    }),
    redeem: describe(backend, c, redemption),
  };
}

/** What apps name where no store hands anything out. They know a plan by nothing else. */
const giverOf = ({ pictures }: Backend, c: Context, redemption: Redemption) =>
  redemption.kind === "plan"
    ? {
        logo: pictures.photo(redemption.offer.emojis),
        company_name: say(c, redemption.offer.name),
      }
    : { logo: pictures.app("logo.png"), company_name: "Zorvik" };

/**
 * Returns an object with a single key that equals the redemption's kind, or no key at all for a
 * plan, whose name and picture `giverOf` has already put at the top level.
 */
function describe(backend: Backend, c: Context, redemption: Redemption) {
  const { clock, pictures } = backend;
  // Keeps the first ten characters, which relies on `textOf` beginning with a date of that length,
  // as `created_date` does above.
  const date = (at: number) => clock.textOf(at).slice(0, 10);
  const { code, isClaimed } = redemption;
  switch (redemption.kind) {
    case "reward": {
      const { offer, isCoupon } = redemption;
      // The comparison is strict, so a reward still counts as valid at the exact moment of its
      // expiry.
      const isExpired = expiryOf(redemption, offer) < clock.now;
      // Claimed is tested first: a reward that was collected in time stays "Claimed" after its
      // date has passed instead of turning into "Expired".
      const status = isClaimed ? "Claimed" : isExpired ? "Expired" : "Pending";
      return {
        reward: {
          name: say(c, offer.name),
          description: say(c, offer.description),
          image: pictures.photo(offer.emojis),
          redeem_type: isCoupon ? "coupon" : "item",
          redeem_point: offer.point,
          redeem_qty: 1,
          status,
          status_label: say(c, statuses[status]!),
          code,
          expired_date: date(expiryOf(redemption, offer)),
        },
      };
    }
    case "coupon": {
      // Unlike a reward, a coupon has no single status. Expiry is reported by itself, so a used
      // coupon past its date has `is_expired` true, and either condition alone brings both
      // counters from 1 down to 0.
      const { offer } = redemption;
      const isExpired = expiryOf(redemption, offer) < clock.now;
      return {
        coupon: {
          name: say(c, offer.name),
          description: say(c, offer.description),
          image: pictures.photo(offer.emojis),
          code,
          is_expired: isExpired,
          expired_date: date(expiryOf(redemption, offer)),
          usage_left: isExpired || isClaimed ? 0 : 1,
          remain: isExpired || isClaimed ? 0 : 1,
          instruction_image: pictures.banner("🧾👉📱"),
          instruction_link: `${backend.url}/page/loyalty/coupon`,
        },
      };
    }
    case "donation": {
      // The amount and the donee's details go out as stored; a donation has neither code nor
      // expiry here.
      const { donee, amount } = redemption;
      return { donation: { name: donee.name, image: donee.image, logo: donee.logo, amount } };
    }
    // The draw date isn't stored but derived as 30 days after the entry was redeemed, so two
    // entries made on different days show different dates.
    case "lucky-draw":
      return {
        "lucky-draw": {
          id: redemption.drawId,
          total_attempt: redemption.entries,
          draw_date: date(redemption.at + 30 * day),
        },
      };
    // Validity runs 90 days from `at` and is only shown; no expired state is worked out for a
    // winner.
    case "lucky-draw-winner":
      return {
        "lucky-draw-winner": {
          name: say(c, prize),
          description: say(c, {
            en: "One voucher for each dinner.",
            km: "វ៉ៅឆ័រមួយ សម្រាប់អាហារមួយពេល។",
          }),
          image: pictures.photo("🍚🏆"),
          valid: date(redemption.at + 90 * day),
        },
      };
    // The empty object keeps `redeem` present in the record for this kind too.
    case "plan":
      return {};
  }
}
