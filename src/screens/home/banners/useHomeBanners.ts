import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import type { DeliveryLocation } from "@/core/store/records";

import type { Banner, BannerPosition } from "../shared/Banner";
import { quickState } from "../shared/quickState";
import { useStoreBanner } from "../shared/useStoreBanner";
import { useStoreBannerV2 } from "../shared/useStoreBannerV2";

const at = (position: BannerPosition, banners?: { data: Banner[] }) =>
  banners?.data.filter((banner) => banner.position === position);

/** The banners of the home screen. Those further down wait for the first ones. */
export function useHomeBanners(location?: DeliveryLocation) {
  const isFocused = useIsFocused();
  const top = useStoreBanner({ filterPosition: ["front-top"], location });
  const services = useStoreBanner({ filterPosition: ["front-service"], location });
  const bottom = useStoreBanner(
    { filterPosition: ["front-bottom", "front-donation"], location },
    { enabled: top.isSuccess },
  );
  const trending = useStoreBannerV2({ filterPosition: "front-mid", perPage: 20, location });

  const reloadAfterConsent = useEffectEvent(() => {
    if (!quickState.getState().back_from_consent) return;
    quickState.setState({ back_from_consent: false });
    services.reload();
  });
  useEffect(() => {
    if (isFocused) reloadAfterConsent();
  }, [isFocused]);

  return {
    top: at("front-top", top.banners),
    isTopLoading: top.loading,
    hasTop: top.isSuccess,
    services: services.banners?.data,
    bottom: at("front-bottom", bottom.banners),
    donations: at("front-donation", bottom.banners),
    isLoading: top.loading || bottom.loading,
    isBottomFetched: bottom.isFetched,
    trending: trending.entries,
    loadMoreTrending: trending.loadMore,
  };
}
