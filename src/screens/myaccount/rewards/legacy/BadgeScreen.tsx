/*
 * Lists the badges as chips and, under the picked one, shows its reward items followed by its
 * plans. The two kinds take different paths to redemption. A reward item goes straight to the item
 * hook, whose progress the status overlay shows, while a plan is first stored as the chosen one
 * and then taken through the question, wait and result dialogs. The dialogs and the overlay sit
 * outside the query view, so they stay mounted whatever the list is doing.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Chips } from "@/components/choices/Chips";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { entriesOf } from "@/core/api/answers";

import { useGetBadgeListRedeem } from "../parts/queries";
import { ItemPlan } from "./ItemPlan";
import { type Plan, plansOf } from "./planKinds";
import { RedeemDialogs } from "./RedeemDialogs";
import { RewardItem } from "./RewardItem";
import { useItemRedemption } from "./useItemRedemption";
import { usePlanRedemption } from "./usePlanRedemption";

/** What each badge offers for points. */
export function BadgeScreen() {
  const { navigate } = useNavigation();
  const badges = useGetBadgeListRedeem();
  const [index, setIndex] = useState(0);
  const [chosen, setChosen] = useState<Plan>();
  // One hook serves the whole list of plans, so it works on whichever plan is in state, and on
  // undefined until a redeem button is first pressed.
  const plan = usePlanRedemption(chosen);
  const item = useItemRedemption();
  return (
    <>
      <QueryView query={badges}>
        {(list) => {
          // The selection is a position in the list and not a badge id. An empty list, or a
          // refetched one that is now shorter than the position, gives undefined here and leads to
          // the empty state.
          const badge = list[index];
          if (!badge) return <EmptyState text="not_available" />;
          return (
            <>
              <View className="pb-1">
                <Chips
                  options={list.map(({ name, icon }, value) => ({
                    value,
                    label: name ?? "",
                    icon: (
                      <NetworkFastImage
                        source={{ uri: icon, width: 24 }}
                        style={{ width: 24, height: 24 }}
                      />
                    ),
                  }))}
                  selected={index}
                  onSelect={setIndex}
                />
              </View>
              <ScrollView key={badge.id} contentContainerClassName="pb-8">
                {entriesOf(badge.reward_items).map((one) => (
                  <RewardItem
                    key={one.id}
                    item={one}
                    onNavigateToItemDetail={(rewardId) =>
                      navigate("ItemsDetailScreen", { rewardId, type: "PressDetail" })
                    }
                    onRedeemHandler={(wanted) => void item.redeem(wanted)}
                  />
                ))}
                {plansOf(badge).map((one) => (
                  <ItemPlan
                    key={`${one.redeemTo}-${one.offer.id}`}
                    plan={one}
                    onPress={() =>
                      navigate("PointDetailScreen", {
                        item: one.offer,
                        badgeId: one.badgeId,
                        redeemTo: one.redeemTo,
                        is_locked: one.isLocked,
                      })
                    }
                    onRedeem={() => {
                      // State set here reaches the redemption hook only with the next render, so
                      // the ask that follows still belongs to a render that held the former plan,
                      // or none at all on the first press.
                      setChosen(one);
                      plan.ask();
                    }}
                  />
                ))}
              </ScrollView>
            </>
          );
        }}
      </QueryView>
      <RedeemDialogs
        redemption={plan}
        point={chosen?.offer.point}
        redeemTo={chosen?.redeemTo}
        onRead={(isDone) => isDone && navigate("PointHistoryScreen")}
      />
      <SubmitStatus {...item.status} duration={15_000} />
    </>
  );
}
