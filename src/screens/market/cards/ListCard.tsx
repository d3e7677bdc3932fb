/*
 * Shows one ad as a row, with the picture at the left and the facts at the right, from the same
 * props as the tile. As there, a video stays outside the touchable and a picture goes inside it,
 * while heart and menu lie above both as siblings with presses of their own.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Tag } from "@/components/text/Tag";
import { TextColor } from "@/components/text/TextColor";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import { AdCounts, AdNotices, AdPlace } from "./AdFacts";
import { AdHeart } from "./AdHeart";
import { AdMedia } from "./AdMedia";
import { priceOf } from "./adText";
import type { AdCardProps } from "./GridCard";

/** An ad as a row over the whole width. */
export function ListCard({ item, onPress, hearts, ownerId, menu }: AdCardProps) {
  // The picture takes two fifths of the content width: 360 / 2.5 = 144. This is the least height,
  // since AdMedia lets it grow when the text is taller.
  const side = useContentWidth() / 2.5;
  const [first] = item.galleries ?? [];
  const picture = <AdMedia entry={first} width={side} height={side} />;
  // Built once and placed in one of two spots: in the top line when there is a menu, because the
  // menu covers the lower right corner, and otherwise at the bottom of the text.
  const counts = (
    <TextColor value="text-muted-foreground">
      <AdCounts ad={item} className="shrink justify-end" />
    </TextColor>
  );
  // Read from the first gallery entry alone, so a video further back leaves the row with a picture
  // that opens the ad.
  const isVideo = !!first?.has_video;
  return (
    <View className="flex-row overflow-hidden rounded-2xl border border-border bg-card">
      {isVideo && picture}
      <TouchableOpacity
        role="button"
        aria-label={`${item.title}, ${priceOf(item)}`}
        className="min-w-0 flex-1 flex-row"
        onPress={() => onPress(item)}
      >
        {!isVideo && picture}
        <View className="min-w-0 flex-1 gap-1 p-2.5">
          <View className={cn("min-h-6 flex-row items-center", !menu && "pr-9")}>
            {!menu && !!item.commercial && <Tag text={item.commercial} />}
            <View className="ml-auto shrink flex-row items-center gap-2">
              {menu && counts}
              <AdNotices ad={item} ownerId={ownerId} />
            </View>
          </View>
          <TextProximaSoft numberOfLines={menu ? 2 : 1} fontSize={16} className="font-bold">
            {item.title}
          </TextProximaSoft>
          <TextProximaSoft className="font-bold text-brand">{priceOf(item)}</TextProximaSoft>
          <AdPlace ad={item} hasDate={!!menu} />
          {!menu && <View className="mt-auto">{counts}</View>}
        </View>
      </TouchableOpacity>
      {hearts && <AdHeart ad={item} hearts={hearts} />}
      {menu && <View className="absolute right-0 bottom-0">{menu}</View>}
    </View>
  );
}
