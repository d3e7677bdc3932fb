import { useQueryClient } from "@tanstack/react-query";

import { confirm } from "@/components/feedback";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";
import { RewardApi } from "@/screens/myaccount/shared/RewardApi";

import { rewardKeys } from "../queries";
import { tellLost } from "../redeem/tellLost";

/** Asks, redeems an item, and shows it in the place of the screen. */
export function useItemRedemption() {
  const translate = useTranslate();
  const client = useQueryClient();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { submit, ...status } = useSubmit();

  const redeem = (item: { id: Id; name?: string | null }) =>
    submit(async () => {
      const text = translate("do_you_want_to_redeem_item", { n: item.name });
      if (!(await confirm({ title: "redeem_item", text, action: "confirm" }))) return;
      const showHistory = () => navigation.replace("PointHistoryScreen", { activeTabIndex: 1 });
      try {
        const { id } = await RewardApi.redeemReward({ rewardId: item.id });
        void client.invalidateQueries({ queryKey: rewardKeys.items() });
        if (id) navigation.replace("ItemsDetailScreen", { redeemId: id });
        else showHistory();
      } catch (failure) {
        await tellLost(failure, showHistory);
      }
    });

  return { redeem, status };
}
