import type { Flag } from "../utils/flags";
import type { Id } from "../utils/sameId";

/** The server writes points and counts as numbers or as texts. */
type Count = number | string;

/** What so many points are worth in the wallet. */
export interface PointRate {
  point: Count;
  /** Begins with the currency's sign. */
  wallet: string;
}

export interface PointSummary {
  /** What can be spent. */
  current?: Count | null;
  /** What counts for the level, such as "1,250". */
  total?: string | null;
  next_level_point?: Count | null;
  is_max_point?: Flag;
  badge_level?: string | null;
  badge_image?: string | null;
  badge_bg_image?: string | null;
  expires_at?: string | null;
  rate?: PointRate | null;
}

/** A way to earn points. */
export interface PointInstruction {
  key: string;
  label: string;
  point: Count;
  description?: string | null;
}

export interface PointHistoryEntry {
  id: Id;
  /** Below 0 where points were spent. */
  point: Count;
  title?: string | null;
  /** In place of an empty title. */
  name?: string | null;
  subtitle?: string | null;
  type?: string | null;
  created_date?: string | null;
}

/** Where an offer is handed out. */
export interface RedeemCompany {
  company_id: Id;
  company_name?: string | null;
  address?: string | null;
  logo?: string | null;
  current_stock?: Count | null;
  display_stock?: Count | null;
  pickup_latitude?: Count | null;
  pickup_longitude?: Count | null;
}

interface Offer {
  id: Id;
  name?: string | null;
  description?: string | null;
  image?: string | null;
}

export interface PlanOffer extends Offer {
  point?: Count | null;
  /** How long it is good for; "0 Day" stands for no limit. */
  period?: string | null;
  available?: Flag;
  features?: { name?: string | null; apply_on?: string | null }[] | null;
}

export interface CouponReward extends PlanOffer {
  valid_until?: string | null;
  usage?: string | null;
  dispay_stock?: Count | null;
  current_stock?: Count | null;
  /** A "reward" is picked up at a company; others are codes. */
  redeem_type?: string | null;
  companies?: RedeemCompany[] | null;
}

export interface RewardItemRecord extends Offer {
  redeem_point?: Count | null;
  redeem_qty?: Count | null;
  display_stock?: Count | null;
  current_stock?: Count | null;
  expire_day?: Count | null;
  valid_until?: string | null;
  redeem_type?: string | null;
  companies?: RedeemCompany[] | null;
  code?: string | null;
  address?: string | null;
  phone?: string | null;
  pickup_latitude?: Count | null;
  pickup_longitude?: Count | null;
}

/** Offers that belong together. */
export interface RewardBadge {
  id: Id;
  slug?: string | null;
  name?: string | null;
  icon?: string | null;
  is_locked?: Flag;
  coupons?: CouponReward[] | null;
  reward_items?: RewardItemRecord[] | null;
  plans?: PlanOffer[] | null;
  gift_cards?: PlanOffer[] | null;
}

export interface LuckyDrawInfo {
  cover?: string | null;
  title?: string | null;
  description?: string | null;
  redeem_deadline?: string | null;
  lucky_draw_date?: string | null;
  /** A no while no entries are given. */
  enabled?: Flag;
}

export interface Instruction {
  instruction_image?: string | null;
  instruction_title?: string | null;
  instruction_desc?: string | null;
  instruction_link?: string | null;
}

/** What points were spent on: the first kind that is there. */
interface Redeemed {
  reward?: {
    name?: string | null;
    description?: string | null;
    image?: string | null;
    redeem_type?: string | null;
    redeem_point?: Count | null;
    redeem_qty?: Count | null;
    status?: string | null;
    status_label?: string | null;
    code?: string | null;
    expired_date?: string | null;
  } | null;
  coupon?:
    | (Pick<Instruction, "instruction_image" | "instruction_link"> & {
        name?: string | null;
        description?: string | null;
        image?: string | null;
        code?: string | null;
        is_expired?: Flag;
        expired_date?: string | null;
        usage_left?: Count | null;
        /** Uses left, which only the redemption's own record tells. */
        remain?: Count | null;
      })
    | null;
  donation?: {
    name?: string | null;
    image?: string | null;
    logo?: string | null;
    amount?: Count | null;
  } | null;
  "lucky-draw"?: { id: Id; total_attempt?: Count | null; draw_date?: string | null } | null;
  "lucky-draw-winner"?: {
    name?: string | null;
    description?: string | null;
    image?: string | null;
    valid?: string | null;
  } | null;
}

export interface RedeemHistoryEntry extends Instruction {
  id: Id;
  point?: Count | null;
  created_date?: string | null;
  company_name?: string | null;
  company_logo?: string | null;
  address?: string | null;
  pickup_latitude?: Count | null;
  pickup_longitude?: Count | null;
  contact_phone?: string | null;
  phone?: string | null;
  current_stock?: Count | null;
  redeem?: Redeemed | null;
}

/** The courier's trip that brings a redeemed item. */
export interface RedemptionExpressTrip {
  request_id?: Id | null;
  ride_no?: string | null;
  trip_id?: Id | null;
  trip_status?: string | null;
  cancel_reason?: string | null;
  vehicle_types?: { icon_orange?: string | null; icon_gray?: string | null } | null;
}

/** One of the codes that a lucky draw gave. */
export interface DrawCode {
  code: string;
  denomination?: string | null;
  discount?: string | null;
}
