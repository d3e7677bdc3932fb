/*
 * Reads points, rewards, coupons, badges and draws, and spends points on them. Reads go mostly
 * through `getRecord` for one record or `getPage` for a list, which add the common root and unwrap
 * the answer. All spending goes through `redeem`, which accepts nearly any answer, because by then
 * the points are gone. Amounts on offer are the strict case: they are checked with superstruct
 * before anyone can choose one.
 */
import { array, type Infer, string, type as record, validate } from "superstruct";

import type { Id } from "../utils/sameId";
import { amount, id as anId, listBody, maybe, parse, recordOf } from "./answers";
import type { ApiEnvelope } from "./ApiEnvelope";
import { segment } from "./encode";
import { request } from "./request";
import type {
  CouponReward,
  DrawCode,
  LuckyDrawInfo,
  PointHistoryEntry,
  PointInstruction,
  PointSummary,
  RedeemHistoryEntry,
  RedemptionExpressTrip,
  RewardBadge,
  RewardItemRecord,
} from "./rewards";

/**
 * The helpers put this before their paths, so a path given to them starts with a slash or, for the
 * point summary, is empty.
 */
const root = "/api/v1/customer/point";

/** What so many points buy: entries of a draw, or dollars for a donation. */
const template = record({ amount: amount(), point: maybe(amount()) });

/** What the answer to a redemption tells. A code comes as number or as text, as ids do. */
const outcome = record({ message: maybe(string()), code: maybe(anId()), id: maybe(anId()) });
/**
 * Inferred from the struct, so the check and the type change together.
 */
export type RedeemOutcome = Infer<typeof outcome>;

/**
 * Goes into the path of `onRedeemBadgeTo` without encoding, so a new kind must be spelled as the
 * route spells it.
 */
export type PlanKind = "coupon" | "gift-card" | "plan";

interface Paging {
  page?: number;
  per_page?: number;
}

type Page<Entry> = ApiEnvelope<Entry[]>;

const getRecord = async <Answer extends object>(path: string, signal?: AbortSignal) =>
  recordOf<Answer>((await request.get<{ data: Answer }>(root + path, { signal })).data);

/**
 * Keeps the whole page, with whatever paging the envelope carries. Callers that want only the
 * entries take `data` from it.
 */
const getPage = async <Entry extends object>(path: string, query: object, signal?: AbortSignal) =>
  listBody(await request.get<Page<Entry>>(root + path, { query: { ...query }, signal }));

/** The points are spent, whatever the answer holds: a mere "OK" will do. */
async function redeem(path: string, body: object, idempotencyKey?: string): Promise<RedeemOutcome> {
  const options = { idempotencyKey, isUnread: true };
  const answer = await request.post(`${root}/redeem/${path}`, body, options);
  // `validate` returns an error and a value instead of throwing. If the answer doesn't fit, the
  // value is undefined and the caller gets an empty outcome. Throwing here would make a completed
  // redemption look failed and invite a second one.
  const [, told] = validate(answer, outcome, { coerce: true });
  return told ?? {};
}

/** The loyalty programme. */
export const RewardApi = {
  getRewardPoint: (signal?: AbortSignal) => getRecord<PointSummary>("", signal),

  getMyRewardList: async (signal?: AbortSignal) =>
    (await getPage<PointInstruction>("/instruction", {}, signal)).data,

  /** @param paging Counts pages from 0, unlike the others. */
  getHistoryPoint: ({ page = 0, per_page = 10 }: Paging = {}, signal?: AbortSignal) =>
    getPage<PointHistoryEntry>("/history", { per_page, page: page + 1 }, signal),

  // Sends the paging as given, without defaults and without shifting the page.
  getHistoryRedeem: (paging: Paging, signal?: AbortSignal) =>
    getPage<RedeemHistoryEntry>("/redeem/history", paging, signal),

  // The answer is a bare array, not wrapped in `data`. The same address without a type gives plain
  // amounts, which `getWalletAmounts` reads, so the two need different structs.
  getTemplateRedeem: async ({ type }: { type: "lucky_draw" | "donation" }, signal?: AbortSignal) =>
    parse(array(template), await request.get(`${root}/template`, { query: { type }, signal })),

  /** How many points the wallet takes at once. */
  getWalletAmounts: async (signal?: AbortSignal) =>
    parse(array(amount()), await request.get(`${root}/template`, { signal })),

  // False leaves the filter out, which asks for all badges rather than for those not featured.
  getBadgeListRedeem: async ({ isFeatured = false } = {}, signal?: AbortSignal) =>
    (await getPage<RewardBadge>("/badge", { feature: isFeatured ? 1 : undefined }, signal)).data,

  getCustomerPointReward: (
    { page, perPage, badgeId }: { page?: number; perPage?: number; badgeId?: Id },
    signal?: AbortSignal,
  ) =>
    getPage<RewardItemRecord>("/rewards", { page, per_page: perPage, badge_id: badgeId }, signal),

  getCouponRewardList: ({ page }: { page?: number } = {}, signal?: AbortSignal) =>
    getPage<CouponReward>("/reward/coupons", { per_page: 15, page }, signal),

  getCouponItemById: (id: Id, signal?: AbortSignal) =>
    getRecord<CouponReward>(`/reward/coupon/${segment(id)}`, signal),

  rewardDetail: (id: Id, signal?: AbortSignal) =>
    getRecord<RewardItemRecord>(`/reward/${segment(id)}`, signal),

  redeemDetail: (id: Id, signal?: AbortSignal) =>
    getRecord<RedeemHistoryEntry>(`/redeem/${segment(id)}`, signal),

  /** The same record, with the courier that was booked for it. */
  async myRedemptionDetail(id: Id, signal?: AbortSignal) {
    // `express` stands beside `data` in the body, and `getRecord` would drop it, so the request is
    // made directly. It may be null or missing and is passed on as it came.
    const body = await request.get<{
      data: RedeemHistoryEntry;
      express?: RedemptionExpressTrip | null;
    }>(`${root}/redeem/${segment(id)}`, { signal });
    return { data: recordOf<RedeemHistoryEntry>(body.data), express: body.express };
  },

  /** Nothing while there is no draw. */
  async getLuckyDrawInfo(signal?: AbortSignal) {
    const path = `${root}/redeem/luckydraw/info`;
    const { data } = await request.get<{ data?: LuckyDrawInfo | null }>(path, { signal });
    // `recordOf` is applied only when something came, so a missing draw gives null instead of
    // being read as a record.
    return data ? recordOf<LuckyDrawInfo>(data) : null;
  },

  /** @param id The draw record's. */
  getLuckDrawDetail: (id: Id, page = 1, signal?: AbortSignal) =>
    getPage<DrawCode>(`/redeem/luckydraw/redeem/code/${segment(id)}`, { page }, signal),

  /** @param id The history entry's. */
  getLuckyDrawWinnerDetail: (id: Id, page = 1, signal?: AbortSignal) =>
    getPage<DrawCode>(`/redeem/luckydraw/winner/code/${segment(id)}`, { page }, signal),

  // What is bought stands wholly in the path: badge 3 for coupon 9 posts an empty body to
  // `/redeem/badge/3/coupon/9` under the root.
  onRedeemBadgeTo: (
    { badgeId, redeemTo, planId }: { badgeId: Id; redeemTo: PlanKind; planId: Id },
    key?: string,
  ) => redeem(`badge/${segment(badgeId)}/${redeemTo}/${segment(planId)}`, {}, key),

  // The reward's id goes into the path and the rest into the body: `{ rewardId: 5, company_id: 7
  // }` posts `{ company_id: 7 }` to `/redeem/reward/5`.
  redeemReward: (
    { rewardId, ...body }: { rewardId: Id; badge_id?: Id; company_id?: Id },
    key?: string,
  ) => redeem(`reward/${segment(rewardId)}`, body, key),

  redeemDonation: (body: { point: number; donee_id: Id }, key?: string) =>
    redeem("donation", body, key),

  redeemPointToLuckyDraw: (body: { point: number }, key?: string) => redeem("luckydraw", body, key),

  onRedeemPointToWallet: (point: number, key?: string) => redeem("wallet", { point }, key),
};
