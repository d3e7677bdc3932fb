/*
 * Shows the main facts of an ad under its gallery: title, views and reaction, then price and type,
 * then the date. It only formats what it is given; a change of reaction goes through
 * ReactionControl and comes back as a new ad.
 */
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextColor } from "@/components/text/TextColor";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import { Views } from "../cards/AdFacts";
import { dateOf, priceOf } from "../cards/adText";
import type { MarketPost } from "../parts/MarketPost";
import { ReactionControl } from "./ReactionControl";

interface Props {
  ad: MarketPost;
  /**
   * Passed on to ReactionControl, which awaits the result, so a promise returned here prolongs its
   * waiting.
   */
  onReacted(): unknown;
}

/**
 * Views, type and date are turned into booleans before they decide a part. A bare 0 for the views
 * would otherwise be rendered itself, which React Native does not allow outside a text.
 */
export function AdSummary({ ad, onReacted }: Props) {
  // The first ten characters of created_date, or an empty string without one, and then the whole
  // row is left out.
  const date = dateOf(ad);
  return (
    <View className="gap-2 px-4">
      <View className="flex-row items-center gap-3">
        <TextProximaSoft role="heading" fontSize={20} className="flex-1 font-bold">
          {ad.title}
        </TextProximaSoft>
        {!!ad.views && <Views count={ad.views} />}
        <ReactionControl ad={ad} onReacted={onReacted} />
      </View>
      <View className="flex-row items-center gap-3">
        <TextProximaSoft fontSize={18} className="font-bold">
          {priceOf(ad)}
        </TextProximaSoft>
        {!!ad.type && (
          <View
            className={cn(
              "rounded-md px-2 py-0.5",
              ad.type === "new" ? "bg-brand" : "bg-neutral-500",
            )}
          >
            <TextProximaSoft fontSize={12} className="font-bold text-white">
              {ad.type.toUpperCase()}
            </TextProximaSoft>
          </View>
        )}
      </View>
      {!!date && (
        <View className="flex-row items-center gap-1.5">
          <TextColor value="text-muted-foreground">
            <Icon set="Ionicons" name="calendar-outline" size={16} />
            <TextProximaSoft>{date}</TextProximaSoft>
          </TextColor>
        </View>
      )}
    </View>
  );
}
