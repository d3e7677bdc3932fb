/*
 * Small pieces of an ad's card: reactions and views, place and date, and the owner's unread
 * notices. They take what they show from the ad they are given, keep no state and leave out what
 * is missing or zero. The notices need an ownerId equal to the ad's owner and a count above zero,
 * so other people don't see them.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { CountBadge } from "@/components/lists/CountBadge";
import { Icon } from "@/components/pictures/Icon";
import { TextColor } from "@/components/text/TextColor";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { type Id, sameId } from "@/core/utils/sameId";

import type { MarketPost } from "../parts/MarketPost";
import { dateOf } from "./adText";

/** How people felt about the ad, and how many have seen it. */
export function AdCounts({ ad, className }: { ad: MarketPost; className?: string }) {
  // The default covers only undefined. A null gets through, which is why the uses below have a
  // question mark.
  const { reaction_counter: reactions = [], views } = ad;
  // Without reactions and views there is no row at all, so no empty box takes up space. With two
  // reactions and 0 views, only the reactions show.
  if (!reactions?.length && !views) return null;
  return (
    <View className={cn("flex-row flex-wrap items-center gap-x-2", className)}>
      {reactions?.map(({ icon, count }) => (
        <View key={icon} className="flex-row items-center gap-1">
          <Image source={{ uri: icon }} style={{ width: 15, height: 15 }} />
          <TextProximaSoft fontSize={12}>{count}</TextProximaSoft>
        </View>
      ))}
      {!!views && <Views count={views} />}
    </View>
  );
}

/**
 * It has no check of its own and would show a 0, so AdCounts leaves it out when there are no
 * views.
 */
export const Views = ({ count }: { count: number }) => (
  <View className="flex-row items-center gap-1">
    <Icon set="Ionicons" name="eye-outline" size={15} />
    <TextProximaSoft fontSize={12}>{count}</TextProximaSoft>
  </View>
);

/** Where it is, and in the owner's list since when. */
export const AdPlace = ({ ad, hasDate }: { ad: MarketPost; hasDate?: boolean }) => (
  <TextColor value="text-muted-foreground">
    {!!ad.province_name && <Fact icon="location-outline" text={ad.province_name} />}
    {hasDate && !!dateOf(ad) && <Fact icon="calendar-outline" text={dateOf(ad)} />}
  </TextColor>
);

/**
 * The text takes the width left beside the icon and is cut off after one line, so a long name
 * can't make the card taller.
 */
const Fact = ({ icon, text }: { icon: "location-outline" | "calendar-outline"; text: string }) => (
  <View className="flex-row items-center gap-1">
    <Icon set="Ionicons" name={icon} size={14} />
    <TextProximaSoft fontSize={12} numberOfLines={1} className="flex-1">
      {text}
    </TextProximaSoft>
  </View>
);

/** What its owner hasn't read yet. */
export const AdNotices = ({ ad, ownerId }: { ad: MarketPost; ownerId?: Id }) =>
  ownerId && sameId(ad.owner_id, ownerId) && ad.notification ? (
    <View className="flex-row items-start" pointerEvents="none">
      <Icon set="Ionicons" name="notifications" size={20} className="text-muted-foreground" />
      <CountBadge count={ad.notification} className="-mt-1 -ml-2.5" />
    </View>
  ) : null;
