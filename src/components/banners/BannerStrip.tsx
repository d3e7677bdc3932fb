/*
 * Fetches the banners of one position and shows them in a carousel that fades in and, when there
 * are several, turns by itself. A press goes to useBannerClick in its aside mode, because the
 * strip accompanies something that is still going on. Its height follows from the width that the
 * caller gives.
 */
import Animated, { FadeIn } from "react-native-reanimated";

import type { LoosePoint } from "@/core/utils/LocationUtils";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Carousel } from "../pictures/Carousel";
import { NetworkFastImage } from "../pictures/NetworkFastImage";
import type { BannerPosition } from "./Banner";
import { useBannerClick } from "./useBannerClick";
import { useStoreBanner } from "./useStoreBanner";

interface Props {
  position: BannerPosition;
  /** Whose banners show. */
  location?: LoosePoint;
  width: number;
  borderRadius?: number;
  className?: string;
}

/** A strip has this height. */
export const heightOfStrip = (width: number) => width / 5;

/** Something to look at while one waits. */
export function BannerStrip({ position, location, width, borderRadius = 0, className }: Props) {
  // Aside mode opens the destination above the current screen, so that going back returns to what
  // the person was waiting for.
  const { handleClick } = useBannerClick({ isAside: true });
  const { banners } = useStoreBanner({ filterPosition: [position], location });
  const data = banners?.data ?? [];
  // This also covers the time before the answer, when banners is undefined: the strip takes no
  // room until there is something to show.
  if (!data.length) return null;
  // A width of 350 gives a height of 70, which the carousel and its pictures share.
  const height = heightOfStrip(width);
  return (
    <Animated.View entering={FadeIn.duration(700)} className={className}>
      <Carousel
        data={data}
        keyExtractor={(banner, index) => String(banner.id ?? index)}
        renderItem={({ item }) => (
          <TouchableOpacity
            role="button"
            aria-label={item.title ?? undefined}
            // No streets shine through where the strip lies on a map.
            className="bg-background"
            style={{ borderRadius }}
            onPress={() => void handleClick(item)}
          >
            <NetworkFastImage
              source={{ uri: item.image, width }}
              contentFit="cover"
              style={{ width, height, borderRadius, opacity: 0.95 }}
            />
          </TouchableOpacity>
        )}
        loop={data.length > 1}
        autoplay={data.length > 1}
        autoplayInterval={4000}
        style={{ width, height }}
      />
    </Animated.View>
  );
}
