/*
 * Puts the redemptions and the point history side by side in tabs, under a header title made of
 * both names.
 */
import { useEffect } from "react";

import { HeaderText } from "@/components/text/HeaderText";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { HistoryTabs } from "./HistoryTabs";
import { PointHistoryList } from "./PointHistoryList";
import { RedeemHistoryList } from "./RedeemHistoryList";
import { useBackToHub } from "./useBackToHub";

/** What the person has got for points, and how the points came and went. */
export default function RewardHistoryScreen({
  route: { params },
  navigation,
}: ScreenProps<"RewardHistoryScreen">) {
  const translate = useTranslate();
  useBackToHub(params?.backHome);
  const title = `${translate("my_rewards")} & ${translate("points_history")}`;
  // The header belongs to the navigator, so it is set in an effect and not during render. The
  // title is a string and compares by value, so the effect runs again only when its wording or the
  // navigation object changes.
  useEffect(() => {
    navigation.setOptions({ headerTitle: () => <HeaderText>{title}</HeaderText> });
  }, [navigation, title]);
  // Index 0 is the redemptions here, so a caller's activeTabIndex means the opposite of what it
  // does in PointHistoryScreen.
  return (
    <HistoryTabs
      first={params?.activeTabIndex}
      tabs={[
        { label: "my_rewards", content: <RedeemHistoryList /> },
        { label: "points_history", content: <PointHistoryList /> },
      ]}
    />
  );
}
