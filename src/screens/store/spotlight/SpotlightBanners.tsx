/*
 * Loads the banners placed on a spotlight's detail and shows them in a carousel that fades in.
 * Presses go to the shared banner handler.
 */
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { BannerPicture } from "@/components/banners/BannerPicture";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { Carousel } from "@/components/pictures/Carousel";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

interface Props {
  spotlightId: Id;
  /**
   * Passed on with the request for banners; it may be left out.
   */
  location?: Coordinate;
  width: number;
}

/** The banners of a spotlight, which turn by themselves. */
export function SpotlightBanners({ spotlightId, location, width }: Props) {
  const { banners } = useStoreBanner({
    spotlightId,
    filterPosition: ["spotlight-detail"],
    location,
  });
  const { handleClick } = useBannerClick();
  const list = banners?.data ?? [];
  // Nothing is drawn while loading or without banners, so no gap is left. This return has to stay
  // below the hooks, which must run in each render.
  if (!list.length) return null;
  // Four times as wide as high: a width of 360 gives 90. The picture is 30 narrower, 330, for the
  // 15 of padding on either side. A single banner neither loops nor turns.
  const size = { width, height: width / 4 };
  return (
    <Animated.View entering={FadeIn.duration(700)} className="mb-2.5 self-center">
      <Carousel
        data={list}
        keyExtractor={(banner, index) => String(banner.id ?? index)}
        renderItem={({ item }) => (
          <View className="px-[15px]">
            <BannerPicture
              banner={item}
              width={width - 30}
              height={size.height}
              onPress={handleClick}
            />
          </View>
        )}
        loop={list.length > 1}
        autoplay={list.length > 1}
        autoplayInterval={4000}
        renderWindowSize={3}
        style={size}
      />
    </Animated.View>
  );
}
