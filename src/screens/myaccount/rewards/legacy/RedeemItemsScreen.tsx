/*
 * Shows reward items in a paged list and lets each be redeemed from its row. A press on a row
 * opens the detail screen by id, while the redeem button hands the item to the redemption hook,
 * whose status feeds the message at the bottom.
 */
import { useNavigation } from "@react-navigation/native";

import { PagedList } from "@/components/lists/PagedList";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";

import { useInfiniteQueryListReward } from "../parts/queries";
import { RewardItem } from "./RewardItem";
import { useItemRedemption } from "./useItemRedemption";

/** The things that points buy, of all badges. */
export function RedeemItemsScreen() {
  const navigation = useNavigation();
  const list = useInfiniteQueryListReward({});
  // One redemption state serves the whole list, so it lives here and not in a row.
  const { redeem, status } = useItemRedemption();
  return (
    <>
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingBottom: 24 }}
        skeleton="card"
        renderItem={({ item }) => (
          <RewardItem
            item={item}
            onNavigateToItemDetail={(rewardId) =>
              navigation.navigate("ItemsDetailScreen", { rewardId, type: "PressDetail" })
            }
            onRedeemHandler={(chosen) => void redeem(chosen)}
          />
        )}
      />
      <SubmitStatus {...status} position="BOTTOM" duration={15_000} />
    </>
  );
}
