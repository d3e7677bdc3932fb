import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import type { Banner, BannerPosition } from "@/components/banners/Banner";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { useStoreBannerV2 } from "@/components/banners/useStoreBannerV2";
import { quickState } from "@/core/store/quickState";
import type { DeliveryLocation } from "@/core/store/records";

const at = (position: BannerPosition, banners?: { data: Banner[] }) =>
  banners?.data.filter((banner) => banner.position === position);

/** The banners of the home screen. Those further down wait until the first ones have come, or failed. */
export function useHomeBanners(place?: DeliveryLocation) {
  const isFocused = useIsFocused();
  // Without the address, so that the query key stays when the address arrives.
  const location = place && { latitude: place.latitude, longitude: place.longitude };
  const top = useStoreBanner({ filterPosition: ["front-top"], location });
  const isTopSettled = !!top.banners || !!top.error;
  const services = useStoreBanner({ filterPosition: ["front-service"], location });
  const bottom = useStoreBanner(
    { filterPosition: ["front-bottom", "front-donation"], location },
    { enabled: isTopSettled },
  );
  const trending = useStoreBannerV2({ filterPosition: "front-mid", perPage: 20, location });

  const reloadAfterConsent = useEffectEvent(() => {
    if (!quickState.getState().back_from_consent) return;
    quickState.setState({ back_from_consent: false });
    void services.reload();
  });
  useEffect(() => {
    if (isFocused) reloadAfterConsent();
  }, [isFocused]);

  return {
    top: at("front-top", top.banners),
    isTopLoading: top.loading,
    topError: top.error,
    reloadTop: top.reload,
    isTopSettled,
    services: services.banners?.data,
    areServicesSettled: !!services.banners || !!services.error,
    bottom: at("front-bottom", bottom.banners),
    donations: at("front-donation", bottom.banners),
    /** At another place the former ones stay until the new ones are there. */
    isBottomSettled: !!bottom.banners || !!bottom.error,
    trending: trending.entries,
    isTrendingLoading: !!place && trending.isLoading,
    loadMoreTrending: trending.loadMore,
    /** Those below the services that have failed. */
    failures: [
      { error: services.error, retry: services.reload },
      { error: trending.entries.length ? null : trending.error, retry: trending.refresh },
      { error: bottom.error, retry: bottom.reload },
    ].filter(({ error }) => error),
  };
}
