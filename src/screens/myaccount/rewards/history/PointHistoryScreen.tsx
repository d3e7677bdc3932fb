/*
 * Puts the point history and the redemptions side by side in underlined tabs.
 */
import type { ScreenProps } from "@/core/navigation";

import { HistoryTabs } from "./HistoryTabs";
import { PointHistoryList } from "./PointHistoryList";
import { RedeemHistoryList } from "./RedeemHistoryList";

/** The same histories, for the older points hub. */
export default function PointHistoryScreen({
  route: { params },
}: ScreenProps<"PointHistoryScreen">) {
  // Index 0 is points here, the other way round from RewardHistoryScreen. Without params, or with
  // an index that has no tab, HistoryTabs starts at 0.
  return (
    <HistoryTabs
      first={params?.activeTabIndex}
      look="underline"
      tabs={[
        { label: "point", content: <PointHistoryList /> },
        { label: "redeem", content: <RedeemHistoryList /> },
      ]}
    />
  );
}
