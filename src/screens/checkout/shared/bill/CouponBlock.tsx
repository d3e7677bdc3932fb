/*
 * Shows one of three things: the applied coupon with a button to remove it, nothing, or the
 * invitation to apply one. The applied coupon is checked first, so it wins over isFixed. The block
 * holds no state, and each press goes to a handler of the parent, which answers with a new coupon
 * or loading value.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Coupon } from "@/screens/store/shared/estimation";

interface Props {
  /** The one that is applied. */
  coupon?: Coupon;
  /**
   * Their number decides the look of the invitation: none leaves the bare question, one adds a
   * button that applies it directly, and two or more add a count and an arrow.
   */
  offered: Coupon[];
  /** No coupon can be applied here. One that is still shows. */
  isFixed: boolean;
  /**
   * Blocks removing and applying alike, so a second change can't start while the first is under
   * way.
   */
  loading: boolean;
  onApplyCouponPress(): void;
  onRemoveCouponPress(): void;
  onCouponApplied(coupon: Coupon): void;
}

/**
 * An empty description falls back to the code, so the coupon still has a name.
 */
const nameOf = ({ description, code }: Coupon) => description || code;

/** The applied coupon in the bill, or the invitation to apply one. */
export function CouponBlock({ coupon, offered, isFixed, loading, ...props }: Props) {
  const translate = useTranslate();
  // The first of the offered ones, undefined for an empty list. It is used below only when the
  // list holds exactly one.
  const [only] = offered;
  if (coupon)
    return (
      <View className="-my-2 flex-row items-center gap-2">
        <Badge />
        <TextProximaSoft className="flex-1 text-info">{nameOf(coupon)}</TextProximaSoft>
        <IconButton
          set="Ionicons"
          icon="trash-outline"
          label="remove"
          disabled={loading}
          className="-mr-2.5"
          iconClassName="text-destructive"
          onPress={props.onRemoveCouponPress}
        />
      </View>
    );
  // Comes after the applied coupon's branch, so a fixed bill still lets the person remove that
  // coupon.
  if (isFixed) return null;
  return (
    <View className="gap-1">
      <TouchableOpacity
        role="button"
        disabled={loading}
        className={cn("min-h-11 flex-row items-center gap-2", loading && "opacity-50")}
        onPress={props.onApplyCouponPress}
      >
        <Badge />
        <TextProximaSoft className="flex-1 text-info">
          {`${translate("apply_coupon_code")}?`}
        </TextProximaSoft>
        {offered.length > 1 && (
          <>
            <Tag
              className="self-center"
              text={translate("you_have_n_coupon", { n: offered.length })}
            />
            <Icon set="Ionicons" name="chevron-forward" size={16} className="text-info" />
          </>
        )}
      </TouchableOpacity>
      {only && offered.length === 1 && (
        <Button
          tone="outline"
          size={44}
          disabled={loading}
          onPress={() => props.onCouponApplied(only)}
        >
          <View className="flex-row gap-3">
            <TextProximaSoft numberOfLines={1} className="min-w-0 flex-1">
              {nameOf(only)}
            </TextProximaSoft>
            <TextProximaSoft code="apply" className="font-bold text-info" />
          </View>
        </Button>
      )}
    </View>
  );
}

const Badge = () => <Icon set="Ionicons" name="pricetag" size={18} className="text-info" />;
