/*
 * Loads the coupons page by page and draws each as a card that handles its own press.
 */
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { RewardApi } from "@/core/api/RewardApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";

import { withoutFocus } from "../parts/queries";
import { CouponListItem } from "./CouponListItem";

/** The coupons that points buy. */
export default function RedeemToCouponScreen() {
  const list = usePagedQuery({
    ...withoutFocus,
    queryKey: ["couponList"],
    // The first page is asked for without a number; from the second on it is sent, so 3 asks for
    // page 3.
    fetchPage: ({ number }, signal) =>
      RewardApi.getCouponRewardList({ page: number > 1 ? number : undefined }, signal),
    // The query and the list below tell coupons apart by the same id.
    idOf: ({ id }) => id,
  });
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="card"
        renderItem={({ item }) => (
          <View className="px-4 pb-4">
            {/* Rows are reused, and each has a sheet of its own. */}
            <CouponListItem key={item.id} data={item} />
          </View>
        )}
      />
    </View>
  );
}
