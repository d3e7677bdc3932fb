/*
 * Fetches the banners for the market's position and shows them as a carousel. While they load, a
 * placeholder keeps the space, and without banners nothing is drawn.
 */
import type { Banner } from "@/components/banners/Banner";
import { BannerPicture } from "@/components/banners/BannerPicture";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Skeleton } from "@/components/lists/Skeleton";
import { Carousel } from "@/components/pictures/Carousel";
import { useMainStackNavigation } from "@/core/navigation";
import { openLink } from "@/platform/openLink";

/** The market's banners lead to a store or out of the app, whatever else they name. */
export function MarketBanners() {
  const width = useContentWidth();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { banners, loading } = useStoreBanner({ filterPosition: ["market-post"] });
  const data = banners?.data ?? [];
  // Half as high as wide, so 360 gives 180. Placeholder, carousel and pictures share it, which
  // keeps the content below from moving when the banners arrive.
  const size = { width, height: width / 2 };
  if (loading) return <Skeleton className="rounded-none" style={size} />;
  if (!data.length) return null;

  // The company comes first: a banner with both a company and a link opens the store, and one with
  // neither does nothing when pressed.
  const open = ({ company, service_id, food_item, external_link }: Banner) => {
    if (company)
      navigation.navigate("StoreItemListingScreen", {
        store: company,
        serviceId: service_id ?? undefined,
        item: food_item ?? undefined,
      });
    else if (external_link) void openLink(external_link);
  };
  // A single banner neither loops nor moves on by itself. A banner without an id is keyed by its
  // position.
  return (
    <Carousel
      data={data}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => <BannerPicture banner={item} {...size} onPress={open} />}
      layout={{ type: "parallax", scale: 0.93, offset: 30 }}
      loop={data.length > 1}
      autoplay={data.length > 1}
      autoplayInterval={3000}
      style={size}
    />
  );
}
