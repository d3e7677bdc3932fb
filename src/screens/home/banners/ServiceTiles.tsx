/*
 * Wraps service banners into rows of two pictures and passes a pressed banner on to the caller.
 */
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { BannerPicture } from "@/components/banners/BannerPicture";
import { useContentWidth } from "@/components/layout/useContentWidth";

interface Props {
  data?: Banner[];
  onPress(banner: Banner): void;
}

/** Banners for single services, two beside each other. */
export function ServiceTiles({ data = [], onPress }: Props) {
  // The 48 is three gutters of 16, one left of both tiles and one at the right edge: 400 gives
  // tiles 176 wide and 70.4 high.
  const width = (useContentWidth() - 48) / 2;
  return (
    <View className="flex-row flex-wrap">
      {data.map((banner, index) => (
        <View key={banner.id ?? index} className="mt-[15px] ml-4">
          <BannerPicture banner={banner} width={width} height={0.4 * width} onPress={onPress} />
        </View>
      ))}
    </View>
  );
}
