/*
 * Draws the logo on the left and the theme switcher on the right, with a flexible gap between
 * them, below the device's top inset.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Images } from "@/components/Images";
import { ThemeSwitcher } from "@/components/ThemeSwitcher";
import { Image } from "@/components/tinted";

/** The logo, and how the app looks and speaks. */
export function GuestHeader() {
  // The row is padded by the inset plus 8, so a device with an inset of 47 starts the logo at 55
  // and one without an inset at 8.
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-row items-center px-4" style={{ paddingTop: top + 8 }}>
      <Image
        source={Images.LOGO}
        accessibilityLabel="Zorvik"
        contentFit="contain"
        style={{ width: 100, height: 45 }}
      />
      <View className="flex-1" />
      <ThemeSwitcher />
    </View>
  );
}
