/*
 * Draws the bar at the top of the home: a logo, the delivery address and a support button in one
 * row, with a thin line beneath. The safe area's top inset pads the row, so it starts below the
 * status bar. The data and the press handler come from the parent, while the scroll position
 * arrives as a shared value that drives the line without rendering the header again.
 */
import { View } from "react-native";
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { DeliveryLocation } from "@/core/store/records";
import { HeaderAddress } from "@/screens/address/shared/HeaderAddress";

interface Props {
  address?: DeliveryLocation;
  isLocating?: boolean;
  /**
   * Empties the middle of the row but keeps its flexible box, so the support button stays at the
   * right edge.
   */
  hideAddress?: boolean;
  logoUrl?: string | null;
  onSupportPress?(): void;
  /** How far the content below is scrolled. */
  scrollY: SharedValue<number>;
}

/** The logo, where orders go, and the way to help. A line sets it off once content passes below. */
export function HomeHeader({
  address,
  isLocating,
  hideAddress,
  logoUrl,
  onSupportPress,
  scrollY,
}: Props) {
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  // Reading scrollY in here ties the opacity to it. At 0 the line is invisible, at 25 it is half
  // visible, and from 50 on it is fully drawn. The clamp holds the ends, so a negative offset from
  // pulling the content down still gives 0.
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, 50], [0, 1], "clamp"),
  }));
  return (
    <View className="bg-background" style={{ paddingTop: top }}>
      <View className="mx-auto w-full max-w-2xl flex-row items-center gap-3 px-4 pb-1">
        <HeaderLogo url={logoUrl} />
        <View className="flex-1">
          {!hideAddress && (
            <BlockBoundary>
              <HeaderAddress align="right" deliveryAddress={address} isLocating={isLocating} />
            </BlockBoundary>
          )}
        </View>
        <TouchableOpacity
          role="button"
          aria-label={translate("support")}
          className="size-10 items-center justify-center rounded-full bg-card"
          onPress={onSupportPress}
        >
          <Icon set="Ionicons" name="chatbubble-ellipses-outline" size={20} />
        </TouchableOpacity>
      </View>
      <Animated.View className="h-px bg-border" style={fading} />
    </View>
  );
}

/**
 * One size for the box and the picture in it, whose width also goes with the image source. Change
 * it here so that they stay equal.
 */
const logo = { width: 112.5, height: 50 };

/** The server's logo of the day. Its place is kept while there is none. */
const HeaderLogo = ({ url }: { url?: string | null }) => (
  <View style={logo}>
    {!!url && (
      <NetworkFastImage
        source={{ uri: url, width: logo.width }}
        contentFit="contain"
        contentPosition="left"
        style={logo}
      />
    )}
  </View>
);
