/*
 * Lays out one row below the top safe area: the way back, the address, the search button and, if
 * the caller handles it, a filter button. It keeps no state; the presses go straight to the
 * caller.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { IconButton } from "@/components/buttons/IconButton";
import type { DeliveryLocation } from "@/core/store/records";
import { HeaderAddress } from "@/screens/address/shared/HeaderAddress";

interface Props {
  deliveryAddress?: DeliveryLocation;
  /**
   * Takes away the address but not the flexible box around it, which keeps the buttons at the
   * right edge.
   */
  hideAddress?: boolean;
  onSearchPress(): void;
  /**
   * Without it the filter button isn't drawn.
   */
  onFilterPress?(): void;
}

/** Where a service delivers to, and the ways to find something in it. */
export function HeaderStoreHome({
  deliveryAddress,
  hideAddress,
  onSearchPress,
  onFilterPress,
}: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View className="bg-background" style={{ paddingTop: top }}>
      <View className="mx-auto min-h-12 w-full max-w-2xl flex-row items-center pr-1">
        <HeaderBack />
        <View className="flex-1">
          {!hideAddress && <HeaderAddress deliveryAddress={deliveryAddress} />}
        </View>
        <IconButton set="Ionicons" icon="search" label="search" onPress={onSearchPress} />
        {onFilterPress && (
          <IconButton
            set="Ionicons"
            icon="options-outline"
            label="header_sort_filter"
            onPress={onFilterPress}
          />
        )}
      </View>
    </View>
  );
}
