import { useWindowDimensions, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TextButton } from "../booking/TextButton";
import type { TaxiCoupon } from "../shared/TaxiCoupon";

interface Props {
  couponCode?: TaxiCoupon;
  showPromoCodeView(): void;
  /** Coupons are on offer. */
  hashCoupon: boolean;
  onClearCoupon(): void;
}

/** The chosen coupon, or the way to one. */
export function TaxiHomeCoupon({
  couponCode,
  showPromoCodeView,
  hashCoupon,
  onClearCoupon,
}: Props) {
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  if (!couponCode)
    return (
      <TextButton
        label="promo_code"
        icon="ticket-outline"
        customDescription={
          hashCoupon && (
            <View className="absolute top-0 right-0 rounded-full bg-info/15 px-1.5">
              <TextProximaSoft code="available" fontSize={9} className="font-bold text-info" />
            </View>
          )
        }
        onPress={showPromoCodeView}
      />
    );
  return (
    <View className="flex-row items-center">
      <TouchableOpacity
        role="button"
        className="h-12 justify-center pl-2"
        style={{ maxWidth: width * 0.3 }}
        onPress={showPromoCodeView}
      >
        <TextProximaSoft numberOfLines={1} className="font-bold" textTransform="uppercase">
          {couponCode.code}
        </TextProximaSoft>
        <TextProximaSoft numberOfLines={1} fontSize={11} className="text-muted-foreground">
          {`${translate("discount")} ${couponCode.discount ?? ""}`}
        </TextProximaSoft>
      </TouchableOpacity>
      <IconButton
        set="Ionicons"
        icon="trash-outline"
        label="remove"
        size={18}
        iconClassName="text-destructive"
        onPress={onClearCoupon}
      />
    </View>
  );
}
