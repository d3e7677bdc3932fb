import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Carousel } from "@/components/pictures/Carousel";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useMainStackNavigation } from "@/core/navigation";
import { openLink } from "@/platform/openLink";
import type { Banner } from "@/screens/home/shared/Banner";
import { useStoreBanner } from "@/screens/home/shared/useStoreBanner";

/** The market's banners lead to a store or out of the app, whatever else they name. */
export function MarketBanners() {
  const width = useContentWidth();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { banners } = useStoreBanner({ filterPosition: ["market-post"] });
  const data = banners?.data ?? [];
  if (!data.length) return null;

  const open = ({ company, service_id, food_item, external_link }: Banner) => {
    if (company)
      navigation.navigate("StoreItemListingScreen", {
        store: company,
        serviceId: service_id ?? undefined,
        item: food_item ?? undefined,
      });
    else if (external_link) void openLink(external_link);
  };
  const size = { width, height: width / 2 };
  return (
    <Carousel
      data={data}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => (
        <TouchableOpacity
          role="button"
          aria-label={item.title ?? undefined}
          onPress={() => open(item)}
        >
          <View className="overflow-hidden rounded-xl bg-muted">
            <NetworkFastImage source={{ uri: item.image, width }} contentFit="cover" style={size} />
          </View>
        </TouchableOpacity>
      )}
      layout={{ type: "parallax", scale: 0.93, offset: 30 }}
      loop={data.length > 1}
      autoplay={data.length > 1}
      autoplayInterval={3000}
      style={size}
    />
  );
}
