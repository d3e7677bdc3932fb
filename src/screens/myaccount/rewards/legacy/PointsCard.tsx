/*
 * Draws the points card: the balance, the badge with its level, and a bar towards the next level
 * with the total and the goal under it. The figures are shown as the summary gives them and are
 * converted to numbers only to work out the bar. An empty version of the same panel stands in
 * while the summary loads.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { PointSummary } from "@/core/api/rewards";
import { isSet } from "@/core/utils/flags";
import { toNumber } from "@/core/utils/money";

import { PointsPanel } from "../parts/PointsPanel";

/** How far it is to the next level, from 0 to 1. */
function levelProgress({ total, next_level_point }: PointSummary) {
  // The part of the way already covered, so the bar grows with the total: 300 of 1200 gives 0.25
  // and a bar 25% wide. A missing figure counts as zero.
  const share = (toNumber(total) ?? 0) / (toNumber(next_level_point) ?? 0);
  // Dividing by a missing goal gives NaN when the total is zero too, which becomes 0, and Infinity
  // when it is positive, which is cut to 1. The limits also keep a total beyond the goal from
  // overflowing the bar.
  return Number.isNaN(share) ? 0 : Math.min(1, Math.max(0, share));
}

/**
 * Shared by the loaded and the empty card, so the page does not jump when the summary arrives.
 */
const ratio = 0.6;

export const EmptyPointsCard = () => <PointsPanel ratio={ratio}>{null}</PointsPanel>;

/** The points, the level, and how far it is to the next one. */
export function PointsCard({ points }: { points: PointSummary }) {
  // Either a badge picture or a level is enough for the white badge strip. The words for the
  // highest level replace the goal only when the flag is set and a goal is given; otherwise the
  // goal is printed as it came.
  const { badge_bg_image, badge_image, badge_level, current, total, next_level_point } = points;
  return (
    <PointsPanel picture={badge_bg_image} ratio={ratio}>
      <View className="flex-row justify-between">
        <Image source={Images.ICON_USER_REWARD} style={{ width: 63, height: 63 }} />
        <View className="items-end">
          <TextProximaSoft code="current_point" fontSize={13} className="font-bold text-white" />
          <TextProximaSoft fontSize={24} className="font-bold text-white">
            {current}
          </TextProximaSoft>
        </View>
      </View>
      {(badge_image || badge_level) && (
        <View className="flex-row items-center gap-2 self-start rounded-xl bg-white px-3 py-1">
          <NetworkFastImage
            source={{ uri: badge_image, width: 36 }}
            style={{ width: 36, height: 36 }}
          />
          <TextProximaSoft fontSize={16} numberOfLines={1} className="font-bold text-black">
            {badge_level}
          </TextProximaSoft>
        </View>
      )}
      <View className="gap-1">
        <View className="h-2 overflow-hidden rounded-full bg-white">
          <View
            className="h-full"
            style={{
              width: `${levelProgress(points) * 100}%`,
              backgroundColor: BaseTheme.colors.warn,
            }}
          />
        </View>
        <View className="flex-row justify-between">
          <TextProximaSoft className="text-white">{total}</TextProximaSoft>
          {isSet(points.is_max_point) && next_level_point ? (
            <TextProximaSoft code="max_level" className="text-white" />
          ) : (
            <TextProximaSoft className="text-white">{next_level_point}</TextProximaSoft>
          )}
        </View>
      </View>
    </PointsPanel>
  );
}
