/*
 * Draws the top bar of the checkout: back button, title and, if wanted, a button for the delivery
 * time. The button shows only when a handler is passed, and DeliveryTimeLabel gets no props from
 * here, so it finds its own text. An empty flexible view between the two pushes the button to the
 * far edge.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { HeaderText } from "@/components/text/HeaderText";

import { DeliveryTimeLabel } from "./schedule/DeliveryTimeLabel";

/** With `onTimePress`, it also says when the order comes, and lets the person change that. */
export function CheckoutHeader({ onTimePress }: { onTimePress?(): void }) {
  // The inset goes in as padding on the outer view, so the background also fills the strip under
  // the status bar while the row keeps its own height.
  const { top } = useSafeAreaInsets();
  return (
    <View className="border-b border-border bg-background" style={{ paddingTop: top }}>
      <View className="min-h-14 flex-row items-center gap-2 pr-3">
        <HeaderBack />
        <HeaderText code="checkout" className="shrink-0" />
        <View className="flex-1" />
        {onTimePress && (
          <TouchableOpacity
            role="button"
            className="min-h-11 shrink flex-row items-center gap-1 rounded-full bg-secondary px-3"
            onPress={onTimePress}
          >
            <Icon set="Ionicons" name="time-outline" size={16} />
            <DeliveryTimeLabel />
            <Icon set="Ionicons" name="chevron-down" size={14} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}
