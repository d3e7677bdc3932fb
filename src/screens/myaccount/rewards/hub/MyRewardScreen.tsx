/*
 * Lays out the hub of the loyalty programme from top to bottom: points, deadline and terms, ways
 * to redeem, banners and featured rewards. It loads only the points itself; the menu gets its
 * switches from the parent, and the other sections fetch what they need. A slow or failing section
 * therefore doesn't hold up the rest.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";
import { ScrollView } from "react-native";

import { Button } from "@/components/buttons/Button";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { LoadError } from "@/components/lists/LoadError";
import { Skeleton } from "@/components/lists/Skeleton";
import { HeaderText } from "@/components/text/HeaderText";
import type { AppSettings } from "@/core/api/SettingsApi";

import { useGetRewardPoint } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { LatestRewards } from "./LatestRewards";
import { MyRewardPoints } from "./MyRewardPoints";
import { RedemptionMenu } from "./RedemptionMenu";
import { RewardBanners } from "./RewardBanners";
import { TermCondition } from "./TermCondition";

/** The points, what they buy, and what is new. */
export function MyRewardScreen({ redemptions }: Pick<AppSettings, "redemptions">) {
  const navigation = useNavigation();
  const width = useContentWidth();
  const points = useGetRewardPoint();
  // Points may have been spent on a screen opened from here, so coming back asks for them again.
  useScreenRefocus(() => void points.refetch());

  // The header is set from within because its button needs this screen's `navigation`. Depending
  // on that object alone keeps the options from being set again on each render.
  useEffect(() => {
    navigation.setOptions({
      headerTitle: () => <HeaderText code="rewards" />,
      headerRight: () => (
        <Button
          title="my_rewards"
          icon="time-outline"
          tone="outline"
          size={36}
          className="mr-4"
          onPress={() => navigation.navigate("RewardHistoryScreen")}
        />
      ),
    });
  }, [navigation]);

  // Data is checked before the error, so a failed reload keeps the last known points on screen.
  // The placeholder has the card's later size: its margins take 14 on each side, so a width of 400
  // gives (400 - 28) * 0.45 = 167.4.
  return (
    <ScrollView className="bg-background" contentContainerClassName="gap-4 pb-8 pt-4">
      {points.data ? (
        <MyRewardPoints points={points.data} />
      ) : points.error ? (
        <LoadError isInline error={points.error} onRetry={() => void points.refetch()} />
      ) : (
        <Skeleton className="mx-3.5 rounded-2xl" style={{ height: (width - 28) * 0.45 }} />
      )}
      <TermCondition />
      <RedemptionMenu redemptions={redemptions} />
      <RewardBanners />
      <LatestRewards />
    </ScrollView>
  );
}
