/*
 * Fetches the banners of the checkout position for a place and shows them as pressable pictures.
 * The prefetch hook and the component share one query hook, so both must be given the same place
 * for the early request to match the later one.
 */
import { useEffect } from "react";

import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { ImageRatio, measurePicture } from "@/components/pictures/ImageRatio";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

interface Place {
  address?: Coordinate;
  serviceId?: Id;
}

function useCheckoutBanners({ address, serviceId }: Place) {
  const { deliveryAddress } = useDeliveryAddress();
  // A given address wins over the person's delivery address. With neither, the query stays
  // disabled.
  const location = address ?? deliveryAddress;
  const { banners } = useStoreBanner(
    { filterPosition: ["checkout-payment"], location, serviceId },
    { enabled: !!location },
  );
  // Without data each render gets a new array, so the prefetch effect runs again, over nothing.
  return banners?.data ?? [];
}

/** For the step before: banners that come late would push the ways to pay from under a finger. */
export function usePrefetchCheckoutBanners(place: Place) {
  const banners = useCheckoutBanners(place);
  useEffect(() => {
    // Measuring only prepares, so a picture that fails is passed over.
    for (const { image } of banners) if (image) measurePicture(image).catch(() => {});
  }, [banners]);
}

interface Props extends Place {
  /** Comes before the banner's own page. */
  onPress?(): void;
}

/** The banners for people who are about to pay. */
export function CheckoutBanners({ onPress, ...place }: Props) {
  // The 30 is twice the 15px side margin below; change them together.
  const width = useContentWidth() - 30;
  const { handleClick } = useBannerClick({ isAside: true });
  return useCheckoutBanners(place).map((banner) => (
    <TouchableOpacity
      key={banner.id}
      role="link"
      aria-label={banner.title ?? undefined}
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
