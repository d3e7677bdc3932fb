/*
 * Loads the badges, then the items of the first one, and shows these as cards. The steps are split
 * over two components because the item query needs a badge id, which is known only once the badges
 * have arrived. Without a badge there is an empty state and no item query.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { QueryView } from "@/components/lists/QueryView";
import type { Id } from "@/core/utils/sameId";

import { useGetBadgeListRedeem, useInfiniteQueryListReward } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { RedeemToItemListItem } from "./RedeemToItemListItem";

/** The things that points buy: those of the first badge. */
export default function RedeemToItemScreen() {
  const badges = useGetBadgeListRedeem();
  return (
    <View className="flex-1 bg-background">
      <QueryView query={badges}>
        {([badge]) =>
          badge ? (
            <Items badgeId={badge.id} />
          ) : (
            <EmptyState text="Reward badge is not yet configured." />
          )
        }
      </QueryView>
    </View>
  );
}

/**
 * Mounted only when there is a badge, so its hooks can count on an id.
 */
function Items({ badgeId }: { badgeId: Id }) {
  // RedeemItemsScreen calls the same hook without a badge id.
  const list = useInfiniteQueryListReward({ badgeId });
  useScreenRefocus(list.reload);
  return (
    <PagedList
      list={list}
      idOf={({ id }) => id}
      empty={<EmptyState text="not_available" />}
      contentContainerStyle={{ paddingTop: 16 }}
      skeleton="card"
      renderItem={({ item }) => (
        <View className="px-4 pb-4">
          <RedeemToItemListItem key={item.id} item={item} badgeId={badgeId} />
        </View>
      )}
    />
  );
}
