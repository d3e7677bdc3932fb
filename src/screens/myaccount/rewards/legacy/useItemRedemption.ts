import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import { confirm } from "@/components/overlays/feedback";
import { RewardApi } from "@/core/api/RewardApi";
import type { RewardItemRecord } from "@/core/api/rewards";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { usePayment } from "@/screens/payment/shared/usePayment";

import { rewardKeys } from "../queries";

/** Asks, redeems an item, and shows it in the place of the screen. */
export function useItemRedemption() {
  const translate = useTranslate();
  const client = useQueryClient();
  const screen = useOwnScreen();
  const { pay, isPaying } = usePayment();
  const [error, setError] = useState<string>();
  const showHistory = () => screen.replace("PointHistoryScreen", { activeTabIndex: 1 });

  const redeem = ({
    id,
    name,
    redeem_point,
  }: Pick<RewardItemRecord, "id" | "name" | "redeem_point">) =>
    pay({
      form: "points-item",
      name: name || "points",
      price: `${redeem_point} ${translate("points")}`,
      draft: id,
      method: { type: "direct" },
      agree: () =>
        confirm({
          title: "redeem_item",
          text: translate("do_you_want_to_redeem_item", { n: name }),
          action: "confirm",
        }),
      create: ({ key }) => RewardApi.redeemReward({ rewardId: id }, key),
      idOf: () => undefined,
      isPaid: null,
      onSettled: () => void client.invalidateQueries({ queryKey: rewardKeys.items() }),
      onPaid({ id: redeemId }) {
        if (redeemId) screen.replace("ItemsDetailScreen", { redeemId });
        else showHistory();
      },
      onRefused: (failure) => setError(firstMessage(failure)),
      showRecords: showHistory,
    });

  return { redeem, status: { isBusy: isPaying, error, clearError: () => setError(undefined) } };
}
