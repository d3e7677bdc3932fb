import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

interface Props {
  address?: Coordinate;
  serviceId?: Id;
  /** Comes before the banner's own page. */
  onPress?(): void;
}

/** The banners for people who are about to pay. */
export function CheckoutBanners({ address, serviceId, onPress }: Props) {
  const width = useContentWidth() - 30;
  const { deliveryAddress } = useDeliveryAddress();
  const { handleClick } = useBannerClick();
  const location = address ?? deliveryAddress;
  const { banners } = useStoreBanner(
    { filterPosition: ["checkout-payment"], location, serviceId },
    { enabled: !!location },
  );
  return banners?.data.map((banner) => (
    <TouchableOpacity
      key={banner.id}
      role="link"
      className="mx-[15px] mt-3 overflow-hidden rounded-lg"
      onPress={() => {
        onPress?.();
        void handleClick(banner);
      }}
    >
      <ImageRatio source={{ uri: banner.image ?? "" }} width={width} />
    </TouchableOpacity>
  ));
}
