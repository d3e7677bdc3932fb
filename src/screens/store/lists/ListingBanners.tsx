/*
 * Lays the banners of one place out in a row that fills the content width less 30, and hands a
 * pressed banner back through onBannerPress. A lone banner is four times as wide as high.
 */
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

interface Props {
  /** Those that share the row. */
  banners: Banner[];
  onBannerPress(banner: Banner): void;
}

/** Banners between the stores of a list: a wide one, or square ones beside each other. */
export function ListingBanners({ banners, onBannerPress }: Props) {
  const width = useContentWidth() - 30;
  // Stays below the hook, which has to run on every render even when there is nothing to draw.
  if (!banners.length) return null;
  // Two banners in a width of 360 leave (360 - 15) / 2 = 172.5 for each side; one alone becomes
  // 360 by 90.
  const side = (width - 15 * (banners.length - 1)) / banners.length;
  const size = banners.length > 1 ? { width: side, height: side } : { width, height: width / 4 };
  return (
    <View className="border-t border-border py-[15px]">
      <View className="mx-auto flex-row gap-[15px]">
        {banners.map((banner, index) => (
          <TouchableOpacity
            key={index}
            role="button"
            aria-label={banner.title ?? undefined}
            onPress={() => onBannerPress(banner)}
          >
            <NetworkFastImage
              source={{ uri: banner.image, width: Math.max(size.width, 250) }}
              contentFit="cover"
              style={[size, { borderRadius: 4 }]}
            />
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}
