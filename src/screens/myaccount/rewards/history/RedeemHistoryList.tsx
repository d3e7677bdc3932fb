/*
 * Lists the redemptions and opens the detail screen that fits the kind of each. The query hook
 * supplies the pages, and Row picks both the card and the screen by looking at which part of
 * redeem is filled. The refocus hook gets the list's reload, so a change made on a detail screen
 * can show on return.
 */
import { useNavigation } from "@react-navigation/native";

import { EmptyWalletTxn } from "@/components/lists/EmptyWalletTxn";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { RedeemHistoryEntry } from "@/core/api/rewards";

import { useGetHistoryRedeem } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { RedeemListItemCoupon } from "./RedeemListItemCoupon";
import {
  RedeemListItemDonation,
  RedeemListItemItem,
  RedeemListItemLuckyDraw,
  RedeemListItemLuckyDrawWinner,
  RedeemListItemOther,
} from "./redeemListItems";

/** What the person has got for points. */
export function RedeemHistoryList() {
  const list = useGetHistoryRedeem();
  useScreenRefocus(list.reload);
  return (
    <PagedList
      list={list}
      idOf={({ id }) => id}
      empty={<EmptyWalletTxn message={<TextProximaSoft code="msg_no_data" />} />}
      contentContainerStyle={{ paddingTop: 16, paddingBottom: 30 }}
      skeleton="card"
      renderItem={({ item }) => <Row data={item} />}
    />
  );
}

/** The first kind that an entry names decides. */
function Row({ data }: { data: RedeemHistoryEntry }) {
  // Navigation is taken from the hook, so the list can sit in either history screen without being
  // handed a navigation prop.
  const { navigate } = useNavigation();
  const { redeem } = data;
  // The order of the checks matters if an entry has more than one part: with a reward and a coupon
  // it is shown as a reward. This is the one kind that passes just its id, since its screen loads
  // the redemption afresh.
  if (redeem?.reward)
    return (
      <RedeemListItemItem
        data={data}
        onPress={() => navigate("ItemRedemptionDetailScreen", { rewardId: data.id })}
      />
    );
  // From here on the whole entry travels in the params, so the next screen can draw it at once.
  if (redeem?.coupon)
    return (
      <RedeemListItemCoupon data={data} onPress={() => navigate("CouponDetailScreen", { data })} />
    );
  if (redeem?.donation)
    return (
      <RedeemListItemDonation
        data={data}
        onPress={() => navigate("DonatedDetailScreen", { data })}
      />
    );
  if (redeem?.["lucky-draw"])
    return (
      <RedeemListItemLuckyDraw
        data={data}
        onPress={() => navigate("LuckyDrawTicketDetailScreen", { data })}
      />
    );
  if (redeem?.["lucky-draw-winner"])
    return (
      <RedeemListItemLuckyDrawWinner
        data={data}
        onPress={() => navigate("LuckyDrawWinnerDetailScreen", { data })}
      />
    );
  // An entry without any of the five parts still gets a card, but no onPress, as there is no
  // screen to open for it.
  return <RedeemListItemOther data={data} />;
}
