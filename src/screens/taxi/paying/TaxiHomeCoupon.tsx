/*
 * Shows the coupon part of the booking form in one of two states. Without a coupon it is a button
 * that opens the promo code view, with a badge while coupons are on offer. With one it shows the
 * code, then either the discount or a notice that the coupon doesn't fit the vehicles, and a
 * button that clears it. The choice itself belongs to the owner.
 */
import { useWindowDimensions, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { type Id, sameId } from "@/core/utils/sameId";

import { TextButton } from "../booking/TextButton";
import type { TaxiCoupon } from "../shared/TaxiCoupon";

interface Props {
  couponCode?: TaxiCoupon;
  /** The vehicles that may come. A coupon that names vehicles must name one of them. */
  vehicleIds: Id[];
  showPromoCodeView(): void;
  /** Coupons are on offer. */
  hashCoupon: boolean;
  onClearCoupon(): void;
}

/** The chosen coupon, or the way to one. */
export function TaxiHomeCoupon({
  couponCode,
  vehicleIds,
  showPromoCodeView,
  hashCoupon,
  onClearCoupon,
}: Props) {
  const translate = useTranslate();
  // The code and the line below it get at most three tenths of the window, 120 on a width of 400,
  // and are cut off beyond that.
  const { width } = useWindowDimensions();
  if (!couponCode)
    return (
      <TextButton
        label="promo_code"
        icon="ticket-outline"
        customDescription={
          // It keeps its room, as each choice of a vehicle asks for coupons again.
          <View
            aria-hidden={!hashCoupon}
            className={cn("shrink-0 rounded-full bg-info/15 px-1.5", !hashCoupon && "opacity-0")}
          >
            <TextProximaSoft code="available" fontSize={9} className="font-bold text-info" />
          </View>
        }
        onPress={showPromoCodeView}
      />
    );
  const { code, discount, vehicles } = couponCode;
  const isFor = (vehicle: { id: Id }) => vehicleIds.some((id) => sameId(id, vehicle.id));
  // A coupon with no vehicle list, or an empty one, fits any ride. Otherwise one match is enough:
  // vehicles 3 and 7 fit vehicleIds 1 and 3, but not 1 and 2. A coupon that doesn't fit stays
  // chosen here and only its second line changes.
  const applies = !vehicles?.length || vehicles.some(isFor);
  return (
    <View className="flex-row items-center">
      <TouchableOpacity
        role="button"
        className="h-12 justify-center pl-2"
        style={{ maxWidth: width * 0.3 }}
        onPress={showPromoCodeView}
      >
        <TextProximaSoft numberOfLines={1} className="font-bold" textTransform="uppercase">
          {code}
        </TextProximaSoft>
        {applies ? (
          <TextProximaSoft numberOfLines={1} fontSize={11} className="text-muted-foreground">
            {`${translate("discount")} ${discount ?? ""}`}
          </TextProximaSoft>
        ) : (
          <TextProximaSoft
            code="msg_coupon_not_for_vehicle"
            numberOfLines={2}
            fontSize={11}
            className="text-destructive"
          />
        )}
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
