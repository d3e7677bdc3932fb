/*
 * Shows the points card, two tiles leading to the history and to the ways of earning, and the
 * latest point entries, with a redeem button fixed below. The summary and the entries come from
 * separate queries, so one can fail while the other is shown. The summary also supplies the rate
 * that the redeem screen receives as a parameter.
 */
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { Image, Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { PointHistoryEntry } from "@/core/api/rewards";
import type { ScreenProps } from "@/core/navigation";
import { numberOrZero } from "@/core/utils/money";

import { useGetHistoryPoint, useGetRewardPoint } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";
import { ItemMain } from "./ItemMain";
import { EmptyPointsCard, PointsCard } from "./PointsCard";

/**
 * Used both as the size asked of the history query and as the cut made when drawing, so the two
 * must stay the same number.
 */
const recentCount = 4;

/** The older points card, which mini apps open. */
export default function MyPointsScreen({ navigation }: ScreenProps<"MyPointsScreen">) {
  const points = useGetRewardPoint();
  const recent = useGetHistoryPoint(recentCount);
  // Only the summary is asked for again by this callback, because points can be spent on the
  // screens opened from here. The recent entries are not part of it.
  useScreenRefocus(() => void points.refetch());
  // The card has a skeleton for its wait, while the entries have their own spinner and an inline
  // error with a retry. The redeem button waits for neither: pressed before the summary has
  // arrived, it passes an undefined rate.
  return (
    <View className="flex-1 bg-background">
      <ScrollView contentContainerClassName="gap-5 py-4">
        <QueryView query={points} skeleton={<EmptyPointsCard />}>
          {(summary) => <PointsCard points={summary} />}
        </QueryView>
        <View className="flex-row gap-[15px] px-[15px]">
          <ItemMain
            title="redeem_history"
            color={BaseTheme.colors.opacityCyan}
            bottomIcon={<Image source={Images.REWARD_ITEMS} style={{ width: 80, height: 80 }} />}
            onPress={() => navigation.navigate("PointHistoryScreen")}
          />
          <ItemMain
            title="how_to_get_tix_point"
            color={BaseTheme.colors.lightCyan}
            bottomIcon={
              <Icon set="Ionicons" name="help-circle" size={72} color={BaseTheme.colors.primary} />
            }
            onPress={() => navigation.navigate("PointProgramScreen")}
          />
        </View>
        <View className="px-[15px]">
          <TextProximaSoft
            role="heading"
            code="recent_reward"
            fontSize={22}
            numberOfLines={1}
            className="font-bold"
          />
          {recent.entries.slice(0, recentCount).map((entry) => (
            <Recent key={entry.id} {...entry} />
          ))}
          {recent.isLoading && <Spinner className="p-6" />}
          {recent.error && (
            <LoadError isInline error={recent.error} onRetry={() => void recent.refresh()} />
          )}
        </View>
      </ScrollView>
      <BottomBar>
        <Button
          title="redeem"
          tone="brand"
          onPress={() =>
            navigation.navigate("PointRedeemScreen", { rate: points.data?.rate ?? undefined })
          }
        />
      </BottomBar>
    </View>
  );
}

function Recent({ point, name, created_date }: PointHistoryEntry) {
  // The amount may be missing or a string, hence the conversion before comparing. An entry of 50
  // gets a plus and the brand colour. One of -800 keeps its own minus and is drawn as a loss, and
  // zero counts on that side too.
  const isCredit = numberOrZero(point) > 0;
  return (
    <View className="flex-row justify-between gap-3 border-b border-border py-3">
      <View className="shrink gap-1">
        <TextProximaSoft fontSize={16} className={isCredit ? "text-brand" : "text-destructive"}>
          {isCredit && "+"} {point} Point
        </TextProximaSoft>
        <TextProximaSoft className="text-muted-foreground">{name}</TextProximaSoft>
      </View>
      <TextProximaSoft className="text-muted-foreground">{created_date}</TextProximaSoft>
    </View>
  );
}
