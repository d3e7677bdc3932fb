/*
 * Shows one plan at full size, with the features it applies to, and lets it be redeemed.
 * Everything about the plan comes from the route parameters, so the screen makes no query for it.
 * The button only opens the question; the confirming, the wait and the result run through the
 * redemption hook and its dialogs, and a success that has been read leads on to the points
 * history.
 */
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import type { ScreenProps } from "@/core/navigation";
import { isSet } from "@/core/utils/flags";

import { PlanTexts } from "./ItemPlan";
import { RedeemDialogs } from "./RedeemDialogs";
import { usePlanRedemption } from "./usePlanRedemption";

/** A coupon, gift card or plan of a badge, with all that it is good for. */
export default function PointDetailScreen({
  route: {
    params: { item, badgeId, redeemTo, is_locked },
  },
  navigation,
}: ScreenProps<"PointDetailScreen">) {
  // The picture here is half as high as this width: a content width of 390 gives 358 by 179.
  const width = useContentWidth() - 32;
  // The route parameters are put back into the plan shape that the badge list also gives this
  // hook. A missing lock flag becomes false, so such a plan counts as unlocked.
  const redemption = usePlanRedemption({ offer: item, badgeId, redeemTo, isLocked: !!is_locked });
  // Says whether the plan itself can be had. It is not the same as the redemption's own isOpen,
  // which also disables the button so that a second press cannot ask again during a redemption.
  const isOpen = isSet(item.available) && !is_locked;
  // Turned into a list first, so that its length can decide whether the heading is drawn at all.
  const features = entriesOf(item.features);
  return (
    <View className="flex-1 bg-background">
      <ScrollView contentContainerClassName="gap-4 p-4">
        {item.image && (
          <NetworkFastImage
            source={{ uri: item.image, width }}
            contentFit="cover"
            style={{ width: "100%", height: width / 2, borderRadius: 12 }}
          />
        )}
        <PlanTexts offer={item} />
        {features.length > 0 && (
          <View className="gap-2">
            <TextProximaSoft className="font-bold">
              <TextProximaSoft code="apply_for" />:
            </TextProximaSoft>
            {features.map(({ name, apply_on }, index) => (
              <View key={index} className="flex-row items-center gap-2">
                <Icon set="Ionicons" name="ellipse-outline" size={12} />
                <TextProximaSoft className="shrink">{name || apply_on}</TextProximaSoft>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
      <BottomBar>
        <Button
          title={isOpen ? "redeem_now" : "not_available"}
          tone={isOpen ? "brand" : "secondary"}
          disabled={!isOpen || redemption.isOpen}
          onPress={redemption.ask}
        />
      </BottomBar>
      <RedeemDialogs
        redemption={redemption}
        point={item.point}
        redeemTo={item.name}
        onRead={(isDone) => isDone && navigation.navigate("PointHistoryScreen")}
      />
    </View>
  );
}
