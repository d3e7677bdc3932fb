/*
 * Draws a coupon as a ticket, with the discount on a coloured stub and the facts beside it. It
 * holds no state and doesn't know whether the coupon was offered or typed: the parent's onPress
 * decides what using it means. Two small helpers draw the round cuts and the labelled facts.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import type { Coupon } from "@/screens/store/shared/estimation";

/** A coupon as a ticket. Only its action is pressed. */
export function CouponItem({ data, onPress }: { data: Coupon; onPress(): void }) {
  // Apart from the discount's stub and the action, a part without a value is left out, so a coupon
  // with only a code still makes a usable ticket.
  const { discount, apply_on, description, expired_date, usage, code } = data;
  return (
    <View className="min-h-24 flex-row overflow-hidden rounded-xl border border-border bg-card">
      <View className="w-[100px] items-center justify-center bg-brand p-2">
        <TextProximaSoft fontSize={18} className="text-center font-bold text-white">
          {discount}
        </TextProximaSoft>
        <Notch className="-top-2" />
        <Notch className="-bottom-2" />
      </View>
      <View className="min-w-0 flex-1 justify-center gap-1 py-2 pr-3 pl-4">
        {(!!apply_on || !!description) && (
          <View className="flex-row items-center gap-2">
            {!!apply_on && (
              <Tag tone={apply_on === "Express" ? "info" : "warning"} text={apply_on} />
            )}
            <TextProximaSoft numberOfLines={1} className="min-w-0 flex-1">
              {description}
            </TextProximaSoft>
          </View>
        )}
        {!!expired_date && <Fact name="Expires :">{expired_date}</Fact>}
        {!!usage && <Fact name="Usage :">{usage}</Fact>}
        <View className="flex-row items-center justify-between gap-2">
          <View className="min-w-0 flex-1">{!!code && <Fact name="Coupon :">{code}</Fact>}</View>
          <TouchableOpacity role="button" hitSlop={10} className="py-1" onPress={onPress}>
            <TextProximaSoft
              code="use_now"
              textTransform="capitalize"
              className="font-bold text-info"
            />
          </TouchableOpacity>
        </View>
      </View>
    </View>
  );
}

/**
 * A circle of 16 points, moved out by 8 to centre on the stub's corner. The ticket's hidden
 * overflow cuts off the half beyond its edge, and the popover colour makes the rest look like a
 * hole in the ticket.
 */
const Notch = ({ className }: { className: string }) => (
  <View className={cn("absolute -right-2 size-4 rounded-full bg-popover", className)} />
);

/**
 * The name brings its own colon. Nesting the bold value inside the same text lets both wrap as one
 * sentence.
 */
const Fact = ({ name, children }: { name: string; children: string }) => (
  <TextProximaSoft fontSize="small">
    {`${name} `}
    <TextProximaSoft className="font-bold">{children}</TextProximaSoft>
  </TextProximaSoft>
);
