/*
 * Draws a coupon as a ticket: a coloured stub with the discount on the left, the code, description
 * and vehicles on the right, and two notches where they meet. Both the stub and the text call the
 * same onPress. The row of vehicles lies outside the two pressable parts, so scrolling it sideways
 * doesn't choose the coupon.
 */
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { cn } from "@/core/cn";
import type { Coupon } from "@/screens/store/shared/estimation";

interface Props {
  data: Coupon;
  /**
   * Called from the stub as well as from the text. The stub is hidden from screen readers, so they
   * meet one button instead of two for the same thing.
   */
  onPress(): void;
}

/** A coupon for a ride or a parcel, which a press chooses. */
export function CouponTicket({ data, onPress }: Props) {
  // A coupon whose vehicles are missing or an empty list is shown as good for all of them. An
  // empty description gets no line of its own.
  const { code, discount, description, vehicles } = data;
  return (
    <View
      className="min-h-[75px] flex-row overflow-hidden rounded-lg bg-card"
      style={StyleHelper.shadow(2)}
    >
      <TouchableOpacity
        aria-hidden
        className="w-1/4 items-center justify-center bg-brand p-1"
        onPress={onPress}
      >
        <FitText fontSize={20} className="text-center font-bold text-white">
          {discount}
        </FitText>
        <TextProximaSoft textTransform="uppercase" className="font-bold text-white">
          Off
        </TextProximaSoft>
      </TouchableOpacity>
      <View className="min-w-0 flex-1">
        <TouchableOpacity role="button" className="gap-0.5 px-4 pt-3" onPress={onPress}>
          <TextProximaSoft fontSize={16} className="font-bold">
            {code}
          </TextProximaSoft>
          {!!description && (
            <TextProximaSoft className="text-muted-foreground">{description}</TextProximaSoft>
          )}
        </TouchableOpacity>
        <View className="flex-row items-center gap-2 px-4 pt-1 pb-3">
          <TextProximaSoft fontSize={13} className="text-muted-foreground">
            <TextProximaSoft code="available" />
            {" :"}
          </TextProximaSoft>
          {vehicles?.length ? (
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              {vehicles.map(({ id, icon, name }) => (
                <View key={id} className="mr-3 flex-row items-center gap-1">
                  <NetworkFastImage
                    source={{ uri: icon, width: 30 }}
                    contentFit="contain"
                    style={{ width: 30, height: 25 }}
                  />
                  <TextProximaSoft fontSize="small" className="text-muted-foreground">
                    {name}
                  </TextProximaSoft>
                </View>
              ))}
            </ScrollView>
          ) : (
            <TextProximaSoft code="all_vehicle" fontSize={13} className="text-brand" />
          )}
        </View>
      </View>
      <Notch className="-top-[5px]" />
      <Notch className="-bottom-[5px]" />
    </View>
  );
}

/**
 * A circle in the colour of the screen, half outside the ticket. The ticket's overflow-hidden cuts
 * off the outer half, and the rest looks like a bite out of the edge. It sits at 24% because the
 * stub is a quarter wide, which puts it about on the seam; a change of the stub's width has to
 * move it too. The caller's class only says whether it is at the top or the bottom.
 */
const Notch = ({ className }: { className: string }) => (
  <View className={cn("absolute left-[24%] size-2.5 rounded-full bg-background", className)} />
);
