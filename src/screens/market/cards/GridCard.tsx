/*
 * Shows one ad as a tile: the picture or video with a strip of counts over it, the text below, and
 * price, notices, heart and menu laid over the whole in absolute positions. The tile keeps no
 * state; the ad, the hearts and the menu come from the caller, and a press hands the ad back
 * through onPress. A menu also changes the text: the commercial line gives way and the place line
 * gets the date.
 */
import { type ReactElement } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { TextColor } from "@/components/text/TextColor";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import type { Id } from "@/core/utils/sameId";

import type { MarketPost } from "../parts/MarketPost";
import { AdCounts, AdNotices, AdPlace } from "./AdFacts";
import { AdHeart } from "./AdHeart";
import { AdMedia } from "./AdMedia";
import { priceOf } from "./adText";
import type { AdHearts } from "./useAdHearts";

export interface AdCardProps {
  item: MarketPost;
  onPress(ad: MarketPost): void;
  /** Without them the card has no heart. */
  hearts?: AdHearts;
  /** Whose ads show what is unread. */
  ownerId?: Id;
  /** What the owner can do with it, in the card's corner. */
  menu?: ReactElement;
}

/** The title and price below an ad's picture, in pixels. */
export const heightOfText = 71;

/** An ad as a tile. Its video takes the touches, so that only the text opens it. */
export function GridCard({
  item,
  onPress,
  hearts,
  ownerId,
  menu,
  mywidth,
}: AdCardProps & { mywidth?: number }) {
  // Two tiles of this width leave 24 units over for gaps and margins: a content width of 360 gives
  // 180 - 12 = 168 each.
  const half = useContentWidth() / 2 - 12;
  const width = mywidth ?? half;
  // With no galleries, or an empty list, first is undefined and AdMedia draws its placeholder icon
  // instead.
  const [first] = item.galleries ?? [];
  // Two units narrower than the tile, for the border on both sides: a tile of 168 holds a picture
  // 166 wide and 168 high.
  const picture = (
    <View>
      <AdMedia entry={first} width={width - 2} height={width} />
      <AdStrip ad={item} />
    </View>
  );
  const text = (
    <View className="gap-0.5 p-2">
      <TextProximaSoft numberOfLines={1} className="font-bold">
        {item.title}
      </TextProximaSoft>
      {!menu && (
        <TextProximaSoft fontSize={12} className="text-muted-foreground">
          {item.commercial ?? ""}
        </TextProximaSoft>
      )}
      <View className={menu ? "pr-10" : undefined}>
        <AdPlace ad={item} hasDate={!!menu} />
      </View>
    </View>
  );
  // Only the first entry counts. A video is placed before the touchable and a picture inside it,
  // so the same element must be rendered in exactly one of the two places.
  const isVideo = !!first?.has_video;
  return (
    <View className="overflow-hidden rounded-xl border border-border bg-card" style={{ width }}>
      {isVideo && picture}
      <TouchableOpacity
        role="button"
        aria-label={`${item.title}, ${priceOf(item)}`}
        onPress={() => onPress(item)}
      >
        {!isVideo && picture}
        {text}
      </TouchableOpacity>
      <View
        className="absolute top-1.5 left-1.5 rounded-md bg-white px-1.5 py-0.5"
        // The heart, or what is unread, stands beside it.
        style={{ maxWidth: width - 50 }}
        pointerEvents="none"
      >
        <TextProximaSoft fontSize={12} numberOfLines={1} className="font-bold text-black">
          {priceOf(item)}
        </TextProximaSoft>
      </View>
      <View className={cn("absolute right-2", hearts ? "top-10" : "top-2.5")}>
        <AdNotices ad={item} ownerId={ownerId} />
      </View>
      {hearts && <AdHeart ad={item} hearts={hearts} />}
      {menu && <View className="absolute right-0 bottom-0">{menu}</View>}
    </View>
  );
}

/**
 * Lets touches through, so a press on the counts still reaches the picture or the video beneath
 * them.
 */
const AdStrip = ({ ad }: { ad: MarketPost }) => (
  <View className="absolute inset-x-0 bottom-0 bg-black/40" pointerEvents="none">
    <TextColor value="text-white">
      <AdCounts ad={ad} className="justify-around px-1 py-1" />
    </TextColor>
  </View>
);
