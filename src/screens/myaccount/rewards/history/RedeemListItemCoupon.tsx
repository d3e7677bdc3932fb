/*
 * Fills a RedemptionCard with a coupon: its validity at the left, the points it cost at the right,
 * and the code with the uses left in the footer.
 */
import { View } from "react-native";

import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { isSet } from "@/core/utils/flags";

import { CodeToCopy } from "./CodeToCopy";
import { RedemptionFact, PointsSpent, RedemptionCard, type RowProps } from "./RedemptionCard";

/** A coupon, with its code to copy. */
export function RedeemListItemCoupon({ data, onPress }: RowProps) {
  const { image, name, code, is_expired, expired_date, usage_left } = data.redeem?.coupon ?? {};
  // An expired coupon shows its date in the destructive colour; otherwise the date shows as
  // "valid_until", and only if there is one. In the footer a usage_left of "3" is shown, while
  // "0", null or text that is no number hides it. The !! matters there: a bare 0 would be
  // rendered, and React Native allows no text outside a Text.
  return (
    <RedemptionCard
      picture={{ uri: image, width: 64 }}
      title={name}
      tag={{ text: <TextProximaSoft code="coupon" />, className: "bg-orange-500" }}
      left={
        isSet(is_expired) ? (
          <LabelledText
            label="expired"
            value={expired_date}
            fontSize={13}
            className="text-destructive"
          />
        ) : (
          expired_date && (
            <RedemptionFact label="valid_until" className="text-warning">
              {expired_date}
            </RedemptionFact>
          )
        )
      }
      right={<PointsSpent point={data.point} />}
      onPress={onPress}
      footer={
        <View className="mt-3 min-h-11 flex-row items-center justify-center gap-2 rounded-xl border border-dashed border-muted-foreground/50 px-3">
          {!!Number(usage_left) && (
            <LabelledText label="remaining" value={usage_left} className="mr-auto shrink-0" />
          )}
          <CodeToCopy code={code} />
        </View>
      }
    />
  );
}
