/*
 * Holds the cache keys of the reward data and the hooks that read it through `RewardApi`. Single
 * answers go through `queryOptions` and `useQuery`, lists that grow by pages through
 * `usePagedQuery`. The hooks share `withoutFocus`, so a screen that needs fresh data on return has
 * to refetch by itself. The keys tie a reader to a later invalidation, so both sides should take
 * them from `rewardKeys` where it has one.
 */
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { RewardApi } from "@/core/api/RewardApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

/**
 * TanStack Query matches keys by prefix when it invalidates. `items()` is
 * `["infiniteRedeemItemList"]`, which also matches `["infiniteRedeemItemList", "7"]`, so leaving
 * out the badge reaches the lists of all badges.
 */
export const rewardKeys = {
  points: ["get-current-reward-point"],
  instructions: ["get-my-reward-list"],
  luckyDraw: ["luckydraw-info"],
  badges: (isFeatured: boolean) => ["get-badge-list-redeem", isFeatured],
  templates: (type?: string) => ["redeem-template-list", type],
  /** The items of one badge, or without one all of them. */
  items: (badgeId?: Id) => ["infiniteRedeemItemList", ...(badgeId ? [String(badgeId)] : [])],
  // Ids are turned into strings so that 12 and "12" share one cache entry.
  redemption: (id: Id) => ["redeem_item_detail", String(id)],
  redemptionWithTrip: (id: Id) => ["my-reward-detail", String(id)],
};

/** Screens refetch by `useScreenRefocus` when the person comes back. */
export const withoutFocus = { refetchOnWindowFocus: false };

const pointsQuery = queryOptions({
  ...withoutFocus,
  queryKey: rewardKeys.points,
  queryFn: ({ signal }) => RewardApi.getRewardPoint(signal),
});

export const useGetRewardPoint = () => useQuery(pointsQuery);

const instructionsQuery = queryOptions({
  ...withoutFocus,
  queryKey: rewardKeys.instructions,
  queryFn: ({ signal }) => RewardApi.getMyRewardList(signal),
  staleTime: 2 * minute,
  gcTime: 2 * minute,
});

/**
 * `select` works on what this hook returns, while the cache keeps the unfiltered list.
 */
export const useGetMyRewardList = () =>
  useQuery({
    ...instructionsQuery,
    // A purchase earns by its price, which other entries explain.
    select: (list) => list.filter(({ key }) => key !== "purchase"),
  });

const luckyDrawQuery = queryOptions({
  ...withoutFocus,
  queryKey: rewardKeys.luckyDraw,
  queryFn: ({ signal }) => RewardApi.getLuckyDrawInfo(signal),
});

export const useLuckyDrawInfo = () => useQuery(luckyDrawQuery);

/**
 * The flag is part of the key, which keeps the featured badges and the full request in separate
 * entries.
 */
const badgesQuery = (isFeatured: boolean) =>
  queryOptions({
    ...withoutFocus,
    queryKey: rewardKeys.badges(isFeatured),
    queryFn: ({ signal }) => RewardApi.getBadgeListRedeem({ isFeatured }, signal),
  });

/**
 * `disabled` only stops the automatic fetch; calling `refetch()` on the result still sends the
 * request.
 */
export const useGetBadgeListRedeem = ({ isFeatured = false, disabled = false } = {}) =>
  useQuery({ ...badgesQuery(isFeatured), enabled: !disabled });

type Template = "lucky_draw" | "donation";

const templatesQuery = (type: Template) =>
  queryOptions({
    ...withoutFocus,
    queryKey: rewardKeys.templates(type),
    queryFn: ({ signal }) => RewardApi.getTemplateRedeem({ type }, signal),
  });

/**
 * While the templates of another type load, those of the former type stay in `data`, so a caller
 * that switches types must not assume that they match yet.
 */
export const useGetTemplateRedeem = (type: Template) =>
  useQuery({ ...templatesQuery(type), placeholderData: keepPreviousData });

export const useInfiniteQueryListReward = ({ badgeId }: { badgeId?: Id }) =>
  usePagedQuery({
    ...withoutFocus,
    queryKey: rewardKeys.items(badgeId),
    fetchPage: ({ number }, signal) =>
      RewardApi.getCustomerPointReward({ page: number, perPage: 10, badgeId }, signal),
    idOf: ({ id }) => id,
    gcTime: 2 * minute,
  });

/**
 * The `id!` below relies on `enabled`, which holds the automatic fetch back while the id is
 * undefined. An id of 0 counts as present.
 */
const redemptionQuery = (id?: Id) =>
  queryOptions({
    ...withoutFocus,
    queryKey: rewardKeys.redemption(id ?? ""),
    queryFn: ({ signal }) => RewardApi.redeemDetail(id!, signal),
    enabled: id !== undefined,
  });

/** One redemption. Without an id nothing is asked for. */
export const useRedeemDetail = (id?: Id) => useQuery(redemptionQuery(id));

const redemptionWithTripQuery = (id: Id) =>
  queryOptions({
    ...withoutFocus,
    queryKey: rewardKeys.redemptionWithTrip(id),
    queryFn: ({ signal }) => RewardApi.myRedemptionDetail(id, signal),
  });

/** One redeemed item, and the courier's trip that brings it. */
export const useMyRewardDetail = (id: Id) => useQuery(redemptionWithTripQuery(id));

/** What points were spent on. */
export const useGetHistoryRedeem = () =>
  usePagedQuery({
    ...withoutFocus,
    queryKey: ["queryRedeemHistory"],
    fetchPage: ({ number }, signal) =>
      RewardApi.getHistoryRedeem({ page: number, per_page: 10 }, signal),
    idOf: ({ id }) => id,
  });

/** Points earned and spent. */
export const useGetHistoryPoint = (per_page = 10) =>
  usePagedQuery({
    ...withoutFocus,
    queryKey: ["get_history_point", per_page],
    // This list alone counts its pages from 0.
    fetchPage: ({ number }, signal) =>
      RewardApi.getHistoryPoint({ page: number - 1, per_page }, signal),
    idOf: ({ id }) => id,
  });
