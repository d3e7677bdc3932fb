import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import { confirm } from "@/components/overlays/feedback";
import { RewardApi } from "@/core/api/RewardApi";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Id } from "@/core/utils/sameId";

import { rewardKeys } from "../queries";
import { tellLost } from "../redeem/tellLost";

/** Asks, redeems an item, and shows it in the place of the screen. */
export function useItemRedemption() {
  const translate = useTranslate();
  const client = useQueryClient();
  const screen = useOwnScreen();
  const isGone = useIsGone();
  const { submit, ...status } = useSubmit();
  const [isSending, setIsSending] = useState(false);

  const send = (rewardId: Id) => {
    setIsSending(true);
    return RewardApi.redeemReward({ rewardId }).finally(() => setIsSending(false));
  };

  const redeem = (item: { id: Id; name?: string | null }) =>
    submit(async () => {
      const text = translate("do_you_want_to_redeem_item", { n: item.name });
      const isSure = await confirm({ title: "redeem_item", text, action: "confirm" });
      if (!isSure || isGone()) return;
      const showHistory = () => screen.replace("PointHistoryScreen", { activeTabIndex: 1 });
      try {
        const { id } = await send(item.id);
        void client.invalidateQueries({ queryKey: rewardKeys.items() });
        if (isGone()) return;
        if (id) screen.replace("ItemsDetailScreen", { redeemId: id });
        else showHistory();
      } catch (failure) {
        if (!isGone()) await tellLost(failure, showHistory);
      }
    });

  // The lock begins with the question, and the wait after it.
  return { redeem, status: { ...status, isBusy: isSending } };
}
