/*
 * Shows the loyalty banners for the current delivery address in a carousel whose pictures fade
 * into each other. The pictures are placed by their distance from the middle, which `crossFade`
 * turns into opacity and stacking order. Without banners nothing is drawn, and a failed load
 * offers a retry.
 */
import { interpolate } from "react-native-reanimated";

import { BannerPicture } from "@/components/banners/BannerPicture";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { LoadError } from "@/components/lists/LoadError";
import { Carousel } from "@/components/pictures/Carousel";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";

/** The middle one is opaque and on top, its neighbours have faded. */
function crossFade(distance: number) {
  "worklet";
  // At distance 0 the opacity is 1 and the order 10; at 0.5 they are 0.5 and 5; from 1 on, either
  // way, both are 0. Clamping keeps farther pictures from getting a negative opacity.
  const nearness = interpolate(distance, [-1, 0, 1], [0, 1, 0], "clamp");
  return { opacity: nearness, zIndex: Math.round(nearness * 10) };
}

/** What is on offer for points, one after the other. */
export function RewardBanners() {
  // Leaves 16 free on each side, as the carousel is centred: a content width of 400 gives a banner
  // of 368 by 110.4.
  const width = useContentWidth() - 32;
  const height = width * 0.3;
  const { handleClick } = useBannerClick();
  const { banners, error, reload } = useStoreBanner({
    filterPosition: ["loyalty-spotlight"],
    deliveryMethod: "delivery",
    location: useDeliveryAddress().deliveryAddress,
  });
  const list = banners?.data ?? [];
  // The error is checked first, since a failed first load also leaves the list empty and would
  // otherwise show nothing.
  if (error) return <LoadError isInline error={error} onRetry={() => void reload()} />;
  if (!list.length) return null;
  // A single banner neither loops nor moves on by itself.
  return (
    <Carousel
      data={list}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => (
        <BannerPicture banner={item} width={width} height={height} onPress={handleClick} />
      )}
      loop={list.length > 1}
      autoplay={list.length > 1}
      autoplayInterval={5000}
      renderWindowSize={3}
      itemAnimation={crossFade}
      style={{ width, height, alignSelf: "center" }}
    />
  );
}
