/*
 * Fits reward items to the shared point payment by supplying the question, the request and what
 * follows it. Once paid, the screen gives way to the redeemed item's detail or, if the answer has
 * no id, to the point history.
 */
import { useQueryClient } from "@tanstack/react-query";

import { confirm } from "@/components/overlays/feedback";
import { RewardApi } from "@/core/api/RewardApi";
import type { RewardItemRecord } from "@/core/api/rewards";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";

import { rewardKeys } from "../parts/queries";
import { usePointPayment } from "../redeem/usePointPayment";

/** Asks, redeems an item, and shows it in the place of the screen. */
export function useItemRedemption() {
  const translate = useTranslate();
  const client = useQueryClient();
  const screen = useOwnScreen();
  // The rest goes on to the caller as the status, with isPaying under the name isBusy.
  const { spend, isPaying, ...status } = usePointPayment();
  const showRecords = () => screen.replace("PointHistoryScreen", { activeTabIndex: 1 });

  const redeem = ({
    id,
    name,
    redeem_point,
  }: Pick<RewardItemRecord, "id" | "name" | "redeem_point">) =>
    spend({
      kind: "item",
      draft: id,
      name,
      point: redeem_point,
      agree: () =>
        confirm({
          title: "redeem_item",
          text: translate("do_you_want_to_redeem_item", { n: name }),
          action: "confirm",
        }),
      redeem: (key) => RewardApi.redeemReward({ rewardId: id }, key),
      // Marks the cached item queries as stale, so that those in use load again.
      onSettled: () => void client.invalidateQueries({ queryKey: rewardKeys.items() }),
      onPaid({ id: redeemId }) {
        if (redeemId) screen.replace("ItemsDetailScreen", { redeemId });
        else showRecords();
      },
      showRecords,
    });

  return { redeem, status: { isBusy: isPaying, ...status } };
}
