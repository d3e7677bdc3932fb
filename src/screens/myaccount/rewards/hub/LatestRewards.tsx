/*
 * Shows the featured coupons, then the featured items, of the first badge in the server's answer.
 * It loads them on its own and again when the screen regains focus, so the hub only has to place
 * it. With nothing to put forward, or while the first answer is awaited, it takes up no room.
 */
import { View } from "react-native";

import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";

import { CouponListItem } from "../offers/CouponListItem";
import { RedeemToItemListItem } from "../offers/RedeemToItemListItem";
import { useGetBadgeListRedeem } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";

/** The coupons and items that the server puts forward. */
export function LatestRewards() {
  const { data, error, refetch } = useGetBadgeListRedeem({ isFeatured: true });
  useScreenRefocus(() => void refetch());

  // Data comes first: if a reload fails, the list loaded earlier stays. The retry shows only when
  // nothing was ever loaded, and without an error the null draws nothing.
  if (!data) return error && <LoadError isInline error={error} onRetry={() => void refetch()} />;
  // Later badges are ignored. The answer may be an empty list, hence the optional access below.
  const badge = data[0];
  const coupons = entriesOf(badge?.coupons);
  const items = entriesOf(badge?.reward_items);
  if (!coupons.length && !items.length) return null;
  return (
    <View className="gap-4 border-t border-border px-4 pt-4">
      <TextProximaSoft role="heading" fontSize={16} className="font-bold">
        Latest Rewards
      </TextProximaSoft>
      {coupons.map((coupon) => (
        <CouponListItem key={coupon.id} data={coupon} />
      ))}
      {items.map((item) => (
        <RedeemToItemListItem key={item.id} item={item} badgeId={badge?.id} />
      ))}
    </View>
  );
}
