/*
 * Shows a service's banners in a carousel, one at a time and half as high as they are wide. While
 * loading, a skeleton of the same size holds the place; without banners nothing is drawn. A single
 * banner neither loops nor turns.
 */
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { BannerPicture } from "@/components/banners/BannerPicture";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Skeleton } from "@/components/lists/Skeleton";
import { Carousel } from "@/components/pictures/Carousel";
import { BaseTheme } from "@/components/theme/BaseTheme";

interface Props {
  banners?: Banner[];
  loading?: boolean;
  /** Milliseconds for which one shows. */
  interval?: number | null;
  onPress(banner: Banner): void;
}

/**
 * The lower bound in milliseconds: an interval of 1000 or null becomes 3000, one of 5000 stays,
 * and one left out becomes 4000 through the default.
 */
const shortest = 3000;

/** A service's largest banners, which turn by themselves. */
export function StoreBannerList({ banners = [], loading, interval = 4000, onPress }: Props) {
  const width = useContentWidth();
  // Leaves 15 at either side: a width of 390 gives a picture of 360 by 180.
  const picture = { width: width - 30, height: (width - 30) / 2 };
  // Comes before the check for banners, so those already there also give way to the skeleton.
  if (loading)
    return (
      <Skeleton
        className="mx-auto"
        style={{ ...picture, borderRadius: BaseTheme.colors.bannerRadius }}
      />
    );
  if (!banners.length) return null;
  return (
    <Carousel
      data={banners}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => (
        <View className="items-center">
          <BannerPicture banner={item} {...picture} onPress={onPress} />
        </View>
      )}
      loop={banners.length > 1}
      autoplay={banners.length > 1}
      autoplayInterval={Math.max(shortest, interval ?? 0)}
      renderWindowSize={3}
      style={{ width, height: picture.height, alignSelf: "center" }}
    />
  );
}
