/*
 * Draws one reward item as a card with picture, texts, price and stock. It keeps no state: the
 * stock in the record decides whether the redeem button appears, and both presses are reported to
 * the parent, which navigates or starts the payment.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import type { RewardItemRecord } from "@/core/api/rewards";
import { numberOrZero } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

interface Props {
  item: RewardItemRecord;
  onNavigateToItemDetail(id: Id): void;
  /**
   * Gets the whole record and not just the id, because redeeming also needs the name and the
   * price.
   */
  onRedeemHandler(item: RewardItemRecord): void;
}

/** A thing that points buy, with its stock. */
export function RewardItem({ item, onNavigateToItemDetail, onRedeemHandler }: Props) {
  // 32 allows for the card's margins at both sides. The picture is 0.4 as high as it is wide: a
  // content width of 390 gives 358, and a height of 143.2.
  const width = useContentWidth() - 32;
  const { name, description, image, redeem_qty, redeem_point, current_stock } = item;
  // Decides label and button together: a stock of 3 reads as the remaining label with ": 3" and a
  // button, while 0 reads as not available and has no button.
  const isThere = numberOrZero(current_stock) > 0;
  // The button stands beside the touchable part and not inside it, so redeeming doesn't open the
  // detail as well.
  return (
    <View className="mx-4 mt-4 overflow-hidden rounded-2xl border border-border bg-card">
      <TouchableOpacity role="button" onPress={() => onNavigateToItemDetail(item.id)}>
        {image && (
          <NetworkFastImage
            source={{ uri: image, width }}
            contentFit="cover"
            style={{ width: "100%", height: width * 0.4 }}
          />
        )}
        <View className="gap-2 p-4">
          <TextProximaSoft fontSize={18} className="font-bold">
            {name}
          </TextProximaSoft>
          {description && (
            <TextSmartBold text={description} fontSize={13} className="text-muted-foreground" />
          )}
          <View className="flex-row justify-between gap-3">
            <TextProximaSoft>
              {redeem_qty} <TextProximaSoft code="items" />
            </TextProximaSoft>
            <TextProximaSoft fontSize={16} className="font-bold">
              {redeem_point} <TextProximaSoft code="points" />
            </TextProximaSoft>
          </View>
          <TextProximaSoft className="text-muted-foreground">
            <TextProximaSoft code={isThere ? "remaining" : "stock_not_available"} />
            {isThere && `: ${current_stock}`}
          </TextProximaSoft>
        </View>
      </TouchableOpacity>
      {isThere && (
        <Button
          title="redeem_now"
          tone="secondary"
          size={44}
          className="mx-4 mb-4"
          onPress={() => onRedeemHandler(item)}
        />
      )}
    </View>
  );
}
