/*
 * Draws the card of one plan in a badge's list, and the block of texts that the plan's detail
 * screen shows as well. The card has two separate press targets: picture and texts open the
 * details, while the button below them starts the redemption. The card holds no state of its own
 * and leaves both actions to its parent.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { isSet } from "@/core/utils/flags";

import type { Plan } from "./planKinds";

interface Props {
  plan: Plan;
  onPress(): void;
  onRedeem(): void;
}

/** A coupon, gift card or plan of a badge. */
export function ItemPlan({ plan: { offer, isLocked }, onPress, onRedeem }: Props) {
  // Serves both as the width asked of the network image and as the base of its height. A content
  // width of 390 gives 358, and so a picture 143.2 high.
  const width = useContentWidth() - 32;
  // A locked plan and an unavailable one look the same here: the button is disabled and says so.
  // The upper part can still be pressed, so the details remain readable.
  const isOpen = !isLocked && isSet(offer.available);
  return (
    <View className="mx-4 mt-4 overflow-hidden rounded-2xl border border-border bg-card">
      <TouchableOpacity role="button" onPress={onPress}>
        {offer.image && (
          <NetworkFastImage
            source={{ uri: offer.image, width }}
            contentFit="cover"
            style={{ width: "100%", height: width * 0.4 }}
          />
        )}
        <View className="p-4">
          <PlanTexts offer={offer} />
        </View>
      </TouchableOpacity>
      <Button
        title={isOpen ? "redeem_now" : "not_available"}
        tone="secondary"
        size={44}
        disabled={!isOpen}
        className="mx-4 mb-4"
        onPress={onRedeem}
      />
    </View>
  );
}

/**
 * Shared with PointDetailScreen, so a change to these texts shows on the card and on the detail
 * screen alike.
 */
export const PlanTexts = ({ offer }: Pick<Plan, "offer">) => (
  <View className="gap-2">
    <TextProximaSoft role="heading" fontSize={18} className="font-bold">
      {offer.name}
    </TextProximaSoft>
    {offer.description && (
      <TextSmartBold text={offer.description} fontSize={13} className="text-muted-foreground" />
    )}
    <View className="flex-row justify-between gap-3">
      <TextProximaSoft className="text-info">
        <TextProximaSoft code="valid_for" /> {offer.period}
      </TextProximaSoft>
      <TextProximaSoft fontSize={16} className="font-bold">
        {offer.point}{" "}
        <TextProximaSoft code="points" fontSize={13} className="text-muted-foreground" />
      </TextProximaSoft>
    </View>
  </View>
);
