/*
 * Loads the amounts of points that can become wallet money and shows a form for them, or an empty
 * state when there are none. The form keeps the chosen amount, works out its worth from the rate,
 * and gives both to the redemption hook, whose state drives the button and the dialogs. Without a
 * worth the button stays disabled.
 */
import { useNavigation } from "@react-navigation/native";
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { BottomBar } from "@/components/layout/BottomBar";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { RewardApi } from "@/core/api/RewardApi";
import type { PointRate } from "@/core/api/rewards";
import { openAbove } from "@/core/navigation";

import { rewardKeys, useGetRewardPoint, withoutFocus } from "../parts/queries";
import { useRedemption } from "../redeem/useRedemption";
import { RedeemDialogs } from "./RedeemDialogs";
import { walletValue } from "./walletValue";

/**
 * The shared options are spread first, so the key and the fetch below win over entries of the same
 * name.
 */
const amountsQuery = queryOptions({
  ...withoutFocus,
  queryKey: rewardKeys.templates(),
  // The signal lets the query abort a request whose answer is no longer wanted.
  queryFn: ({ signal }) => RewardApi.getWalletAmounts(signal),
});

/** Turns points into money in the wallet. @param rate What they are worth, if the opener knows it. */
export function WalletScreen({ rate }: { rate?: PointRate | null }) {
  const amounts = useQuery(amountsQuery);
  return (
    <QueryView query={amounts}>
      {(list) =>
        list.length ? (
          <WalletForm amounts={list} rate={rate} />
        ) : (
          <EmptyState text="msg_points_below_min_redemption_amt" />
        )
      }
    </QueryView>
  );
}

/**
 * Rendered only with a list that isn't empty, so the first amount exists and can serve as the
 * default.
 */
function WalletForm({ amounts, rate: given }: { amounts: number[]; rate?: PointRate | null }) {
  const navigation = useNavigation();
  const points = useGetRewardPoint();
  // The opener's rate wins, even when the points query brings another; the query's rate fills in
  // for null or undefined.
  const rate = given ?? points.data?.rate;
  // Stays undefined until something is picked. A choice that drops out of the list is kept here,
  // and counts again if a later list holds it.
  const [chosen, setChosen] = useState<number>();
  const [isChoosing, setIsChoosing] = useState(false);
  // A new list may lack the one that was chosen.
  const amount = chosen && amounts.includes(chosen) ? chosen : amounts[0];
  // 500 points at 100 for "$1" give "5.00". It is undefined without a usable rate, and that blocks
  // the redemption below.
  const worth = walletValue(amount, rate);
  const redemption = useRedemption({
    kind: "wallet",
    name: "wallet",
    point: amount,
    isReady: !!worth,
    pause: 500,
    // The assertion rests on the list not being empty. The key comes from the redemption hook and
    // is passed on as it is.
    redeem: (key) => RewardApi.onRedeemPointToWallet(amount!, key),
    // Money is no reward: only the points tell.
    showRecords: () => openAbove("RewardHistoryScreen", { activeTabIndex: 1 }),
  });
  // The load error shows only when no full rate is at hand, so a failed points query stays silent
  // if the opener gave one. The sheet lists the amounts backwards from a copy, since reversing in
  // place would also change which amount is the default.
  return (
    <>
      <View className="flex-1 gap-3 p-5">
        <TextProximaSoft code="select_points_to_redeem" fontSize={16} />
        {rate?.point && rate.wallet ? (
          <TextProximaSoft fontSize={13} className="text-muted-foreground">
            {rate.point} <TextProximaSoft code="points" /> = {rate.wallet}
          </TextProximaSoft>
        ) : (
          points.error && (
            <LoadError isInline error={points.error} onRetry={() => void points.refetch()} />
          )
        )}
        <TouchableOpacity
          role="button"
          className="min-h-12 flex-row items-center justify-between rounded-xl border border-border bg-card px-4"
          onPress={() => setIsChoosing(true)}
        >
          <TextProximaSoft fontSize={16} className="font-bold">
            {amount}
          </TextProximaSoft>
          <Icon set="Ionicons" name="chevron-down" size={20} />
        </TouchableOpacity>
      </View>
      <BottomBar>
        <Button
          title="redeem"
          tone="brand"
          disabled={!worth || redemption.isOpen}
          onPress={redemption.ask}
        />
      </BottomBar>
      <OptionSheet
        open={isChoosing}
        title="select_points_to_redeem"
        options={amounts.toReversed().map((value) => ({ value, label: String(value) }))}
        value={amount}
        onSelect={setChosen}
        onClose={() => setIsChoosing(false)}
      />
      <RedeemDialogs
        redemption={redemption}
        point={amount}
        // The sign stays with its amount.
        redeemTo={`$\u00a0${worth}`}
        onRead={() => navigation.navigate("MyPointsScreen", { reloadPoint: true })}
      />
    </>
  );
}
