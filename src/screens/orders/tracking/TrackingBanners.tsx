import Animated, { FadeIn } from "react-native-reanimated";

import { Carousel } from "@/components/Carousel";
import { NetworkFastImage } from "@/components/NetworkFastImage";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { useBannerClick } from "@/screens/home/shared/useBannerClick";
import { useStoreBanner } from "@/screens/home/shared/useStoreBanner";

import { type OrderDetail, placeOfAddress } from "../shared/OrderDetail";

interface Props {
  order: OrderDetail;
  width: number;
  borderRadius?: number;
  className?: string;
}

/** Something to look at while one waits, where the order goes. */
export function TrackingBanners({ order, width, borderRadius = 0, className }: Props) {
  const { handleClick } = useBannerClick();
  const address = order.customerAddress;
  const { banners } = useStoreBanner({
    filterPosition: ["order-tracking"],
    location: address?.vLatitude ? placeOfAddress(address) : undefined,
  });
  const data = banners?.data ?? [];
  if (!data.length) return null;
  const height = width / 5;
  return (
    <Animated.View entering={FadeIn.duration(700)} className={className}>
      <Carousel
        data={data}
        keyExtractor={(banner, index) => String(banner.id ?? index)}
        renderItem={({ item }) => (
          <TouchableOpacity
            role="button"
            aria-label={item.title ?? undefined}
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
