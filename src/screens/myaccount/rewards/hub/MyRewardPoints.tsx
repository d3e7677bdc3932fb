/*
 * Draws the card at the top of the hub: the person's name and badge above, the points, their
 * expiry and the link to the explanation below. The points come from the parent, which loads them
 * and reloads them on focus, while the name comes from the stored user. Values the server may
 * leave out have a substitute or are skipped, so the card can be drawn from a partial summary.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PointSummary } from "@/core/api/rewards";
import { useUserInfo } from "@/core/user/useUserInfo";

import { PointsPanel } from "../parts/PointsPanel";
import { HowToEarnPoints } from "./HowToEarnPoints";

/** The card with the person's points. */
export function MyRewardPoints({ points }: { points: PointSummary }) {
  const name = useUserInfo()?.fullname;
  const { badge_bg_image, badge_image, current, expires_at } = points;
  // The ratio matches the placeholder in `MyRewardScreen`, which is also 0.45 of the width; change
  // both together or the page jumps when the points arrive. A translation code is given only when
  // there is no name, so the name isn't overridden by the label. The badge and the coin that
  // replaces it are both 64 wide and high, which keeps the layout the same. Missing points count
  // as 0, and the expiry line is left out without a date.
  return (
    <PointsPanel picture={badge_bg_image} ratio={0.45}>
      <View className="flex-row justify-between gap-3">
        <TextProximaSoft
          fontSize={16}
          numberOfLines={2}
          code={name ? undefined : "my_reward"}
          className="flex-1 font-bold capitalize text-white"
        >
          {name}
        </TextProximaSoft>
        {badge_image ? (
          <NetworkFastImage
            source={{ uri: badge_image, width: 64 }}
            style={{ width: 64, height: 64, borderRadius: 12 }}
          />
        ) : (
          <Image source={Images.REWARD_COIN} style={{ width: 64, height: 64 }} />
        )}
      </View>
      <View className="flex-row flex-wrap items-end justify-between gap-x-4 gap-y-2">
        <View className="gap-1">
          <TextProximaSoft fontSize={28} className="font-bold text-white">
            {current ?? 0}
            <TextProximaSoft fontSize={14}> points</TextProximaSoft>
          </TextProximaSoft>
          {expires_at && (
            <LabelledText label="expire" value={expires_at} fontSize={13} className="text-white" />
          )}
        </View>
        <HowToEarnPoints>
          <TextProximaSoft
            code="how_to_collect_points"
            fontSize={13}
            className="text-white underline"
          />
        </HowToEarnPoints>
      </View>
    </PointsPanel>
  );
}
