import { useDeferredValue } from "react";
import { View } from "react-native";

import { useContentWidth } from "../layout/useContentWidth";
import { LoadError } from "../lists/LoadError";
import { Skeleton } from "../lists/Skeleton";
import { Carousel } from "../pictures/Carousel";
import { BaseTheme } from "../theme/BaseTheme";
import type { Banner } from "./Banner";
import { BannerPicture } from "./BannerPicture";

interface Props {
  data?: Banner[];
  isLoading?: boolean;
  /** Why there are no banners. */
  error?: unknown;
  onRetry?(): unknown;
  onPress(banner: Banner): void;
  /** How many pages around the one that shows are drawn. */
  windowSize?: number;
}

/** Banners that turn by themselves, with their neighbours showing at both sides. */
export function SliderTopV2({
  data = [],
  isLoading,
  error,
  onRetry,
  onPress,
  windowSize = 3,
}: Props) {
  const width = useContentWidth();
  const tileWidth = width - 60;
  const tileHeight = tileWidth / 2 + 15;
  // A carousel takes long to draw: what has come with its banners, such as the services, shows first.
  const wasLoading = useDeferredValue(isLoading);

  // A failure keeps the room of the banners, so that nothing jumps when they come after all.
  if (error && onRetry)
    return (
      <View className="justify-center" style={{ width, height: tileHeight }}>
        <LoadError isInline error={error} onRetry={() => void onRetry()} />
      </View>
    );
  if (isLoading || wasLoading)
    return (
      <Skeleton
        className="self-center"
        style={{
          width: tileWidth,
          height: tileHeight,
          borderRadius: BaseTheme.colors.bannerRadius,
        }}
      />
    );
  if (!data.length) return null;
  return (
    <Carousel
      data={data}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => (
        <View className="items-center">
          <BannerPicture banner={item} width={tileWidth} height={tileHeight} onPress={onPress} />
        </View>
      )}
      loop={data.length > 1}
      autoplay={data.length > 1}
      autoplayInterval={4000}
      renderWindowSize={windowSize}
      layout={{ type: "parallax", scale: 1, offset: 55, adjacentScale: 0.95 }}
      style={{ width, height: tileHeight }}
    />
  );
}
